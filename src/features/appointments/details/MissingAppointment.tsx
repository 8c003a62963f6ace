import { Paragraph } from '@/components/atoms/Paragraph';
import { t } from '@/services/translation';

/** In place of an appointment that is deleted, or isn't of this account. */
export const MissingAppointment = () => (
  <Paragraph accessibilityRole="alert" style={{ paddingVertical: 40, paddingHorizontal: 16 }}>
    {t('APPOINTMENT_NOT_IN_ACCOUNT')}
  </Paragraph>
);
