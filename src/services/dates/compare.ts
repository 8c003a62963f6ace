import type { Dayjs } from 'dayjs';
import { serverNow } from './clock';
import { dayjs, toDate, toLocal, type DateInput, type MaybeDate } from './dayjs';
import { getNowDateUTC } from './format';

/** Both ends belong to the range. */
export const dateIsInRange = (date: DateInput, from: DateInput, to: DateInput): boolean =>
  toLocal(from) <= toLocal(date) && toLocal(date) <= toLocal(to);

export const dateIsInFuture = (date: DateInput, reference: DateInput): boolean =>
  toLocal(date).isAfter(toLocal(reference));

export const dateIsInPast = (date: DateInput): boolean =>
  toDate(date) < dayjs(serverNow()).startOf('second').toDate();

/** For texts in the form of `getNowDateUTC`, which sort by time. */
export const isUTCDateInFuture = (text?: string | null): boolean => Boolean(text) && text! > getNowDateUTC();

/** Neither end belongs to the interval. */
export const isBetween = (date: DateInput, start: DateInput, end: DateInput): boolean =>
  toDate(start) < toDate(date) && toDate(date) < toDate(end);

export const isNowBetweenUtcDates = (start: DateInput, end: DateInput): boolean =>
  isBetween(serverNow(), start, end);

export const datesAreOnSameDay = (a: DateInput, b: DateInput): boolean =>
  toDate(a).toDateString() === toDate(b).toDateString();

export const isToday = (date: DateInput): boolean => datesAreOnSameDay(date, serverNow());

export const hourIsInRange = (hour: number, [from, to]: readonly [number, number]): boolean =>
  from <= hour && hour <= to;

/** Of equal dates the first. */
export const earliestDate = (dates: readonly DateInput[]): Date | false =>
  dates.length > 0 && dates.map(toDate).reduce((earliest, date) => (date < earliest ? date : earliest));

export const getEarliestDate = (dates?: readonly MaybeDate[] | null): Dayjs | undefined =>
  dates
    ?.filter((date): date is DateInput => Boolean(date))
    .map(toLocal)
    .reduce<Dayjs | undefined>(
      (earliest, date) => (earliest && earliest <= date ? earliest : date),
      undefined,
    );
