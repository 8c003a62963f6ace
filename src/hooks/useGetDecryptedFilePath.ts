// The app doesn't use this file: it calls the function itself.
import { getDecryptedFilePath } from '@/services/cachePath';

/** Gives the function that tells where the copy of an address is kept, once a view has loaded it. */
export const useGetDecryptedFilePath = () => getDecryptedFilePath;
