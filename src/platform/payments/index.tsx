import {
  CardField as StripeCardField,
  confirmPayment,
  confirmSetupIntent,
  createPaymentMethod,
  handleURLCallback,
  retrievePaymentIntent,
  StripeProvider,
  type StripeError,
} from '@stripe/stripe-react-native';
import { useEffect } from 'react';
import { Linking, processColor } from 'react-native';
import {
  PaymentFailure,
  type CardFieldLook,
  type CardFieldProps,
  type PaymentProviderProps,
  type Payments,
} from './types';

/**
 * On iOS, a bank that confirms a card on its own page sends the patient back to an address of the app, and the library
 * closes that page once it hears of it. On Android, the library has an address of its own.
 */
export function PaymentProvider({ publishableKey, children }: PaymentProviderProps) {
  useEffect(() => {
    const subscription = Linking.addEventListener('url', ({ url }) => void handleURLCallback(url));
    return () => subscription.remove();
  }, []);
  return (
    <StripeProvider publishableKey={publishableKey} urlScheme="kelvo">
      {children}
    </StripeProvider>
  );
}

/** The library knows hexadecimal colours only: on iOS, a colour's name gives black. */
const withHexColors = (look: CardFieldLook): CardFieldLook =>
  Object.fromEntries(
    Object.entries(look).map(([name, value]) => {
      const color = name.endsWith('Color') ? processColor(value) : undefined;
      return [name, typeof color === 'number' ? `#${(color >>> 0).toString(16).padStart(8, '0')}` : value];
    }),
  );

export function CardField({
  onChange,
  autoFocus,
  postalCodeEnabled = false,
  cardStyle = {},
  ...props
}: CardFieldProps) {
  return (
    <StripeCardField
      {...props}
      cardStyle={withHexColors(cardStyle)}
      autofocus={autoFocus}
      postalCodeEnabled={postalCodeEnabled}
      onCardChange={(card) =>
        onChange(
          card && {
            number: String(card.validNumber) === 'Valid',
            expiry: String(card.validExpiryDate) === 'Valid',
            cvc: String(card.validCVC) === 'Valid',
            complete: card.complete,
          },
        )
      }
    />
  );
}

type Answer<Value> = Value & { error?: StripeError<string> };

async function withFailure<Value extends object>(
  answer: Promise<Answer<Value>>,
): Promise<Omit<Value, 'error'> & { error?: PaymentFailure }> {
  const { error, ...value } = await answer;
  if (!error) return value;
  const { code, message, localizedMessage, stripeErrorCode } = error;
  return { ...value, error: new PaymentFailure(code, localizedMessage ?? message, stripeErrorCode) };
}

export const payments: Payments = {
  createPaymentMethod: (method) => withFailure(createPaymentMethod(method)),
  confirmSetupIntent: (clientSecret, method) => withFailure(confirmSetupIntent(clientSecret, method)),
  confirmPayment: (clientSecret, method) => withFailure(confirmPayment(clientSecret, method)),
  retrievePaymentIntent: (clientSecret) => withFailure(retrievePaymentIntent(clientSecret)),
};
