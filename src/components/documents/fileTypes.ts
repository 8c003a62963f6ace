const typesByEnding: Readonly<Record<string, string>> = {
  txt: 'text/plain',
  pdf: 'application/pdf',
  doc: 'word',
  docx: 'word',
};

/** What a file holds by its name; a picture unless the name says otherwise. */
export const getFileType = (name: string): string =>
  typesByEnding[name.split('.').at(-1)?.toLowerCase() ?? ''] ?? 'image';

/** "pdf" for "application/pdf". */
export const getFileTypeFromMime = (mimeType: unknown): string | false =>
  typeof mimeType === 'string' && (mimeType.split('/').at(-1) ?? '');

/** The ending of a document's clear copy. */
export const getFileTypeFromMimeForCipher = (mimeType: unknown): string | false =>
  typeof mimeType === 'string' && mimeType.startsWith('jpeg') ? 'png' : getFileTypeFromMime(mimeType);
