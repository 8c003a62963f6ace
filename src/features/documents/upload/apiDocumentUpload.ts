import type { AnyRecord } from '@core/types';
import { upload } from '@/platform/upload';
import type { BackgroundUploadOptions } from '@/platform/upload/types';

const parse = (body: string): AnyRecord => {
  try {
    return JSON.parse(body) ?? {};
  } catch {
    return {};
  }
};

/** Gives the new document's record. Anything but status 200 with that record is a failure. */
export async function apiDocumentUpload(
  request: BackgroundUploadOptions,
  onProgress?: (percentage: number) => void,
): Promise<AnyRecord> {
  const { status, body } = await upload(request, onProgress);
  const answer = parse(body);
  if (status === 200 && answer.id) return answer;
  throw Object.assign(new Error(answer.message), { status, code: answer.code });
}
