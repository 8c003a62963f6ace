import type { AnyRecord, Id } from '@core/types';
import type { CardHcd } from '@/models/CardHcd';
import { serverNow } from '@/services/dates';

/** Everything else that can be opened is a centre, also a record that doesn't say what it is. */
export const isPractitioner = ({ type, objectType }: AnyRecord): boolean =>
  type === 'PRACTITIONER' || objectType === 'practitioner';

/** Tells apart whom pages are about. */
export const identityOf = (item: AnyRecord): string =>
  isPractitioner(item) ? `${item.url} ${item.center?.id}` : `${item.center?.id ?? item.id}`;

/** A practitioner has a card at each centre: the wanted one, else the usual one. */
export const getSelectedCenter = (cards: CardHcd[], centerId?: Id): CardHcd | undefined =>
  (centerId && cards.find(({ center }) => center.id === centerId)) ||
  cards.find(({ center }) => center.isDefault) ||
  cards[0];

/** The first of the free times that a search found which hasn't passed since: results may have been open overnight. */
function firstFound({ nextAvailabilities }: AnyRecord): string | undefined {
  const days: AnyRecord[] = nextAvailabilities ?? [];
  const starts: string[] = days.flatMap(({ availabilities }) =>
    (availabilities ?? []).map(({ startDateTime }: AnyRecord) => startDateTime),
  );
  return starts.find((start) => new Date(start).getTime() > serverNow());
}

/** What a search has found to be free holds over what the card says, unless the card was read much later. */
export function nextAvailabilityOf(
  item: AnyRecord,
  card: CardHcd,
  isSearchOld = false,
): string | Date | false {
  const found = firstFound(item);
  const own = card.getNextAvailability();
  return (isSearchOld ? own || found : found || own) || false;
}

/** A centre's own card may leave out its centre. */
export const centerIdOf = ({ id, type, center }: CardHcd): Id | undefined =>
  center.id ?? (type === 'PRACTITIONER' ? undefined : id);
