import { errorCatalog, getPaymentApiErrorObject } from '@/services/errorCatalog';
import { ReduxStore } from '@/services/handles';
import { resourceActions } from '@/store/resourceActions';
import type { RootState } from '@/store/types';
import type { AnyRecord, CrudAction } from '@core/types';
import { providerFailure, stripeAuthenticatePaymentIntent, stripeConfirmPaymentIntent } from './payments';
import { chooseOtherCard, showStartFailure, type OnFailed } from './startFailure';

const { paymentsIntents } = resourceActions.pat;

/** What the patient has chosen in the checklist. */
export interface Choices {
  profileId?: string;
  practitionerId?: string;
  centerId?: string;
  appointmentId?: string;
  consultationReasonLabel?: string;
  maxTeleconsultationPrice: number;
}

export function createPaymentIntent(
  stripePaymentMethodId: string,
  { practitionerId, centerId }: Choices,
  onFailed?: OnFailed,
): CrudAction {
  const payload = { stripePaymentMethodId, practitionerId, centerId, isSaved: true };
  return {
    ...paymentsIntents.create(payload, false),
    onError(failure) {
      // The catalogue's own text speaks of adding a card.
      const [, code] = errorCatalog.PAYMENT.STRIPE_CREATE_PAYMENT_INTENT;
      const [reason, , contact] = getPaymentApiErrorObject(failure, 'CANT_CHARGE');
      showStartFailure(failure, [reason, code, contact], onFailed, chooseOtherCard);
    },
  };
}

/**
 * The payment that the last start has left open, if this one is for the same: the bank may have agreed without
 * anybody hearing of it, and reserves the amount of one payment only once.
 */
export function findOpenPayment(state: RootState, methodId: string, choices: Choices): AnyRecord | undefined {
  const { practitionerId, centerId, maxTeleconsultationPrice } = choices;
  const [open] = state.paymentsIntents.items as AnyRecord[];
  const isSame =
    open !== undefined &&
    open.methodId === methodId &&
    open.practitionerId === practitionerId &&
    open.centerId === centerId &&
    open.maxTeleconsultationPrice === maxTeleconsultationPrice;
  return isSame ? open : undefined;
}

export const keepOpenPayment = (payment?: AnyRecord) =>
  void ReduxStore.current?.dispatch(paymentsIntents.setItems(payment ? [payment] : []));

const RESERVED = ['RequiresCapture', 'Succeeded'];

/**
 * Gives the id of the confirmed payment. Fails with the payment provider's refusal, or with an error without a code
 * when nobody knows.
 */
export async function confirmPayment(intent: AnyRecord, paymentMethodId: string): Promise<string> {
  const { clientSecret, isAlreadyConfirmed } = intent;
  const { paymentIntent, error: refusal } = await (isAlreadyConfirmed
    ? stripeAuthenticatePaymentIntent(clientSecret)
    : stripeConfirmPaymentIntent(clientSecret, paymentMethodId));
  if (paymentIntent) return paymentIntent.id;
  // What an earlier try has confirmed can't be confirmed again; and the refusal may be no more than a lost answer.
  const { paymentIntent: known } = await stripeAuthenticatePaymentIntent(clientSecret);
  if (!known) throw new Error('The payment provider could not be reached');
  if (known.status && RESERVED.includes(known.status)) return known.id;
  throw refusal ?? providerFailure('The payment provider gave no payment intent');
}
