import type { ManipulateType } from 'dayjs';
import { addLocalDays } from './arithmetic';
import { dayjs, toDate, toLocal, type DateInput } from './dayjs';

/** The UTC dates ("YYYY-MM-DD") met from one date to the other, one local calendar day at a time. */
export function dateRange(from: DateInput, to: DateInput): string[] {
  const days: string[] = [];
  const end = toDate(to);
  for (let date = toDate(from); date <= end; date = addLocalDays(date, 1)) {
    days.push(date.toISOString().slice(0, 10));
  }
  return days;
}

/** `from`, then one date per unit up to `to`; backwards when `to` lies before. */
export function getRangeFromInterval(from: DateInput, to: DateInput, unit: ManipulateType = 'days'): Date[] {
  const start = dayjs(toDate(from));
  const count = dayjs(toDate(to)).diff(start, unit) + 1;
  return Array.from({ length: Math.abs(count) }, (_, index) =>
    start.add(Math.sign(count) * index, unit).toDate(),
  );
}

/** One empty entry per day of the device's time zone. */
export function createEmptyDateSlots(from: DateInput, to: DateInput): { date: string; appointments: [] }[] {
  const slots: { date: string; appointments: [] }[] = [];
  for (let date = toLocal(from); !date.isAfter(toLocal(to)); date = date.add(1, 'day').startOf('day')) {
    slots.push({ date: date.format('YYYY-MM-DD'), appointments: [] });
  }
  return slots;
}
