import { OPEN_PAYMENT } from '@/models/endSession';
import { secureStorage } from '@/platform/storage';
import { errorCatalog, getPaymentApiErrorObject } from '@/services/errorCatalog';
import { resourceActions } from '@/store/resourceActions';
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

/** A payment that was begun, until a session has taken it. */
export interface OpenPayment {
  clientSecret: string;
  creationDate: string;
  isAlreadyConfirmed: boolean;
  /** By this device's clock. */
  begun: number;
  methodId: string;
  practitionerId?: string;
  centerId?: string;
  maxTeleconsultationPrice: number;
}

export const beginPayment = (
  { clientSecret, creationDate, isAlreadyConfirmed }: AnyRecord,
  methodId: string,
  { practitionerId, centerId, maxTeleconsultationPrice }: Choices,
): OpenPayment => ({
  clientSecret,
  creationDate,
  isAlreadyConfirmed,
  begun: Date.now(),
  methodId,
  practitionerId,
  centerId,
  maxTeleconsultationPrice,
});

/** Later, the platform may have given the amount back. */
const MEMORY = 24 * 3_600_000;

/**
 * Notes a payment on the device, or forgets the last one. While the patient confirms it in the bank's app, the phone
 * may end this one.
 */
export async function keepOpenPayment(payment?: OpenPayment): Promise<void> {
  const change = payment
    ? secureStorage.setItem(OPEN_PAYMENT, JSON.stringify(payment))
    : secureStorage.removeItem(OPEN_PAYMENT);
  await change.catch(() => {});
}

/**
 * The payment that the last start has left open, if this one is for the same: the bank may have agreed without
 * anybody hearing of it, and reserves the amount of one payment only once.
 */
export async function findOpenPayment(methodId: string, choices: Choices): Promise<OpenPayment | undefined> {
  const text = await secureStorage.getItem(OPEN_PAYMENT).catch(() => null);
  const open = text ? (JSON.parse(text) as OpenPayment) : undefined;
  const { practitionerId, centerId, maxTeleconsultationPrice } = choices;
  const isSame =
    open !== undefined &&
    Date.now() - open.begun < MEMORY &&
    open.methodId === methodId &&
    open.practitionerId === practitionerId &&
    open.centerId === centerId &&
    open.maxTeleconsultationPrice === maxTeleconsultationPrice;
  if (!isSame) return undefined;
  // The practitioner may have refused the session that nobody heard of, and the platform released the amount.
  const known = await stripeAuthenticatePaymentIntent(open.clientSecret).catch(() => undefined);
  return known?.paymentIntent?.status === 'Canceled' ? undefined : open;
}

const RESERVED = ['RequiresCapture', 'Succeeded'];

/**
 * Gives the id of the confirmed payment. Fails with the payment provider's refusal, or with an error without a code
 * when nobody knows.
 */
export async function confirmPayment({
  clientSecret,
  isAlreadyConfirmed,
  methodId,
}: OpenPayment): Promise<string> {
  const { paymentIntent, error: refusal } = await (isAlreadyConfirmed
    ? stripeAuthenticatePaymentIntent(clientSecret)
    : stripeConfirmPaymentIntent(clientSecret, methodId));
  if (paymentIntent) return paymentIntent.id;
  // What an earlier try has confirmed can't be confirmed again; and the refusal may be no more than a lost answer.
  const { paymentIntent: known } = await stripeAuthenticatePaymentIntent(clientSecret);
  if (!known) throw new Error('The payment provider could not be reached');
  if (known.status && RESERVED.includes(known.status)) return known.id;
  throw refusal ?? providerFailure('The payment provider gave no payment intent');
}
