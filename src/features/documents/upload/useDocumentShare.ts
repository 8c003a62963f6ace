import { keepAnswer } from '@/components/documents/sharing';
import type { AnyRecord } from '@core/types';
import { apiDocumentSharePat, type DocumentShareBody } from '@/models/operations/documents';
import { useCloseScreen } from '../useCloseScreen';

/** Shares a document with practitioners or a centre, and closes the screen once that is done. */
export function useDocumentShare() {
  const closeScreen = useCloseScreen();

  /** Settles with the answer: until then the patient may not send it again. */
  const sharePatDocument = (
    body: DocumentShareBody,
    { isRepeatable, onShared }: { isRepeatable?: boolean; onShared?: (answer: AnyRecord) => void } = {},
  ) =>
    new Promise<void>((resolve) => {
      apiDocumentSharePat(body, {
        isRepeatable,
        callbackLoading: (isLoading) => {
          if (!isLoading) resolve();
        },
        callbackSuccess: (answer) => {
          keepAnswer(answer);
          onShared?.(answer);
          closeScreen();
        },
      });
    });
  return { sharePatDocument };
}
