import type { CardHcd } from '@/models/CardHcd';
import type { AvailabilityDay, AvailabilitySlot, SubstituteRecord } from '@/models/records';

const LABELS = 3;
/** More have no room; the calendar shows them all. */
const MOST_LABELS = 5;

export const fullName = (substitute?: SubstituteRecord | null): string =>
  `${substitute?.firstName ?? ''} ${substitute?.lastName ?? ''}`.trim();

/** The day that a card's calendar starts with. */
export const firstDayOf = (card: CardHcd) => card.nextAvailabilities?.[0] as AvailabilityDay | undefined;

export interface FirstDay {
  id: string;
  /** At least three, the last ones blank when the day has fewer. */
  labels: Partial<AvailabilitySlot>[];
  substituteFullName?: string;
}

/** What a card shows of its first day with free slots; nothing when it isn't known. */
export function summarizeFirstDay(card: CardHcd): FirstDay | undefined {
  const day = firstDayOf(card);
  if (!Array.isArray(day?.availabilities)) return undefined;
  const slots = day.availabilities;
  const blanks = Array.from({ length: Math.max(0, LABELS - slots.length) }, () => ({}));
  return {
    id: day.id,
    labels: [...slots.slice(0, MOST_LABELS), ...blanks],
    substituteFullName: slots.map(({ substitute }) => fullName(substitute)).find(Boolean),
  };
}
