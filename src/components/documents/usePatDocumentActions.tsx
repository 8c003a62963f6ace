/*
 * Gives a document list its actions: reload, menu, open and share. The handlers are plain
 * functions outside the hook, which reach the store through `ReduxStore.current` and screens
 * through `navigation`; the hook itself only holds the refresh state. The menu leads on to
 * download, share or a confirmed deletion. A reload writes its answer to the store only if the
 * list is still the one it started from.
 */
import { useState } from 'react';
import type { AnyRecord } from '@core/types';
import { readList } from '@/services/readList';
import { AppConstants } from '@/models/constants/appConstants';
import type { Document } from '@/models/Document';
import { apiPatDocumentsGetList, handleUpdateDocmuentIsSeen } from '@/models/operations/documents';
import { navigation } from '@/navigation/navigation';
import { DOCUMENTS_CARROUSEL_VIEWER } from '@/navigation/routes';
import { failureText } from '@/services/failures';
import { ReduxStore } from '@/services/handles';
import { messageConfirm, messageError, messageToast, openSheet } from '@/services/messages';
import { patActions } from '@/store/resourceActions';
import { openDocument, saveDocument } from './copies';
import { DocumentMenuBottomSheet } from './DocumentMenuBottomSheet';
import { DocumentPractitionerFlatList } from './DocumentPractitionerFlatList';

const ALL = 200;
const { documentsActions } = patActions;

const isOfAppointment = (context?: string) => context === AppConstants.DOCUMENT_CONTEXT.PAT.APPOINTMENT;
const canShow = (document: Document) => document.isPdf() || document.isImage() || document.isText();

function handleDocumentPress(document: Document, documents: readonly Document[], context?: string): void {
  if (!canShow(document)) {
    // Only an explicit `false` is reported; a document without the field is opened without it.
    if (document.isSeen === false) handleUpdateDocmuentIsSeen(document);
    openDocument(document);
    return;
  }
  // The pressed document is passed by id because the filter shifts positions: in a list of a PDF,
  // an archive and an image, the image moves from index 2 to 1.
  navigation.navigate(DOCUMENTS_CARROUSEL_VIEWER, {
    initialDocumentId: document.id,
    documents: documents.filter(canShow),
    context,
  });
}

function handleDocumentSharePress(document: Document, context?: string): void {
  if (isOfAppointment(context)) return;
  openSheet({ snapPoints: ['60%'], content: <DocumentPractitionerFlatList document={document} /> });
}

function deleteDocument({ id }: Document): void {
  const onError = (failure: AnyRecord) => {
    // An earlier try did it, and its answer was lost.
    if (failure.status === 404) ReduxStore.current?.dispatch(documentsActions.removeItem(id as string));
    else messageError(failureText(failure, "Ce document n'a pas pu être supprimé."));
  };
  // Returns without waiting for the answer; a failure comes back through `onError`. With no store
  // at hand nothing is sent.
  ReduxStore.current?.dispatch(documentsActions.delete(id, { onError }));
}

function handleOpenMenu(document: Document, context?: string, isFromViewer = false): void {
  const askToDelete = () => {
    // The sheet goes before the dialog comes. `close` is assigned below, before this handler can
    // be pressed.
    close();
    messageConfirm('confirm_document_deletion', () => {
      deleteDocument(document);
      // The viewer closes without waiting for the answer, so a refusal is reported after the
      // patient has left it.
      if (isFromViewer) navigation.pop();
    });
  };
  const close = openSheet({
    snapPoints: [isOfAppointment(context) ? '25%' : '35%'],
    content: (
      <DocumentMenuBottomSheet
        context={context}
        onPressDownload={() => saveDocument(document)}
        onPressShare={() => handleDocumentSharePress(document)}
        onPressDelete={askToDelete}
      />
    ),
  });
}

/** What changed while the answer was on its way is newer than the answer: the list is asked for again then. */
async function readDocuments(): Promise<void> {
  const store = ReduxStore.current;
  if (!store) return;
  // Kept for a comparison by reference: any replaced array counts as a change, even one with equal
  // contents.
  const before = store.getState().documents.items;
  const items = await readList(store.dispatch, apiPatDocumentsGetList({ limit: ALL }));
  // Repeats until a read passes without a change, with no limit on the number of tries. The
  // caller's promise settles with the last one.
  if (store.getState().documents.items !== before) return readDocuments();
  // Nothing is awaited between the comparison and `setItems`, so no other change can slip in
  // between.
  store.dispatch(documentsActions.resetError());
  store.dispatch(documentsActions.setItems(items));
}

/** What a patient can do with the documents of a list. */
export function usePatDocumentActions() {
  const [isRefreshing, setIsRefreshing] = useState(false);

  const reloadDocuments = () => {
    setIsRefreshing(true);
    readDocuments()
      .catch((failure: AnyRecord) => {
        const text = failureText(failure, "La liste n'a pas pu être actualisée.");
        // The text may be empty, and then the refresh ends without a toast.
        if (text) messageToast(text, undefined, 'error');
      })
      .finally(() => setIsRefreshing(false));
  };
  // Callers take these by position, so a new entry belongs at the end.
  return [
    isRefreshing,
    reloadDocuments,
    handleOpenMenu,
    handleDocumentPress,
    handleDocumentSharePress,
  ] as const;
}
