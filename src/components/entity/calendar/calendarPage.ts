import { appointmentTime } from '@/models/appointmentTime';
import type { CardHcd } from '@/models/CardHcd';
import type { AvailabilityDay, AvailabilitySlot } from '@/models/records';
import { addDays } from '@/services/dates';
import { dayjs, toLocal } from '@/services/dates/dayjs';

export const DAYS_AT_ONCE = 5;

/** The slots that share a start time; nothing fills a row up to the length of the longest one. */
export type GridEntry = AvailabilitySlot[] | undefined;

/** Days in a row and, for each of them, its start times. */
export interface CalendarPage {
  days: string[];
  rows: GridEntry[][];
}

/** What a page starts with: its first day, and the instant from which the platform is asked. */
export interface PageStart {
  day: string;
  from: string;
}

const DAY = 'YYYY-MM-DD';

export const dayOfSlot = ({ startDateTime, isTlc }: AvailabilitySlot, card: CardHcd): string =>
  appointmentTime(startDateTime, card, isTlc).format(DAY);

export const firstPage = (start: string, day = toLocal(start).format(DAY)): PageStart => ({
  day,
  from: dayjs.utc(start).format(),
});

/** The page after the shown one (1) or before it (-1). */
export function neighbourPage({ days }: CalendarPage, step: 1 | -1): PageStart {
  const from = addDays(days[0] ?? '', step * DAYS_AT_ONCE);
  return { day: from.slice(0, 10), from };
}

export function fillPage(
  firstDay: string,
  answer: readonly Partial<AvailabilityDay>[],
  card: CardHcd,
): CalendarPage {
  const found = new Map<string, Map<string, AvailabilitySlot[]>>();
  for (const slot of answer.flatMap(({ availabilities }) => availabilities ?? [])) {
    const day = dayOfSlot(slot, card);
    const times = found.get(day) ?? new Map<string, AvailabilitySlot[]>();
    found.set(day, times.set(slot.startDateTime, [...(times.get(slot.startDateTime) ?? []), slot]));
  }
  const width = Math.max(0, ...[...found.values()].map(({ size }) => size));
  const days = Array.from({ length: DAYS_AT_ONCE }, (_, index) => addDays(firstDay, index).slice(0, 10));
  const rowOf = (day: string): GridEntry[] => {
    const entries = [...(found.get(day)?.values() ?? [])];
    return Array.from({ length: width }, (_, index) => entries[index]);
  };
  return { days, rows: days.map(rowOf) };
}
