import { File, Paths } from 'expo-file-system';
import {
  createUploadTask,
  FileSystemSessionType,
  FileSystemUploadType,
  type FileSystemUploadOptions,
} from 'expo-file-system/legacy';
import { Platform } from 'react-native';
import { percentageOf, watchForStall } from './stall';
import type { Upload } from './types';

/** iOS sends a copy of the file, which its library leaves behind. */
function removeSentCopy(uri: string): void {
  if (Platform.OS !== 'ios') return;
  const copy = new File(Paths.cache, 'uploads', new File(uri).name);
  if (copy.exists) copy.delete();
}

export const upload: Upload = async ({ url, headers, file, field, parameters }, onProgress) => {
  const uri = file.uri.startsWith('/') ? `file://${file.uri}` : file.uri;
  const options: FileSystemUploadOptions = {
    httpMethod: 'POST',
    uploadType: FileSystemUploadType.MULTIPART,
    sessionType: FileSystemSessionType.BACKGROUND,
    headers,
    fieldName: field,
    mimeType: file.mimeType,
    parameters,
  };
  const task = createUploadTask(url, uri, options, ({ totalBytesSent, totalBytesExpectedToSend }) => {
    stall.moved();
    onProgress?.(percentageOf(totalBytesSent, totalBytesExpectedToSend));
  });
  // In the background, iOS would wait for a network for days. A cancelled task answers with nothing.
  const cancel = () => void task.cancelAsync().catch(() => {});
  const stall = watchForStall(cancel);
  try {
    const answer = await task.uploadAsync();
    if (!answer) throw new Error('The upload was given up: nothing moved any more');
    return { status: answer.status, body: answer.body ?? '' };
  } catch (error) {
    cancel();
    throw error;
  } finally {
    stall.end();
    removeSentCopy(uri);
  }
};
