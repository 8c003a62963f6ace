/*
 * Draws a card field of three inputs and answers the payment calls from what was typed there. The
 * field on the screen leaves a reader in a module variable, and `createPaymentMethod` calls it to
 * get an id. A confirmation judges that id: it is refused, put to the user as a bank's question,
 * or accepted at once. `confirmSetupIntent` uses the id created last, so `createPaymentMethod` has
 * to come before it, whereas `confirmPayment` is given its id. A refusal is returned as `error`,
 * not thrown.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';
import { messageConfirm } from '@/services/messages';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';
import {
  checkCard,
  formatCvc,
  formatExpiry,
  formatNumber,
  isRefused,
  needsConfirmation,
  paymentMethodId,
  type TypedCard,
} from './testCards';
import { PaymentFailure, type CardFieldProps, type PaymentProviderProps, type Payments } from './types';

/** Stands in for the payment provider before the sandbox: only test cards work here. */
export const PaymentProvider = ({ children }: PaymentProviderProps) => children;

const emptyCard: TypedCard = { number: '', expiry: '', cvc: '' };

/** Makes a payment method of the card in the field on the screen. The card itself stays in the field. */
let readCardField: (() => string | null) | null = null;
/**
 * Written by `createPaymentMethod` and read by `confirmSetupIntent`.
 */
let lastMethodId = '';

export function CardField({
  onChange,
  autoFocus,
  placeholders,
  style,
  cardStyle,
  accessibilityLabel,
  testID,
}: CardFieldProps) {
  const [card, setCard] = useState(emptyCard);
  const validity = checkCard(card);

  useEffect(() => {
    // Gives null for an incomplete card, which `createPaymentMethod` answers with
    // `incorrect_number`.
    const read = () => (checkCard(card).complete ? paymentMethodId(card) : null);
    readCardField = read;
    return () => {
      // Another field may have put its own reader there in the meantime; clearing without this
      // check would cut that one off.
      if (readCardField === read) readCardField = null;
    };
  }, [card]);

  // Builds the props that the three inputs share. The error colour waits for the full `length`: an
  // expiry of 3 characters keeps the normal colour, while one of 5 that fails the check turns red.
  const part = (
    name: keyof TypedCard,
    label: string,
    length: number,
    format: (text: string) => string,
  ): TextInputProps => ({
    value: card[name],
    onChangeText: (text) => {
      // `card` still holds the former text until the next drawing, so the parent is told about
      // this copy, not about the state.
      const changed = { ...card, [name]: format(text) };
      setCard(changed);
      onChange(checkCard(changed));
    },
    maxLength: length,
    placeholder: label,
    accessibilityLabel: label,
    placeholderTextColor: cardStyle?.placeholderColor ?? colors.txtGrey,
    inputMode: 'numeric',
    // The browser shall not offer the cards that it remembers.
    autoComplete: 'off',
    style: [
      styles.part,
      {
        color:
          card[name].length === length && !validity[name]
            ? (cardStyle?.textErrorColor ?? colors.red)
            : (cardStyle?.textColor ?? colors.txtBlack),
        fontSize: cardStyle?.fontSize ?? sizes.smallFont,
        fontFamily: cardStyle?.fontFamily ?? fonts.regular,
      },
    ],
  });

  const { number = t('cardNumber'), expiration = t('expiry'), cvc = t('cvc') } = placeholders ?? {};
  return (
    <View
      role="group"
      accessibilityLabel={accessibilityLabel ?? t('card')}
      testID={testID}
      style={[styles.field, style]}
    >
      <View style={styles.number}>
        <TextInput {...part('number', number, 19, formatNumber)} autoFocus={autoFocus} />
      </View>
      <View style={styles.expiry}>
        <TextInput {...part('expiry', expiration, 5, formatExpiry)} />
      </View>
      <View style={styles.cvc}>
        <TextInput {...part('cvc', cvc, 3, formatCvc)} />
      </View>
    </View>
  );
}

const refusal = (stripeErrorCode: string) => ({
  error: new PaymentFailure('Failed', stripeErrorCode, stripeErrorCode),
});

/**
 * Settles only when one of the two buttons calls back: true for allowing, false for refusing. The
 * confirmation waits until then.
 */
const askBank = () =>
  new Promise<boolean>((resolve) => {
    messageConfirm(
      'Votre banque demande une confirmation',
      () => resolve(true),
      () => resolve(false),
      { noTraduction: true, title: 'Paiement sécurisé', validateTxt: 'Autoriser', closeTxt: 'Refuser' },
    );
  });

async function confirm(methodId: string, refusedCode: string): Promise<{ error?: PaymentFailure }> {
  // Comes before the bank's question, so that nobody is asked to allow a card that is refused
  // anyway.
  if (isRefused(methodId)) return refusal('card_declined');
  // `refusedCode` comes from the caller, because a set-up and a payment name a failed
  // authentication differently.
  if (needsConfirmation(methodId) && !(await askBank())) return refusal(refusedCode);
  return {};
}

/**
 * Cuts the secret off: `pi_12_secret_ab` gives `pi_12`, and a text without `_secret_` stays whole.
 */
const intentOf = (clientSecret: string) => ({ id: clientSecret.replace(/_secret_.*/, '') });

export const payments: Payments = {
  async createPaymentMethod() {
    const id = readCardField?.();
    // Covers both the absence of a field on the screen and a card that isn't complete.
    if (!id) return refusal('incorrect_number');
    lastMethodId = id;
    return { paymentMethod: { id } };
  },
  async confirmSetupIntent(clientSecret) {
    const { error } = await confirm(lastMethodId, 'setup_intent_authentication_failure');
    return error ? { error } : { setupIntent: intentOf(clientSecret) };
  },
  async confirmPayment(clientSecret, { paymentMethodData }) {
    // Uses the id in the payment's own data, so a method created earlier can be charged without a
    // card field.
    const { error } = await confirm(
      paymentMethodData.paymentMethodId,
      'payment_intent_authentication_failure',
    );
    return error ? { error } : { paymentIntent: intentOf(clientSecret) };
  },
  retrievePaymentIntent: async (clientSecret) => ({ paymentIntent: intentOf(clientSecret) }),
};

const styles = StyleSheet.create({
  // In a narrow field the code goes below, rather than cutting the number.
  field: { flexDirection: 'row', flexWrap: 'wrap', columnGap: sizes.smallMargin, minHeight: TOUCH_TARGET },
  // The cursor shows the part; the field around it draws the focus.
  part: { minHeight: TOUCH_TARGET, width: '100%', outlineStyle: 'solid', outlineWidth: 0 },
  number: { flexGrow: 1, flexBasis: 165 },
  expiry: { flexGrow: 1, flexBasis: 76 },
  cvc: { flexGrow: 1, flexBasis: 36 },
});
