import { t } from '../translation';
import { dayjs, toDate, toLocal, type DateInput } from './dayjs';

const MINUTES_PER_HOUR = 60;
const MINUTES_PER_DAY = 24 * MINUTES_PER_HOUR;
const MINUTES_PER_WEEK = 7 * MINUTES_PER_DAY;
const MINUTES_PER_MONTH = 43_833.6;
const MS_PER_HOUR = 3_600_000;
const MS_PER_DAY = 24 * MS_PER_HOUR;

/** From one date to the other: minutes with their fraction, or the unit of the first option set. */
export function dateCalculateRangeLength(
  from: DateInput,
  to: DateInput,
  options: { asDays?: boolean; asHours?: boolean; asMilliseconds?: boolean } = {},
): number {
  const length = toLocal(to).valueOf() - toLocal(from).valueOf();
  if (options.asDays) return Math.round(length / MS_PER_DAY);
  if (options.asHours) return length / MS_PER_HOUR;
  return options.asMilliseconds ? length : length / 60_000;
}

export const getMinutesBetweenTwoTimes = (from: DateInput, to: DateInput): number =>
  Math.trunc(dateCalculateRangeLength(from, to));

interface Period {
  startDate: DateInput;
  endDate: DateInput;
}

/** Calendar days of the device's time zone between the two dates. */
export function diffDays({ startDate, endDate }: Period): number {
  const midnight = (date: DateInput) => toDate(date).setHours(0, 0, 0, 0);
  return Math.round((midnight(endDate) - midnight(startDate)) / MS_PER_DAY);
}

/** Two instants in milliseconds, in any order. */
export function getTimeInRange(a: number, b: number) {
  const length = Math.abs(a - b);
  return { days: Math.floor(length / MS_PER_DAY), hours: Math.floor((length % MS_PER_DAY) / MS_PER_HOUR) };
}

export function getTimeBetweenTwoDate(startDate: DateInput, endDate: DateInput) {
  const days = diffDays({ startDate, endDate });
  const months = days > 30 ? Math.floor(days / 30) : 0;
  const minutes = getMinutesBetweenTwoTimes(startDate, endDate);
  return {
    years: months > 12 ? Math.floor(months / 12) : 0,
    months,
    weeks: days > 7 ? Math.floor(days / 7) : 0,
    days,
    hours: minutes < 0 ? 0 : convertMinutesToMinutesOrHoursSecondFormat(minutes),
  };
}

/** The age in the largest unit that counts at least 1; the empty text on the day of birth. */
export function getUnitCountForAge(birthDate: DateInput): string {
  const birth = toLocal(birthDate);
  for (const [unit, key] of [
    ['year', 'AGE_YEAR'],
    ['month', 'AGE_MONTH'],
    ['day', 'AGE_DAY'],
  ] as const) {
    const count = dayjs().diff(birth, unit);
    if (count) return t(key, { count });
  }
  return '';
}

/** A countdown: "01:05", with hours (on a 12-hour dial) from one hour on. */
export function convertSecondsToMinuteHour(seconds?: number | null): string | undefined {
  if (!seconds) return undefined;
  return dayjs.utc(seconds * 1000).format(Math.abs(seconds) >= 3600 ? 'hh:mm:ss' : 'mm:ss');
}

/** 1.5 hours are { hour: 1, minutes: 30 }. */
export function convertFloatToTime(hours: number, round = (minutes: number) => minutes) {
  const hour = Math.floor(hours);
  return { hour, minutes: round((hours < 1 ? hours : hours - hour) * 60) };
}

/** "45 min", "1h : 30min" */
export const convertMinutesToMinutesOrHours = (minutes: number): string =>
  minutes < MINUTES_PER_HOUR
    ? `${minutes} min`
    : `${Math.floor(minutes / MINUTES_PER_HOUR)}h : ${Math.floor(minutes % MINUTES_PER_HOUR)}min`;

/** "45 min", "2 heures", "1 h30 min" */
export function convertMinutesToMinutesAndHours(minutes: number): string {
  const countH = Math.floor(minutes / MINUTES_PER_HOUR);
  const countM = minutes % MINUTES_PER_HOUR;
  if (countH < 1 || countM === 0) return convertMinutesToMinutesOrHoursSecondFormat(minutes);
  return t('X_HOURS_MIN', { countH, countM });
}

/** "45 min", "1 heure" */
export const convertMinutesToMinutesOrHoursSecondFormat = (minutes: number): string =>
  minutes < MINUTES_PER_HOUR
    ? t('X_MINUTE', { count: minutes })
    : t('X_HOUR', { count: Math.floor(minutes / MINUTES_PER_HOUR) });

export const convertMinutesToDaysFormat = (minutes: number): string =>
  t('X_DAY', { count: Math.floor(minutes / MINUTES_PER_DAY) });

export const convertMinutesToWeekFormat = (minutes: number): string =>
  t('X_WEEK', { count: Math.ceil(minutes / MINUTES_PER_WEEK) });

export const convertMinutesToMonthFormat = (minutes: number): string =>
  t('X_MONTH', { count: Math.ceil(minutes / MINUTES_PER_MONTH) });

/** The time left before an appointment. Callers compare with "Maintenant". */
export function reminderTime(minutes: number): string | undefined {
  if (Number.isNaN(Number(minutes))) return undefined;
  if (minutes <= 0) return 'Maintenant';
  if (minutes < MINUTES_PER_DAY) return convertMinutesToMinutesOrHoursSecondFormat(minutes);
  if (minutes <= MINUTES_PER_WEEK) return convertMinutesToDaysFormat(minutes);
  return minutes <= 43_800 ? convertMinutesToWeekFormat(minutes) : convertMinutesToMonthFormat(minutes);
}

/** "72h", "3 jours", "1 semaine" */
export function convertHoursToHoursOrWeek(hours: number): string {
  if (hours <= 72) return `${Math.floor(hours)}h`;
  if (hours < 168) return t('DAY', { count: Math.floor(hours / 24) });
  return t('WEEK', { count: Math.floor(hours / 168) });
}

/** "2 jours restants", "5 heures restantes" */
export const remainingDaysOrHours = (days: number, hours: number): string =>
  days > 1
    ? `${days}${t('REMAINING_DAYS', { count: days })}`
    : `${hours}${t('REMAINING_HOURS', { count: hours })}`;
