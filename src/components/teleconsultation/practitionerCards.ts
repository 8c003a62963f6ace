// The app doesn't use this file: no screen offers a booking that was left.
import type { AnyRecord, CrudAction, Id, RequestFailure } from '@core/types';
import { asyncActions } from '@core/serial/asyncActions';
import { ReduxStore } from '@/services/handles';
import { hcdActions, patActions } from '@/store/resourceActions';

/** Reads a practitioner's card at one centre by the page's address, and makes it the card that is looked at. */
export async function apiPatGetPractitionerCardHcd({
  url,
  centerId,
}: {
  url: string;
  centerId?: Id;
}): Promise<AnyRecord | undefined> {
  const store = ReduxStore.current;
  if (!store) return undefined;
  try {
    const answer = await asyncActions(store.dispatch, patActions.cardsActions.getList({ url }));
    const cards: AnyRecord[] = answer.items ?? [];
    const card = cards.find(({ center }) => center?.id === centerId);
    store.dispatch(hcdActions.getActions().setItem(card ?? null));
    return card;
  } catch {
    return undefined;
  }
}

/** The next free slots of these practitioners. */
export const apiGetFavoritePractitioners = (
  items: (AnyRecord | AnyRecord[])[] = [],
  onFailed?: (failure: RequestFailure) => void,
): CrudAction => ({
  ...patActions.careTeamActions.getList({
    practitionerIds: [...new Set(items.flat().map(({ practitionerId }) => practitionerId))],
  }),
  onError: (failure) => onFailed?.(failure),
});
