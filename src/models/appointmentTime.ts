import type { Dayjs } from 'dayjs';
import { getEnv } from '@/config/getEnv';
import { toDate, toLocal, toTimeZone, type DateInput } from '@/services/dates/dayjs';
import type { AvailabilityDay, AvailabilitySlot } from './records';

/** A card, or what the store has kept of one. */
interface BookedCard {
  settings?: { timeZone?: string; firstTeleconsultationFreeTimeslot?: string };
}

/**
 * When an appointment begins, on the clocks that the patient goes by: the practice's for a visit, the phone's for a
 * video call. Whoever travels or lives overseas reads the same hour before, while and after booking.
 */
export const appointmentTime = (start: DateInput, card?: BookedCard, isVideo = false): Dayjs =>
  isVideo ? toLocal(start) : toTimeZone(start, card?.settings?.timeZone ?? getEnv('DEFAULT_TIMEZONE'));

/** The same for a card's first free slot, of which only the time is known. */
export function firstFreeTime(start: DateInput, card: BookedCard): Dayjs {
  const firstCall = toDate(card.settings?.firstTeleconsultationFreeTimeslot ?? NaN);
  return appointmentTime(start, card, toDate(start).getTime() === firstCall.getTime());
}

/** The platform counts days as the practice does. Overseas, the evening's video calls may be on the next one. */
export function daysOfPatient(days: readonly Partial<AvailabilityDay>[]): AvailabilityDay[] {
  const found = new Map<string, AvailabilitySlot[]>();
  for (const { id = '', availabilities } of days) {
    for (const slot of availabilities ?? []) {
      const day = slot.isTlc ? toLocal(slot.startDateTime).format('YYYY-MM-DD') : id;
      const slots = found.get(day);
      if (slots) slots.push(slot);
      else found.set(day, [slot]);
    }
  }
  return Array.from(found, ([id, availabilities]) => ({ id, availabilities }));
}
