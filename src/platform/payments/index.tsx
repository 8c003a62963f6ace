import {
  CardField as StripeCardField,
  confirmPayment,
  confirmSetupIntent,
  createPaymentMethod,
  retrievePaymentIntent,
  StripeProvider,
  type StripeError,
} from '@stripe/stripe-react-native';
import { PaymentFailure, type CardFieldProps, type PaymentProviderProps, type Payments } from './types';

export function PaymentProvider({ publishableKey, children }: PaymentProviderProps) {
  return <StripeProvider publishableKey={publishableKey}>{children}</StripeProvider>;
}

export function CardField({ onChange, autoFocus, postalCodeEnabled = false, ...props }: CardFieldProps) {
  return (
    <StripeCardField
      {...props}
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
