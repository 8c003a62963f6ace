import { firstFreeTime } from '@/models/appointmentTime';
import type { CardHcd } from '@/models/CardHcd';
import { addLocalDays, getNowDateUTC, stringifyDate } from '@/services/dates';

/** "Aujourd'hui", "Demain", or "Jeudi 17 décembre" for a card's first free slot; empty without one. */
export function nextSlotDay(start: string | Date | false, card: CardHcd): string {
  if (!start) return '';
  const day = stringifyDate(firstFreeTime(start, card));
  const now = getNowDateUTC();
  if (day === stringifyDate(now)) return "Aujourd'hui";
  return day === stringifyDate(addLocalDays(now, 1)) ? 'Demain' : day;
}
