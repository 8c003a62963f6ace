import { useCipherDecryptFile } from '@/hooks/useCipherDecryptFile';
import { useImageHeader } from '@/hooks/useImageHeader';
import { getDecryptedFilePath } from '@/services/cachePath';
import { isOwnAddress } from '@/services/fileCache';
import { files } from '@/platform/files';
import type { AnyRecord } from '@core/types';
import { getFileTypeFromMimeForCipher } from './fileTypes';

/** A document of the platform, or a file that was picked on the device. */
export type ShownDocument = AnyRecord & {
  id?: string;
  name?: string;
  type?: string;
  /** In place of `type` for picked files. */
  mimeType?: string;
  uri?: string;
  getURL?: () => string | null;
};

export const mimeTypeOf = ({ type, mimeType }: ShownDocument): string => String(type ?? mimeType ?? '');

/** The clear copy of a document: neither there nor failed while it is on its way. */
export function useDocumentCopy(document: ShownDocument, uri?: string) {
  const { headers } = useImageHeader();
  const address = document.getURL?.() || uri || document.uri || '';
  const type = getFileTypeFromMimeForCipher(mimeTypeOf(document)) || 'png';
  // Asked for without the login's headers, it would be refused.
  const canAsk = address !== '' && (!isOwnAddress(address) || headers.Authorization !== undefined);
  const wanted = canAsk ? { uri: address, headers } : undefined;
  const { source, isLoading, failed } = useCipherDecryptFile(wanted, false, { type });
  return {
    uri: typeof source === 'object' ? source.uri : undefined,
    // A refused login leaves neither a copy nor a failure.
    failed: failed || (canAsk && !isLoading && !source),
    /** For a copy that turned out to be spoiled: the next one is fetched again. A picked file has no other. */
    forget: isOwnAddress(address) ? () => files.remove(getDecryptedFilePath(address, type).file) : undefined,
  };
}
