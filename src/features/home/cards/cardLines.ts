import { appointmentDisplay, isExpected } from '@/components/appointments/display';
import type { Appointments } from '@/models/Appointments';
import type { Document } from '@/models/Document';
import { reminderTime, serverNow } from '@/services/dates';
import { t } from '@/services/translation';

/** The platform's longest page: with more documents than that, only its total knows them all. */
const PAGE = 200;

/** What is next, or under way. */
const nextAppointment = (
  appointments: readonly Appointments[],
  now = serverNow(),
): Appointments | undefined =>
  appointments
    .filter((appointment) => isExpected(appointment, now))
    .toSorted((one, other) => one.startDate.getTime() - other.startDate.getTime())[0];

/** "Le prochain dans 2 jours"; empty without one. */
export function nextAppointmentLine(appointments: readonly Appointments[], now = serverNow()): string {
  const next = nextAppointment(appointments, now);
  if (!next) return '';
  const time = reminderTime(appointmentDisplay(next, now).appointmentTimeReminder) ?? '';
  return time === 'Maintenant' ? `Vous avez rendez-vous ${time.toLowerCase()}` : `Le prochain dans ${time}`;
}

/** "2 nouveaux documents" from practitioners; else how many there are; empty without any. */
export function documentsLine(documents: readonly Document[], total = 0): string {
  const unread = documents.filter((document) => document.isSeen === false && document.isSentByPro()).length;
  if (unread > 0) return t('X_NEW_DOCUMENTS', { count: unread });
  const count = total >= PAGE ? total - (PAGE - documents.length) : documents.length;
  return count > 0 ? t('X_TOTAL_DOCUMENTS', { count }) : '';
}
