/*
 * Uploads a file, keeps the progress and the busy state for the button, and avoids a second upload
 * when a form is sent again. Each submit is reduced to a key of address and texts. If the key
 * equals that of the attempt before, `findSent` is asked first and its document, if any, replaces
 * the upload. Result and failure reach the patient only while the account that sent the file is
 * still the current one.
 */
import { useRef, useState } from 'react';
import type { AnyRecord } from '@core/types';
import { apiPatDocumentsGetList, type DocumentPlace } from '@/models/operations/documents';
import type { PickedFile } from '@/platform/filePicker/types';
import { commonReason } from '@/services/failures';
import { ReduxStore } from '@/services/handles';
import { messageError } from '@/services/messages';
import { t, type TextKey } from '@/services/translation';
import { apiDocumentUpload } from './apiDocumentUpload';
import { findSent, noteSent, startAttempt, type Attempt } from './findSent';
import {
  buildUploadUri,
  getBackgroundUploadOptions,
  nextProgress,
  uploadParameters,
  type DocumentValues,
} from './uploadRequest';

export interface DocumentUploadRequest {
  file: PickedFile;
  values: DocumentValues;
  place: DocumentPlace;
}

/**
 * A code that is not listed adds no reason of its own, and a reason from `commonReason` goes
 * first.
 */
const refusals: Record<string, TextKey | undefined> = {
  FILE_TOO_LARGE: 'DOCUMENT_OVERSIZE',
  FILE_TYPE_NOT_ALLOWED: 'ERROR_DOCUMENT_FORMAT',
  QUOTA_EXCEEDED: 'CANT_UPLOAD_MEMORY_LIMIT',
};

function handleFailure(failure: AnyRecord): void {
  const refusal = refusals[failure.code];
  const reason = commonReason(failure) ?? (refusal && t(refusal));
  messageError([t('error_when_uploading'), reason].filter(Boolean).join('\n'));
  // Unlike an upload, the reading of a list ends a session that has expired.
  if (failure.status === 401) ReduxStore.current?.dispatch(apiPatDocumentsGetList({ limit: 200 }));
}

const account = () => ReduxStore.current?.getState().users.item;

/** Sends a file in the background; it goes on, and `onSuccess` runs, also when the screen has closed. */
export function useDocumentUpload() {
  const [loadingUpload, setLoadingUpload] = useState(0);
  const [isUploading, setUploading] = useState(false);
  // A ref, because noting an attempt need not render anything. It lasts as long as the screen, so
  // a retry is recognised only there.
  const earlier = useRef<Attempt>(undefined);

  const send = async ({ file, values, place }: DocumentUploadRequest): Promise<AnyRecord> => {
    const url = buildUploadUri(place);
    const parameters = uploadParameters(place, values, file.uri);
    // Another file address, category or place makes another key. An appointment whose call has
    // started since thus gets a fresh upload.
    const key = JSON.stringify([url, parameters]);
    const before = earlier.current?.key === key ? earlier.current : undefined;
    const sent = before && (await findSent(before));
    if (sent) return sent;

    const attempt = before ?? startAttempt(key, values.category, file);
    // Noted before the upload starts: if the answer is lost, the attempt is still there for the
    // next submit to look up.
    earlier.current = attempt;
    const options = getBackgroundUploadOptions(url, parameters, account()?.token ?? '', file);
    const document = await apiDocumentUpload(options, (percentage) =>
      setLoadingUpload((shown) => nextProgress(shown, percentage)),
    );
    noteSent(attempt, document);
    return document;
  };

  const uploadDocument = async (
    request: DocumentUploadRequest,
    onSuccess: (document: AnyRecord) => unknown,
  ): Promise<void> => {
    // Read before the first `await`, since the account may change while the file is under way.
    const sender = account()?.id;
    setLoadingUpload(0);
    setUploading(true);
    // The failure ends here: `sent` becomes undefined, `onSuccess` is skipped and the returned
    // promise does not reject.
    const sent = await send(request).catch((failure: AnyRecord) => {
      if (account()?.id === sender) handleFailure(failure);
    });
    try {
      if (sent && account()?.id === sender) await onSuccess(sent);
    } finally {
      // Waits for `onSuccess` too, so the button stays busy during a share, and is freed even if
      // that throws.
      setUploading(false);
    }
  };
  return { uploadDocument, loadingUpload, isUploading };
}
