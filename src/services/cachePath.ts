import { md5 } from '@noble/hashes/legacy.js';
import { textToBytes, toHex } from '@core/crypto/bytes';
import { DIRECTORY } from './fileCache';

// Apart from the cache, which the start of the app needs without any path.

/** The copy of an address, whoever asks for it. Only computes. */
export function getDecryptedFilePath(address?: string, type?: string): { uniqueId: string; file: string } {
  const uniqueId = toHex(md5(textToBytes(address ?? '')));
  // A type can come from a file's own name, which must not lead out of the folder.
  const extension = (type ?? '').replace(/[^\w-]/g, '').replace(/^jpe?g$/, 'png');
  return { uniqueId, file: `${DIRECTORY}/${uniqueId}.${extension}` };
}
