import type { AnyRecord } from '@core/types';
import type { CardHcd } from '@/models/CardHcd';
import { Document } from '@/models/Document';
import { apiDocumentSharePat } from '@/models/operations/documents';
import { ReduxStore } from '@/services/handles';
import { patActions } from '@/store/resourceActions';

const idOf = ({ professional }: CardHcd) => professional.practitionerId;

export const isSharedWith = ({ sharedInformation }: Document, card: CardHcd): boolean =>
  (sharedInformation?.practitionerDestinationSet ?? []).some(
    ({ practitionerId }) => practitionerId === idOf(card),
  );

/** Who works at two places is in the team twice, and chosen once. */
export function toggle(chosen: readonly CardHcd[], card: CardHcd): CardHcd[] {
  const others = chosen.filter((one) => idOf(one) !== idOf(card));
  return others.length < chosen.length ? others : [...chosen, card];
}

/** Notes whom a document is shared with. The list may have changed while the answer was on its way. */
export function keepAnswer({ documentId, sharedInformation }: AnyRecord): void {
  if (!sharedInformation) return;
  const store = ReduxStore.current;
  const items = store?.getState().documents.items ?? [];
  if (!items.some(({ id }) => id === documentId)) return;
  const renewed = items.map((item) =>
    item.id === documentId ? new Document({ ...item, sharedInformation }) : item,
  );
  store?.dispatch(patActions.documentsActions.setItems(renewed));
}

export function shareWith(document: Document, cards: readonly CardHcd[]): void {
  const destinationPractitioners = cards.map((card) => ({
    centerId: card.center?.id,
    practitionerId: idOf(card),
  }));
  apiDocumentSharePat({ documentId: document.id, destinationPractitioners }, { callbackSuccess: keepAnswer });
}
