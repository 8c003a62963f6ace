import type { CardHcd } from '@/models/CardHcd';
import type { CalendarEntry } from '@/platform/calendar/types';
import { append } from '@/services/strings';

export interface CalendarSource {
  consultationReasonName?: string | false;
  cardHcd?: CardHcd | false;
  startDate: Date;
  endDate: Date;
}

/** What the patient's own calendar keeps of an appointment. */
export function calendarEntryOf({
  consultationReasonName,
  cardHcd,
  startDate,
  endDate,
}: CalendarSource): CalendarEntry {
  const name = (cardHcd && cardHcd.professional.getName()) || '';
  const { number, streetType, street, zipCode, city } = (cardHcd && cardHcd.publicInformation.address) || {};
  return {
    title: `${name} - ${consultationReasonName || ''}`,
    notes: '',
    startDate: startDate.toISOString(),
    endDate: endDate.toISOString(),
    location: [number, append(streetType, street), zipCode, city]
      .map((part) => (part ? `${part} ` : ''))
      .join(' '),
  };
}
