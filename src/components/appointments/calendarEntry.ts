import type { CardHcd } from '@/models/CardHcd';
import type { CalendarEntry } from '@/platform/calendar/types';
import { append } from '@/services/strings';
import { t } from '@/services/translation';

export interface CalendarSource {
  /** The appointment's id. */
  id?: string;
  isTlc?: boolean;
  consultationReasonName?: string | false;
  cardHcd?: CardHcd | false;
  startDate: Date;
  endDate: Date;
}

/** What the patient's own calendar keeps of an appointment. */
export function calendarEntryOf({
  id,
  isTlc,
  consultationReasonName,
  cardHcd,
  startDate,
  endDate,
}: CalendarSource): CalendarEntry {
  const name = (cardHcd && cardHcd.professional.getName()) || '';
  const { number, streetType, street, zipCode, city } = (cardHcd && cardHcd.publicInformation.address) || {};
  const address = [number, append(streetType, street), zipCode, city];
  return {
    // Added again after a move, it takes the place of its earlier entry.
    uid: `appointment-${id}@kelvo`,
    title: `${name} - ${consultationReasonName || ''}`,
    notes: '',
    startDate: startDate.toISOString(),
    endDate: endDate.toISOString(),
    location: isTlc ? t('tlc') : address.map((part) => (part ? `${part} ` : '')).join(' '),
  };
}
