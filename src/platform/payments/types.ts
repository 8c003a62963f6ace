import type { ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** The last change of the card field. What was typed stays in the field. */
export interface CardValidity {
  number: boolean;
  expiry: boolean;
  cvc: boolean;
  complete: boolean;
}

/** The look of the texts in the card field. */
export interface CardFieldLook {
  backgroundColor?: string;
  textColor?: string;
  textErrorColor?: string;
  placeholderColor?: string;
  fontSize?: number;
  fontFamily?: string;
}

export interface CardFieldProps {
  /** Called with null when the provider tells nothing of the card. */
  onChange: (card: CardValidity | null) => void;
  autoFocus?: boolean;
  postalCodeEnabled?: boolean;
  placeholders?: { number?: string; expiration?: string; cvc?: string };
  style?: StyleProp<ViewStyle>;
  cardStyle?: CardFieldLook;
  accessibilityLabel?: string;
  testID?: string;
}

export interface PaymentProviderProps {
  publishableKey: string;
  children: ReactElement | ReactElement[];
}

/** A refusal of the payment provider, with the provider's own code where the error catalogue looks for it. */
export class PaymentFailure extends Error {
  readonly userInfo: { 'com.stripe.lib:StripeErrorCodeKey'?: string };

  constructor(
    readonly code: string,
    message: string,
    stripeErrorCode?: string,
  ) {
    super(message);
    this.userInfo = { 'com.stripe.lib:StripeErrorCodeKey': stripeErrorCode };
  }
}

/** Refusals are results: a promise fails only when the provider could not be asked. */
type Result<Name extends string, Value = { id: string }> = { [Key in Name]?: Value } & {
  error?: PaymentFailure;
};

export interface Payments {
  /** Makes a payment method of the card that is typed in the card field. */
  createPaymentMethod(method: { paymentMethodType: 'Card' }): Promise<Result<'paymentMethod'>>;
  /** Confirms the card that is typed in the card field for later payments. */
  confirmSetupIntent(
    clientSecret: string,
    method: { paymentMethodType: 'Card' },
  ): Promise<Result<'setupIntent'>>;
  confirmPayment(
    clientSecret: string,
    method: { paymentMethodType: 'Card'; paymentMethodData: { paymentMethodId: string } },
  ): Promise<Result<'paymentIntent'>>;
  retrievePaymentIntent(
    clientSecret: string,
  ): Promise<Result<'paymentIntent', { id: string; status?: string }>>;
}
