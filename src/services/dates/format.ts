import type { Dayjs } from 'dayjs';
import { append, stringUpperCaseFirst } from '../strings';
import { serverNow } from './clock';
import { dayjs, toDate, toLocal, type DateInput, type MaybeDate } from './dayjs';

export interface DateTextOptions {
  /** A pattern of the date library; "dddd DD MMMM" by default. */
  format?: string;
  /** "17/12/2026" */
  simple?: boolean;
  withHours?: boolean;
  withoutDate?: boolean;
  /** "Lun. 05 Janv." */
  kelvoDefault?: boolean;
  withoutMonth?: boolean;
}

/** The date in French, in the device's time zone; a value of the date library keeps its own. */
export function stringifyDate(date: MaybeDate, options: DateTextOptions = {}): string {
  if (!date) return '';
  let pattern = options.simple ? 'DD/MM/YYYY' : (options.format ?? 'dddd DD MMMM');
  if (options.withoutDate) pattern = '';
  if (options.withHours) pattern = append(pattern, 'HH:mm');
  const text = pattern && dayjs(date).locale('fr').format(pattern);
  const [weekday, day, month] = text.split(' ');
  if (options.kelvoDefault && weekday && day && month) {
    const shortMonth = stringUpperCaseFirst(dayjs(date).locale('fr').format('MMM')).replace(/\.?$/, '.');
    return `${stringUpperCaseFirst(weekday).slice(0, 3)}. ${day} ${options.withoutMonth ? '' : shortMonth}`;
  }
  return stringUpperCaseFirst(text.toLowerCase());
}

export const stringifyHour = (date: DateInput): string => dayjs(date).format('HH:mm');

export const formatTimeLabelDate = (date: MaybeDate, locale = 'fr-FR'): string | false =>
  date
    ? toDate(date)
        .toLocaleTimeString(locale, { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' })
        .slice(0, 5)
    : false;

export const formatDayDate = (date: MaybeDate, locale = 'fr-FR'): string | false =>
  date ? toDate(date).toLocaleDateString(locale, { day: '2-digit', month: '2-digit' }).slice(0, 5) : false;

/** "lun." */
export const getShortDay = (date: DateInput): string => toLocal(date).format('ddd');

const weekdays = ['SUNDAY', 'MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY'] as const;

/** As the platform names them, whatever the app's language. */
export const getDateWeekday = (date: DateInput) => weekdays[toDate(date).getDay()];

/** "il y a 3 jours" */
export const getDateAgo = (date: DateInput): string => toLocal(date).from(serverNow());

export const convertDateToLocal = (date: DateInput): string => toLocal(date).format();

/** "2026-12-17T09:30:00Z" */
export const getNowDateUTC = (): string => dayjs.utc(serverNow()).format();

export const formatDatesAppointment = (startDate: Dayjs, endDate: Dayjs) => ({
  startDate,
  endDate,
  start: startDate.format('YYYY-MM-DD HH:mm:ss'),
  end: endDate.format('YYYY-MM-DD HH:mm:ss'),
  startHourFormatted: startDate.format('HH:mm'),
  endHourFormatted: endDate.format('HH:mm'),
  startIso: startDate.toISOString(),
  endIso: endDate.toISOString(),
});

/** 9 and 5 give "09:05". */
export const dateHourAndMinutesWithLeading0IfNeeded = (
  hour: number | string,
  minutes: number | string,
): string => [hour, minutes].map((value) => String(Number(value)).padStart(2, '0')).join(':');
