import { StyleSheet } from 'react-native';
import type { AnyRecord } from '@core/types';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { CardForm } from '@/components/payments/CardForm';
import { useCardChoice } from '@/components/payments/useCardChoice';
import { trackEvent } from '@/services/analytics';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { ButtonValidateAppointment } from '../creation/ButtonValidateAppointment';
import { StylePatientPicker } from '../patient/stylePatientPicker';
import type { TunnelPickerProps } from '../TunnelPickerProps';

/** A teleconsultation that is paid can be booked once there is a card to pay it with. */
export function CardPicker({ onValidate }: TunnelPickerProps) {
  const { card, isDefaultExpired, pick } = useCardChoice();
  const handleChoice = (choice: AnyRecord) => {
    trackEvent('SelectCard');
    pick(choice);
    onValidate(choice);
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={StylePatientPicker.page}>
      <Text pageTitle style={StylePatientPicker.title}>
        {t('cardChoice')}
      </Text>
      <CardForm
        asSelect
        saveOption
        displayNotSavedCard
        style={{ select: StylePatientPicker.select }}
        initialValue={card}
        onSubmit={handleChoice}
      />
      {isDefaultExpired && !card ? (
        <Text center style={styles.expired}>
          {t('CREDIT_CARD_EXPIRED_PLEASE_CHOOSE_ANOTHER_CARD')}
        </Text>
      ) : null}
      <ButtonValidateAppointment disabled={!card} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  expired: { fontSize: sizes.smallFont, color: colors.redInvalid },
});
