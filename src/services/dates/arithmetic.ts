import type { Dayjs } from 'dayjs';
import { serverNow } from './clock';
import { dayjs, toDate, toLocal, type DateInput, type MaybeDate } from './dayjs';

/**
 * The start (or the end) of the UTC day `days` days later: "2026-12-18T00:00:00Z".
 * Availability requests depend on this very form.
 */
export function addDays(date: DateInput, days: number, isStartOfDay?: boolean): string;
export function addDays(date: MaybeDate, days: number, isStartOfDay?: boolean): string | undefined;
export function addDays(date: MaybeDate, days: number, isStartOfDay = true): string | undefined {
  if (!date) return undefined;
  const day = dayjs.utc(date).add(days, 'day');
  return (isStartOfDay ? day.startOf('day') : day.endOf('day')).format();
}

/** The same clock time, that many days of the device's calendar later. */
export const addLocalDays = (date: DateInput, days: number): Date => {
  const moved = toDate(date);
  moved.setDate(moved.getDate() + days);
  return moved;
};

export const addDaysToDate = (date: DateInput, days: number): string =>
  addLocalDays(date, days).toISOString();

export function addMinutes(date: DateInput, minutes: number): Dayjs;
export function addMinutes(date: MaybeDate, minutes: number): Dayjs | undefined;
export function addMinutes(date: MaybeDate, minutes: number): Dayjs | undefined {
  return date ? dayjs.utc(date).add(minutes, 'minute') : undefined;
}

export const startOfDay = (date: DateInput): string => dayjs(toDate(date)).startOf('day').toISOString();
export const endOfDay = (date: DateInput): string => dayjs(toDate(date)).endOf('day').toISOString();

/** From `days` days before the date to `days` days after it, whole UTC days. */
export const getDaysRange = (date: DateInput, days: number): [string, string] => [
  addDays(date, -days),
  addDays(date, days, false),
];

interface DateParts {
  year: number;
  /** From 0, January. */
  month: number;
  day: number;
  hour: number;
  minute: number;
}

export const buildUTCDate = ({ year, month, day, hour, minute }: DateParts): Dayjs =>
  dayjs.utc(Date.UTC(year, month, day, hour, minute));

/** The UTC clock time, taken as the clock time at that offset (minutes, hours up to 16, or "+01:00"). */
export function getUTCWithTimeZone(date: MaybeDate, offset?: number | string | null): Dayjs | undefined {
  if (!date || offset === undefined || offset === null) return undefined;
  const clock = dayjs.utc(date);
  // The library takes every form of offset; asked to keep the clock time itself, it reads the device's one.
  const minutes = clock.utcOffset(offset as number).utcOffset();
  return clock.subtract(minutes, 'minute').utcOffset(minutes);
}

/** The clock time of `time` on the calendar day of `day`. */
export function dateChangeDatePortion(time: DateInput, day: DateInput): Dayjs {
  const [clock, calendar] = [toLocal(time), toLocal(day)];
  const changed = calendar.toDate();
  changed.setHours(clock.hour(), clock.minute(), clock.second(), clock.millisecond());
  return dayjs(changed);
}

/** The whole hour to propose for a day: the next one today, noon for a day given at midnight. */
export function getNextTimeSlot(date: DateInput) {
  const given = toLocal(date);
  const now = dayjs(serverNow());
  const base = given.isSame(now, 'day') ? now : given.add(11, 'hour').startOf('hour');
  const slot = base.utc().add(1, 'hour').startOf('hour');
  return { date: slot.format('YYYY-MM-DD'), hour: slot.local().hour(), minutes: slot.local().minute() };
}

export const getHour = (date: DateInput): number => toDate(date).getHours();
export const getMinutes = (date: DateInput): number => toDate(date).getMinutes();

export const getMinutesFromStartOfDay = (date: DateInput): number =>
  toLocal(date).diff(toLocal(date).startOf('day'), 'minute');

export const getSecondsBeforeNextMinute = (): number => Math.round((60_000 - (Date.now() % 60_000)) / 1000);
