import { StyleSheet, View } from 'react-native';
import { CardField } from '@/platform/payments';
import type { CardFieldProps } from '@/platform/payments/types';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { formsV2 } from '@/theme/formStyles';
import type { InputProps } from '../types';

export interface InputCardProps extends InputProps, Pick<CardFieldProps, 'autoFocus' | 'postalCodeEnabled'> {}

/** The payment provider's card field. The form learns which parts of the card are complete, never the card. */
export function InputCard({
  form,
  id,
  ErrorComponent,
  testID,
  autoFocus,
  postalCodeEnabled = false,
  spokenFault,
}: InputCardProps) {
  return (
    <View style={styles.field}>
      <CardField
        testID={testID}
        accessibilityLabel={[t('card'), spokenFault?.accessibilityHint].filter(Boolean).join(' : ')}
        autoFocus={autoFocus}
        postalCodeEnabled={postalCodeEnabled}
        placeholders={{ number: t('cardNumber'), expiration: t('expiry'), cvc: t('cvc') }}
        style={[styles.card, ErrorComponent ? formsV2.inputError : null]}
        cardStyle={{
          textErrorColor: colors.red,
          placeholderColor: colors.txtGrey,
          textColor: colors.txtBlack,
          backgroundColor: colors.trueWhite,
          fontSize: formsV2.textLabel.fontSize,
        }}
        onChange={(card) =>
          form.setFieldValue(id, {
            cvc: card?.cvc === true,
            number: card?.number === true,
            expiry: card?.expiry === true,
          })
        }
      />
      {ErrorComponent}
    </View>
  );
}

const styles = StyleSheet.create({ field: { width: '100%' }, card: { minHeight: 49, paddingHorizontal: 7 } });
