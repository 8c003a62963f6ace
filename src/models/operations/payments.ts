import { AppConstants } from '@/models/constants/appConstants';
import { userGetConnected, wasDoneAfterAll } from '@/models/session';
import { formatCard, type PaymentCard } from '@/models/User';
import { payments } from '@/platform/payments';
import { getPaymentApiErrorObject } from '@/services/errorCatalog';
import { ReduxStore } from '@/services/handles';
import { onError } from '@/services/messages';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import { serialActions } from '@core/serial/serialActions';
import type { AnyRecord, CrudAction, RequestFailure } from '@core/types';
import { practitionerActions } from './practitionerSide';

const { paymentsSetupIntentsActions } = patActions;
const { TLC_PAYMENT_STATUS } = AppConstants;

/** With a code, as the provider's own refusals: a failure without any is taken for a lost network. */
export const providerFailure = (message: string) => Object.assign(new Error(message), { code: 'NO_ANSWER' });

/** Takes the payment of an appointment: a request of the practitioner. */
export function createPaymentAction(
  payload: { appointmentId: string; amountToCapture: number },
  _options?: unknown,
  onFailed?: (failure: RequestFailure) => void,
): CrudAction {
  return practitionerActions.payments.create(payload, {
    onError(failure) {
      onFailed?.(failure);
      onError(failure, getPaymentApiErrorObject(failure, 'CANT_CHARGE'));
    },
  });
}

/**
 * Confirms a new card with the payment provider, then saves it on the platform. The promise is that of the first
 * half, and fails when the provider refuses the card; `onCard` gets the saved card, or false and why there is none.
 */
export async function stripeHandleConfirmSetupIntent(
  clientSecret: string,
  _paymentMethodId: unknown,
  isDefault: boolean,
  allowSaveCard: boolean,
  onCard?: (card: AnyRecord | false, failure?: AnyRecord | null) => void,
) {
  const result = await payments.confirmSetupIntent(clientSecret, { paymentMethodType: 'Card' });
  const { setupIntent } = result;
  if (!setupIntent) throw result.error ?? providerFailure('The payment provider gave no setup intent');

  const knownIds =
    ReduxStore.current
      ?.getState()
      .users.item?.getCards()
      .map(({ id }) => id) ?? [];
  /** The answer to a saved card may have been lost. */
  const findNewCard = async (): Promise<PaymentCard | undefined> => {
    let added: PaymentCard | undefined;
    await wasDoneAfterAll((account) => {
      added = account.getCards().find(({ id }) => !knownIds.includes(id));
      return !!added;
    });
    return added;
  };

  const saveCard = serialActions.serial(
    [
      () => paymentsSetupIntentsActions.setItems([]),
      () =>
        paymentsSetupIntentsActions.create({
          isDefault,
          allowSaveCard,
          stripeSetupIntentId: setupIntent.id,
        }),
      async (state) => {
        const { items, error } = state.paymentSetupIntents;
        const card = items[0] ?? (await findNewCard());
        if (card) onCard?.(formatCard(card));
        else onCard?.(false, error);
      },
      () => {
        userGetConnected();
      },
    ],
    false,
  );
  ReduxStore.current?.dispatch(saveCard);
  return result;
}

export const stripeConfirmPaymentIntent = (clientSecret: string, paymentMethodId: string) =>
  payments.confirmPayment(clientSecret, {
    paymentMethodType: 'Card',
    paymentMethodData: { paymentMethodId },
  });

/** For an intent that the platform has already confirmed. */
export const stripeAuthenticatePaymentIntent = (clientSecret: string) =>
  payments.retrievePaymentIntent(clientSecret);

export const stripeCreatePaymentMethod = () => payments.createPaymentMethod({ paymentMethodType: 'Card' });

/** Tells the patient how a teleconsultation is billed. */
export function paymentStatusMapping(status?: string, paymentAmount?: number): string {
  const { WITHOUT_PAYMENT, PAYED, WAITING_STRIPE } = TLC_PAYMENT_STATUS;
  if (status === WITHOUT_PAYMENT || (status === PAYED && paymentAmount === 0)) return t('TLC_FREE_BILL');
  if (status === PAYED || status === WAITING_STRIPE) return t('TLC_YOUR_BILL', { paymentAmount });
  return t('TLC_LATER_BILL');
}
