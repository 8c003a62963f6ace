import { asyncActions } from '@core/serial/asyncActions';
import type { AnyRecord } from '@core/types';
import { CardHcd } from '@/models/CardHcd';
import { ReduxStore } from '@/services/handles';
import { patActions } from '@/store/resourceActions';

/** The cards of practitioners who take video consultations now, by practitioner. */
export type CardsById = Record<string, CardHcd>;

export async function practitionersGetCardsHcdsFromIds(practitionerIds: unknown[]): Promise<CardsById> {
  if (!ReduxStore.current) return {};
  const { items = [] } = await asyncActions<{ items?: AnyRecord[] }>(
    ReduxStore.current.dispatch,
    patActions.hcdTlcImmediateActions.getList({ practitionerIds }),
  );
  const cards = items.map((record) => new CardHcd(record));
  return Object.fromEntries(cards.map((card) => [card.professional.practitionerId ?? false, card]));
}
