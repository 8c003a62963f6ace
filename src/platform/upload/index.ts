import { Directory, Paths, UploadType } from 'expo-file-system';
import { namedCopy } from '../documents/namedCopy';
import { percentageOf, watchForStall } from './stall';
import type { Upload } from './types';

export const upload: Upload = async ({ url, headers, file, field, parameters }, onProgress) => {
  // Two files on their way at once may have the same name.
  const folder = new Directory(Paths.cache, 'uploads', `${Date.now()}`);
  folder.create({ intermediates: true });
  const abort = new AbortController();
  // In the background, iOS would wait for a network for days.
  const stall = watchForStall(() => abort.abort());
  try {
    const copy = await namedCopy(file, folder);
    const { status, body } = await copy.upload(url, {
      uploadType: UploadType.MULTIPART,
      sessionType: 'background',
      headers,
      fieldName: field,
      mimeType: file.mimeType,
      parameters,
      signal: abort.signal,
      onProgress({ bytesSent, totalBytes }) {
        stall.moved();
        onProgress?.(percentageOf(bytesSent, totalBytes));
      },
    });
    return { status, body };
  } finally {
    stall.end();
    // The system may have emptied the cache meanwhile.
    if (folder.exists) folder.delete();
  }
};
