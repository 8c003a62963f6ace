/*
 * Collects a new card's details and hands them to the caller's handler, together with the setter
 * of the busy flag. useForms holds the values and their validity; this component adds the busy
 * flag, and uses both to decide when the submit button works. Which saving field appears depends
 * on saveOption and on the cards the account already has.
 */
import { useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { equalContent } from '@/forms/equalContent';
import { FormFieldInput } from '@/forms/FormFieldInput';
import { inputAllowSaveCard, inputCard, inputCardName, inputSaveCard } from '@/forms/presets';
import { useForms } from '@/forms/useForms';
import { useAppDispatch } from '@/hooks/store';
import { t } from '@/services/translation';
import { hideOverlay } from '@/store/slices/overlay';
import { colors } from '@/theme/colors';
import { normalize, sizes, TOUCH_TARGET } from '@/theme/metrics';
import { PRIVACY_URL } from '@/config/pages';
import { Paragraph } from '@/components/atoms/Paragraph';
import { submitField } from '@/forms/submitField';
import type { CreateCard, CreditCardValues } from './useCreateCreditCard';

export interface FormPatAddCreditCardProps {
  /**
   * Receives the values and the busy setter. The form never changes the flag itself, so the
   * handler must set it and also clear it after a failure, or both buttons stay disabled.
   */
  handleSubmit: CreateCard;
  initialValues?: CreditCardValues;
  /** Lets the patient choose whether the account keeps the card. */
  saveOption?: boolean;
  /** The account's saved cards. */
  cards?: readonly unknown[];
}

/**
 * Defined outside the component, so useForms gets the same array on each render.
 */
const fields = [inputCardName, inputCard, inputSaveCard];

export function FormPatAddCreditCard({
  handleSubmit,
  initialValues,
  saveOption = false,
  cards = [],
}: FormPatAddCreditCardProps) {
  const dispatch = useAppDispatch();
  const [isBusy, setBusy] = useState(false);
  const form = useForms(fields, {
    initialValues,
    // `void` drops the handler's result: the form does not wait for it and learns of progress
    // through the busy flag alone.
    handleSubmit: (values: CreditCardValues) => void handleSubmit(values, setBusy),
  });
  // Compares by content, so a value typed and then put back counts as unchanged and disables the
  // submit button again.
  const isUnchanged = equalContent(form.values, form.initialValues);

  // At most one saving field is drawn. With saveOption it is inputAllowSaveCard; without it,
  // inputSaveCard, and only if the account has a card. A first card without saveOption gets
  // neither.
  return (
    <>
      <FormFieldInput {...inputCardName} form={form} />
      <FormFieldInput {...inputCard} form={form} />
      {saveOption ? <FormFieldInput {...inputAllowSaveCard} form={form} notUnderline /> : null}
      {!saveOption && cards.length > 0 ? (
        <FormFieldInput {...inputSaveCard} form={form} notUnderline />
      ) : null}
      <View style={styles.security}>
        <Icon name="lock-closed" size={18} color={colors.primaryIntermediate} />
        <View style={styles.securityTexts}>
          <Text style={styles.securityText}>
            Vos données de carte bancaire seront conservées en toute sécurité pour vos prochaines
            consultations.
          </Text>
          <Text style={styles.securityText} onPress={() => void Linking.openURL(PRIVACY_URL)}>
            {t('PAYMENT_SECURITY_INFORMATION')}
          </Text>
        </View>
      </View>
      <View style={styles.buttons}>
        <TouchableOpacity
          disabled={isBusy}
          style={styles.cancel}
          onPress={() => dispatch(hideOverlay('bottomSheetV2'))}
        >
          <Paragraph>{t('cancel')}</Paragraph>
        </TouchableOpacity>
        <FormFieldInput
          {...submitField}
          form={form}
          placeholder="Ajouter la carte"
          disabled={isUnchanged || !form.isValid || isBusy}
          loading={isBusy}
        />
      </View>
    </>
  );
}

/**
 * The buttons wrap onto a second line when the sheet is too narrow for both. The cancel button's
 * minimum sizes keep it easy to tap however short its text.
 */
const styles = StyleSheet.create({
  security: {
    flexDirection: 'row',
    marginTop: 8,
    padding: 12,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.mainGreyBackground,
  },
  securityTexts: { flex: 1, marginLeft: 8, gap: 8 },
  securityText: { fontSize: normalize(10), lineHeight: normalize(15), color: colors.txtBlack },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
  },
  cancel: {
    minHeight: TOUCH_TARGET,
    minWidth: 88,
    marginTop: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
