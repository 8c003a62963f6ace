import { CHANGE_NOTICE_HOURS } from '@/config/changeNotice';
import type { Appointments } from '@/models/Appointments';
import { serverNow } from '@/services/dates';
import { t } from '@/services/translation';

/** Shortly before the start patients can change nothing: the practitioner would find nobody else for that time. */
export const isTooLateToChange = (
  { startDate }: Pick<Appointments, 'startDate'>,
  now = serverNow(),
): boolean => now + CHANGE_NOTICE_HOURS * 3600_000 > startDate.getTime();

/** Who called an appointment off, for a patient who still counted on it. */
export const cancelledText = ({ cancelReason }: Pick<Appointments, 'cancelReason'>): string =>
  t('APPOINTMENT_CANCELLED_BY', {
    name: cancelReason === 'BY_PRACTITIONER' ? t('praticians').toLowerCase() : 'patient',
  });
