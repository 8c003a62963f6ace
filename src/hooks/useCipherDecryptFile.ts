import { useCallback, useEffect, useMemo, useState } from 'react';
import type { ImageURISource } from 'react-native';
import { files } from '@/platform/files';
import { getDecryptedFilePath } from '@/services/cachePath';
import { loadFile } from '@/services/fileCache';
import { ReduxStore } from '@/services/handles';
import { useAppSelector } from './store';
import { useImageHeader } from './useImageHeader';

/** An address with its request headers, or one of the app's own pictures. */
export type ImageSource = ImageURISource | number;

/** The same object for as long as the content is the same. */
function useByContent<Value>(value: Value): Value {
  const text = JSON.stringify(value);
  return useMemo(() => (text === undefined ? undefined : JSON.parse(text)), [text]);
}

const addressOf = (source?: ImageSource) => (typeof source === 'object' ? (source?.uri ?? '') : '');

/** Public files travel as they are, whatever the platform announces. */
const isPublic = (address: string) => address.includes('/pat-public/');

interface FoundCopy {
  /** Whose copy it is: the view may be of something else by now. */
  address?: string;
  source?: ImageSource;
  failed?: boolean;
}

/** Finds the local copy of a picture or document, which it downloads and decrypts the first time. */
export function useCipherDecryptFile(
  givenSource?: ImageSource,
  givenDefault: ImageSource | false = false,
  { type }: { type?: string } = {},
) {
  const wanted = useByContent(givenSource);
  const defaultImage = useByContent(givenDefault);
  const imageHeaders = useByContent(useImageHeader().headers);
  const isEncryptionOn = useAppSelector((state) => state.announcements.encryption);
  const [found, setFound] = useState<FoundCopy>({});

  /** The changed parts of the state; a refusal changes none. */
  const findCopy = useCallback(
    async (isDecryptionWanted: boolean): Promise<FoundCopy> => {
      if (!wanted || typeof wanted !== 'object') return {};
      const address = addressOf(wanted);
      const { file: path } = getDecryptedFilePath(address, type);
      const { aesKey, iv } = ReduxStore.current?.getState().users.item ?? {};
      const { 'Key-Id': keyId, ...headers } = wanted.headers ?? imageHeaders;
      try {
        const isStored = await loadFile({
          address,
          path,
          headers: isEncryptionOn && keyId ? { ...headers, 'Key-Id': keyId } : headers,
          fileKey: isDecryptionWanted && aesKey && iv ? { aesKey, iv } : undefined,
        });
        return isStored ? { source: { ...wanted, uri: files.addressOf(path) }, failed: false } : {};
      } catch {
        return { failed: true };
      }
    },
    [wanted, type, imageHeaders, isEncryptionOn],
  );

  const address = addressOf(wanted);
  const apply = useCallback(
    (change: FoundCopy) =>
      setFound((last) => ({ ...(last.address === address && last), ...change, address })),
    [address],
  );

  const isRemote = address.startsWith('http');
  useEffect(() => {
    if (!isRemote) return;
    let isCurrent = true;
    void findCopy(isEncryptionOn && !isPublic(address)).then((copy) => isCurrent && apply(copy));
    return () => {
      isCurrent = false;
    };
  }, [isRemote, address, isEncryptionOn, findCopy, apply]);

  const { source, failed = false } = found.address === address ? found : {};
  return {
    isLoading: isRemote && found.address !== address,
    failed: isRemote && failed,
    source: isRemote ? source : defaultImage || wanted,
    handleLoadCachedOrCacheImage: (isDecryptionWanted: boolean) => findCopy(isDecryptionWanted).then(apply),
    setSource: (shown: ImageSource) => apply({ source: shown }),
  };
}
