import { daysOfPatient } from '@/models/appointmentTime';
import type { CardHcd } from '@/models/CardHcd';
import type { AvailabilityDay, AvailabilitySlot, SubstituteRecord } from '@/models/records';
import { append } from '@/services/strings';

const LABELS = 3;
/** More have no room; the calendar shows them all. */
const MOST_LABELS = 5;

export const fullName = (substitute?: SubstituteRecord | null): string =>
  append(substitute?.firstName, substitute?.lastName).trim();

/** The day that a card's calendar starts with. */
export function firstDayOf({ nextAvailabilities }: CardHcd): AvailabilityDay | undefined {
  const days = (nextAvailabilities?.slice(0, 1) ?? []) as AvailabilityDay[];
  return daysOfPatient(days)[0] ?? days[0];
}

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
