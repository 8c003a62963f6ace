import type { DocumentFile } from './types';

/** The endings that a type's files have; the first is given to a name without one. */
const ENDINGS: Record<string, string[]> = {
  'application/pdf': ['pdf'],
  'image/png': ['png'],
  'image/jpeg': ['jpg', 'jpeg'],
  'image/heic': ['heic'],
  'text/plain': ['txt'],
};

const LONGEST = 100;

/** What no system takes in a file's name, and the invisible signs that could make one look like another. */
const REFUSED = /[/\\:*?"<>|#%\p{C}]+/gu;

/** The name that the patient reads, as a file's name: it leads into no other folder, and says its type. */
export function fileNameOf({ name, mimeType }: Pick<DocumentFile, 'name' | 'mimeType'>): string {
  const [ending, ...others] = ENDINGS[mimeType.toLowerCase()] ?? [];
  const own = [ending, ...others].find((one) => one && name.toLowerCase().endsWith(`.${one}`));
  const stem = (own ? name.slice(0, -own.length - 1) : name)
    .replace(REFUSED, ' ')
    .replace(/\s+/g, ' ')
    .replace(/^[\s.]+/, '')
    .slice(0, LONGEST)
    .replace(/[\s.]+$/, '');
  const last = own ?? ending;
  return (stem || 'document') + (last ? `.${last}` : '');
}
