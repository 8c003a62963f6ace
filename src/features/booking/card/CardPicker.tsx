import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { AnyRecord } from '@core/types';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { CardForm } from '@/components/payments/CardForm';
import { useAppSelector } from '@/hooks/store';
import { trackEvent } from '@/services/analytics';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { ButtonValidateAppointment } from '../creation/ButtonValidateAppointment';
import { StylePatientPicker } from '../patient/stylePatientPicker';
import type { TunnelPickerProps } from '../TunnelPickerProps';

/** A teleconsultation that is paid can be booked once there is a card to pay it with. */
export function CardPicker({ onValidate }: TunnelPickerProps) {
  const defaultCard = useAppSelector(({ users }) => users.item)?.getDefaultCard?.();
  const added = useAppSelector(({ paymentSetupIntents }) => paymentSetupIntents.items[0]);
  const [picked, setPicked] = useState<{ card: AnyRecord; before?: AnyRecord }>();

  const isExpired = defaultCard?.isExpired === true;
  const usable = defaultCard?.id && !isExpired ? defaultCard : false;
  // A card that is added after a choice takes its place.
  const card = picked && picked.before === added ? picked.card : (added ?? usable);

  const handleChoice = (choice: AnyRecord) => {
    trackEvent('SelectCard');
    setPicked({ card: choice, before: added });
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
      {isExpired && !card ? (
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
