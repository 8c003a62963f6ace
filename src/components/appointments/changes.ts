import type { Appointments } from '@/models/Appointments';
import { serverNow } from '@/services/dates';
import { t } from '@/services/translation';

const NOTICE = 4 * 3600_000;

/** From four hours before the start on, practitioners find nobody else for the time: patients can change nothing. */
export const isTooLateToChange = (
  { startDate }: Pick<Appointments, 'startDate'>,
  now = serverNow(),
): boolean => now + NOTICE > startDate.getTime();

/** Who called an appointment off, for a patient who still counted on it. */
export const cancelledText = ({ cancelReason }: Pick<Appointments, 'cancelReason'>): string =>
  t('APPOINTMENT_CANCELLED_BY', {
    name: cancelReason === 'BY_PRACTITIONER' ? t('praticians') : 'patient',
  });
