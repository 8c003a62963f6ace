import type { CardHcd } from '@/models/CardHcd';
import type { AvailabilitySlot } from '@/models/records';
import { earliestDate, serverNow } from '@/services/dates';
import { t } from '@/services/translation';

type Closest = Pick<AvailabilitySlot, 'startDateTime'> | null;

/** The platform's answer about one practitioner at one centre, or about a centre. */
export interface ClosestAnswer {
  /** How many of the two kinds were found. */
  availabilityCount?: number;
  closestPhysicalAvailability?: Closest;
  closestTeleconsultationAvailability?: Closest;
}

/** A card's first free slot, in milliseconds since 1970, or why there is none to show. Undefined while it is asked for. */
export type ClosestState = number | 'NOCLIENT' | 'NOBOOKING' | 'UNKNOWN' | undefined;

/** What stands in the place of a free slot. */
export const closedTexts = {
  NOCLIENT: t('noClient_rdv'),
  NOBOOKING: t('nodispo'),
  UNKNOWN: 'Voir les disponibilités',
};

interface ClosestQuery {
  centerId?: string;
  practitionerId?: string;
}

/** Why nobody books online there; nothing when somebody may. */
export function bookingObstacle({ type, settings }: CardHcd): 'NOCLIENT' | 'NOBOOKING' | undefined {
  if (!settings.clientNorvelle) return 'NOCLIENT';
  return type === 'PRACTITIONER' && !settings.canBookOnlineAppointments() ? 'NOBOOKING' : undefined;
}

/** What to ask the platform about a card; nothing when the card itself says that nobody books online there. */
export function closestQuery(card: CardHcd): ClosestQuery | undefined {
  if (bookingObstacle(card)) return undefined;
  return { centerId: card.center.id, practitionerId: card.professional.practitionerId };
}

export const closestKey = ({ centerId, practitionerId }: ClosestQuery): string =>
  JSON.stringify([centerId, practitionerId]);

const earliest = (starts: (string | undefined)[]): number =>
  Number(earliestDate(starts.filter((start): start is string => Boolean(start))));

/** A practitioner's own slots that lie ahead win over everything else. `null` stands for an answer that never came. */
export function closestState(
  card: CardHcd,
  answer?: ClosestAnswer | null,
  now = new Date(serverNow()),
): ClosestState {
  const { firstPhysicalFreeTimeslot, firstTeleconsultationFreeTimeslot } = card.settings;
  const ownSlots = [firstPhysicalFreeTimeslot, firstTeleconsultationFreeTimeslot];
  const own =
    card.type === 'PRACTITIONER' && earliest(ownSlots.filter((slot) => slot && new Date(slot) >= now));
  if (own) return own;
  const obstacle = bookingObstacle(card);
  if (obstacle || answer === undefined) return obstacle;
  if (answer?.availabilityCount === 0) return 'NOBOOKING';
  const start = earliest([
    answer?.closestPhysicalAvailability?.startDateTime,
    answer?.closestTeleconsultationAvailability?.startDateTime,
  ]);
  if (start) return start;
  return answer?.availabilityCount === 2 ? 'NOBOOKING' : 'UNKNOWN';
}
