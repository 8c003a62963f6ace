import { File, type Directory } from 'expo-file-system';
import { fileNameOf } from './fileName';
import type { DocumentFile } from './types';

const addressOf = (uri: string) => (uri.startsWith('file://') ? uri : `file://${uri}`);

/**
 * Whoever gets a file reads its name. The copy lies beside its original, unless another folder is wanted, and goes with
 * it at the session's end.
 */
export async function namedCopy(
  { uri, name, mimeType }: Partial<DocumentFile> & Pick<DocumentFile, 'uri'>,
  folder?: Directory,
): Promise<File> {
  const original = new File(addressOf(uri));
  const ownName = fileNameOf({ name: name ?? original.name, mimeType: mimeType ?? '' });
  const copy = new File(folder ?? original.parentDirectory, ownName);
  if (copy.uri !== original.uri) await original.copy(copy, { overwrite: true });
  return copy;
}
