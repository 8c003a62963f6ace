/*
 * Decides what happens when the document form is sent. A file above the limit is refused, a
 * document that the platform already holds is only shared, and a file from the device is uploaded,
 * then shared if it goes to a centre of `centersTree`. The place is worked out anew at each
 * submit, and the same place serves the upload and the entry in the list. The screen closes on
 * success only, either here or within `sharePatDocument`.
 */
import type { AnyRecord } from '@core/types';
import { addDocument } from '@/models/operations/documents';
import type { DocumentUploadParams } from '@/navigation/routeParams';
import type { PickedFile } from '@/platform/filePicker/types';
import { errorCatalog } from '@/services/errorCatalog';
import { ReduxStore } from '@/services/handles';
import { error, messageSuccess } from '@/services/messages';
import { t } from '@/services/translation';
import { useCloseScreen } from '../useCloseScreen';
import { useDocumentShare } from './useDocumentShare';
import { useDocumentUpload } from './useDocumentUpload';
import { destinationOf, isDocumentSelectedFromDevice, LARGEST_FILE, uploadPlace } from './uploadRequest';

export interface DocumentFormValues {
  /** From the device, or one of the patient's documents. */
  file: PickedFile & AnyRecord;
  type: { key: string };
  profile: AnyRecord;
}

/** The teleconsultation as it is by now: the practitioner may have started it while the form was filled in. */
function latestSession({ videoSession }: DocumentUploadParams) {
  // The store may hold another session, so its item counts only when the ids match; else the one
  // from the parameters stays in use.
  const session = ReduxStore.current?.getState().videoSessions.item;
  return session && session.id === videoSession?.id ? session : videoSession;
}

/** Sends the form where the screen's parameters say, and closes the screen once that is done. */
export function useDocumentSubmit(params: DocumentUploadParams, patientId: string | undefined) {
  const closeScreen = useCloseScreen();
  const { sharePatDocument } = useDocumentShare();
  const { uploadDocument, loadingUpload, isUploading } = useDocumentUpload();

  const handleSubmit = ({ file, type, profile }: DocumentFormValues): Promise<void> | void => {
    // A file without a known size counts as 0 and goes on.
    if ((file.size ?? 0) > LARGEST_FILE) return error(errorCatalog.DOCUMENTS.OVERSIZE);

    const destination = destinationOf(params);
    const destinationPractitioners = [destination];
    const place = uploadPlace({ ...params, videoSession: latestSession(params) });
    if (!isDocumentSelectedFromDevice(file.fileCopyUri ?? file.uri)) {
      const share = { documentId: file.id, patientId, destinationPractitioners };
      // What the patient sent for an appointment shows there.
      const onShared = ({ sharedInformation = file.sharedInformation }) =>
        addDocument({ ...file, sharedInformation }, place);
      return sharePatDocument(share, { onShared });
    }

    const isPrescription = Boolean(params.centersTree?.length);
    const values = {
      profileId: profile.id,
      category: type.key,
      centerId: isPrescription ? destination.centerId : undefined,
    };
    return uploadDocument({ file, values, place }, (document) => {
      // Comes before the share, so that the uploaded document is listed even if the share is then
      // refused.
      addDocument(document, place);
      if (isPrescription) {
        const share = { documentId: document.id, patientId: params.patient?.id, destinationPractitioners };
        // Returned so that the upload hook waits for it and keeps the button busy. This branch
        // leaves the closing to `sharePatDocument`, which does it on success.
        return sharePatDocument(share, { isRepeatable: true });
      }
      // `{ appointmentId: 'a' }` gives the text for a shared document, an empty place the one for
      // a loaded document.
      const isForOthers = Boolean(place.appointmentId || place.sessionId);
      closeScreen();
      return messageSuccess(t(isForOthers ? 'document_shared_success' : 'document_loaded_success'));
    });
  };
  return { handleSubmit, loadingUpload, isUploading };
}
