// Only the gallery uses this file.
import { View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TitleIcon } from '@/components/molecules/TitleIcon';
import type { Appointments } from '@/models/Appointments';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import type { PaymentInformation } from '@/models/records';
import { t, type TextKey } from '@/services/translation';
import { colors } from '@/theme/colors';
import { StylesPatAppointmentsItems } from './StylesPatAppointmentsItems';

/**
 * DIRECT_TELECONSULTATION is compared with the appointment's type, the other two with payStatus.
 */
const { DIRECT_TELECONSULTATION, PAYED, TO_CAPTURE } = DataModelConstants;

/**
 * One label with its sum in bold. A missing amount is written as 0, and the number isn't rounded
 * or padded: 25.5 reads '25.5 €'.
 */
const Amount = ({ label, amount }: { label: TextKey; amount?: number }) => (
  <Text>
    {t(label)}
    <Text bold>{`${amount ?? 0} €`}</Text>
  </Text>
);

interface AppointmentItemTLCOverProps {
  /**
   * Null and undefined are treated alike: nothing is drawn, not even the heading for a direct
   * teleconsultation.
   */
  paymentInformation?: PaymentInformation | null;
  appointment: Pick<Appointments, 'type'>;
}

/** What a teleconsultation that took place costs. */
export function AppointmentItemTLCOver({ paymentInformation, appointment }: AppointmentItemTLCOverProps) {
  if (!paymentInformation) return null;
  // The default amount is shown whatever the status. PAYED adds a second sum, paymentAmount, and
  // TO_CAPTURE adds a sentence without a sum. With another status the default amount stands alone,
  // so a new status needs its own line here to be told apart.
  const { maxTeleconsultationPrice, payStatus, paymentAmount } = paymentInformation;
  return (
    <>
      {appointment.type === DIRECT_TELECONSULTATION ? (
        <View style={StylesPatAppointmentsItems.containerBlock}>
          <TitleIcon
            title={t('tlcOver')}
            iconType="FontAwesome"
            iconName="video-camera"
            iconColor={colors.primary}
          />
        </View>
      ) : null}
      <View style={StylesPatAppointmentsItems.containerBlock}>
        <TitleIcon
          title={t('tlcPayment')}
          iconType="FontAwesome"
          iconName="credit-card"
          iconColor={colors.primary}
        />
        <Amount label="pratPaymentDefaultAmount" amount={maxTeleconsultationPrice} />
        {payStatus === PAYED ? <Amount label="pratPayment" amount={paymentAmount} /> : null}
        {payStatus === TO_CAPTURE ? <Text>{t('pratPaymentLater')}</Text> : null}
      </View>
    </>
  );
}
