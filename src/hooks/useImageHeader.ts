import { useEffect, useState } from 'react';
import { EncryptionService } from '@core/crypto/encryptionService';
import { secureStorage } from '@/platform/storage';
import { ReduxStore } from '@/services/handles';
import { useAppSelector } from './store';

type Headers = Record<string, string>;

async function buildHeaders(): Promise<Headers> {
  const state = ReduxStore.current?.getState();
  const token = state?.users.item?.token;
  if (!token) return {};

  const bearer = `Bearer ${token}`;
  const [key, keyId] = await Promise.all([secureStorage.getItem('key'), secureStorage.getItem('keyId')]);
  const keyHeader: Headers = keyId ? { 'Key-Id': keyId } : {};
  if (!state?.announcements.encryption) return { Authorization: bearer, ...keyHeader };
  if (!key) return {};

  const iv = await EncryptionService.generateIV();
  return { Authorization: await EncryptionService.encrypt64(key, iv, bearer), ...keyHeader, Iv: iv };
}

/**
 * The headers that protected pictures and files ask for: empty at first, then built once for the component.
 * They stay empty while nobody is signed in, and when they cannot be built.
 */
export function useImageHeader(): { headers: Headers } {
  const [headers, setHeaders] = useState<Headers>({});
  useEffect(() => {
    let isMounted = true;
    buildHeaders()
      .then((built) => isMounted && setHeaders(built))
      .catch(() => {});
    return () => {
      isMounted = false;
    };
  }, []);
  return { headers };
}

export function useImageHeaderSync(): Headers {
  const token = useAppSelector((state) => state.users.item?.token);
  return { Authorization: `Bearer ${token}` };
}
