/*
 * Opens a sheet with the places a document can come from, and keeps the one that was picked in
 * state. Camera, gallery and device picker share one path: the pick stores its result through
 * `setImage`, and the sheet closes once its promise resolves. The list viewer is a screen of its
 * own, so there the sheet closes at once and the choice arrives later through a callback. A new
 * pick replaces the earlier one.
 */
import { createContext, useContext, useState } from 'react';
import type { ChosenDocument } from '@/forms/fileSource';
import { AppConstants } from '@/models/constants/appConstants';
import { navigation } from '@/navigation/navigation';
import { DOCUMENTS_LIST_VIEWER } from '@/navigation/routes';
import { openSheet } from '@/services/messages';
import { DocumentShareBottomSheet } from './DocumentShareBottomSheet';
import { launchCamera, openDocumentPicker, openGallery } from './pickDocument';

/** What the document is for: see `DOCUMENT_CONTEXT`. */
export const DocumentUploadContext = createContext('');

/** One document that the patient picks, and the sheet that asks where it is. */
export function useDocumentActionSheet() {
  const ownContext = useContext(DocumentUploadContext);
  const [image, setImage] = useState<ChosenDocument | null>(null);

  const handleUploadMenu = (context: string) => {
    // `close` is declared further down. That works because these handlers run on a press, when
    // `openSheet` has already returned.
    const from = (pick: (onPicked: typeof setImage) => Promise<void>) => () => {
      // A camera that can't be opened leaves the other choices on show.
      pick(setImage).then(close, () => {});
    };
    const openKelvoDocumentPicker = () => {
      navigation.push(DOCUMENTS_LIST_VIEWER, {
        context: ownContext,
        handlePressDocument: (document) => setImage(document as ChosenDocument),
      });
      close();
    };
    const isForAppointment = context === AppConstants.DOCUMENT_CONTEXT.PAT.APPOINTMENT;
    const close = openSheet({
      snapPoints: [isForAppointment ? '50%' : '40%'],
      content: (
        <DocumentShareBottomSheet
          context={context}
          onPressTakePhoto={from(launchCamera)}
          onPressOpenGallery={from(openGallery)}
          onPressDocumentPicker={from(openDocumentPicker)}
          onPressDocumentKelvoPicker={openKelvoDocumentPicker}
        />
      ),
    });
  };
  return { handleUploadMenu, image, setImage };
}
