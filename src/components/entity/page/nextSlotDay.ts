import { addLocalDays, getNowDateUTC, stringifyDate } from '@/services/dates';
import type { MaybeDate } from '@/services/dates/dayjs';

/** "Aujourd'hui", "Demain", or "Jeudi 17 décembre"; empty without a date. */
export function nextSlotDay(date: MaybeDate): string {
  const day = stringifyDate(date);
  const now = getNowDateUTC();
  if (day === '') return '';
  if (day === stringifyDate(now)) return "Aujourd'hui";
  return day === stringifyDate(addLocalDays(now, 1)) ? 'Demain' : day;
}
