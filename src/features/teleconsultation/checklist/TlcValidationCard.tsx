import { StyleSheet } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { CardForm } from '@/components/payments/CardForm';
import { useCardChoice } from '@/components/payments/useCardChoice';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppDispatch } from '@/hooks/store';
import { t } from '@/services/translation';
import { showOverlay } from '@/store/slices/overlay';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import type { AnyRecord } from '@core/types';
import type { StepProps } from './StepProps';
import { TeleconsultationInformations } from './TeleconsultationInformations';

/** The card that the bank is asked about when the teleconsultation starts. */
export function TlcValidationCard({ initialValue, validate, unvalidate, styleSelect }: StepProps) {
  const dispatch = useAppDispatch();
  const { card, pick } = useCardChoice(typeof initialValue === 'object' ? initialValue : undefined);

  const choose = (choice: AnyRecord) => {
    if (choice.id) {
      pick(choice);
      validate(choice);
    } else unvalidate(false);
  };
  const explain = () =>
    dispatch(showOverlay('bottomSheet', { content: <TeleconsultationInformations />, scrollable: true }));
  return (
    <>
      <CardForm
        asSelect
        noContainer
        withoutTitle
        saveOption
        displayNotSavedCard
        initialValue={card}
        style={{ select: styleSelect.select }}
        onSubmit={choose}
        renderTlcPaymentInfos={() => (
          <Text center style={styles.help}>
            {t('help_label')}
            <Text underline onPress={explain} style={styles.link}>
              {t('MORE_INFO')}
            </Text>
          </Text>
        )}
      />
      {card ? (
        <Button2
          testID="TlcValidationCard/Continue"
          text="Continuer avec cette carte"
          onPress={() => validate(card)}
          style={styleSelect.okButton}
          styleText={styleSelect.okButtonText}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  help: { fontSize: sizes.smallFont, color: colors.txtDarkGrey },
  link: { fontSize: sizes.smallFont, color: colors.secondary },
});
