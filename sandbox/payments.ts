import type { AnyRecord } from '../core/types';
import { filled, flag, id, nullable, record } from './checks';
import { cardOf, namedPractice } from './practices';
import { refuse } from './refusal';
import { found, type Call, type Routes } from './route';
import type { State } from './state';

/**
 * The payment provider's stand-in lives in the app's card form. The id of a payment method it makes tells
 * what this side must know of the card: "pm_sandbox_<last four digits>_<expiry as YYYYMM>", with anything
 * after it. Well-known test cards keep their meaning: …0002 is refused, …3155 asks for a confirmation in
 * the form, all others succeed. Any other id counts as a valid visa.
 */
const PAYMENT_METHOD = /^pm_sandbox_(\d{4})_(\d{4})(\d{2})/;

function readMethod(methodId: string) {
  if (!methodId.startsWith('pm_'))
    refuse(400, 'BAD_REQUEST', 'body.stripePaymentMethodId must begin with "pm_"');
  const [, digits = '4242', year = '2034', month = '12'] = PAYMENT_METHOD.exec(methodId) ?? [];
  if (digits === '0002')
    refuse(402, 'PAYMENT_ERROR', 'The card was refused', { subCodes: ['card_declined'] });
  const lastDay = new Date(Date.UTC(Number(year), Number(month), 0)).toISOString().slice(0, 10);
  return {
    id: methodId,
    brand: digits === '4444' ? 'mastercard' : 'visa',
    cardNumber: digits,
    expirationDate: lastDay,
  };
}

const cardsOf = ({ account }: Call): AnyRecord => account.record.userPatientInformation.userPatientStripe;

const setDefault = (stripe: AnyRecord, cardId: string) => {
  for (const card of stripe.cards) card.isDefault = card.id === cardId;
};

const CALLED_OFF = ['PATIENT_CANCELLED', 'PATIENT_EXPIRED', 'REFUSED', 'CANCELLED', 'EXPIRED'];
/** What the app names when nothing is due. */
const NO_PAYMENT = 'pi_demo';
const TWO_DAYS = 48 * 3_600_000;

const isUsed = ({ videoSessions }: State, payment: string) =>
  payment !== NO_PAYMENT &&
  videoSessions.some(
    ({ record }) =>
      record.paymentInformation.stripePaymentIntentId === payment &&
      !CALLED_OFF.includes(record.videoSessionStatus),
  );

/** What the patient's bank reserved for a consultation that never took place serves for another one, if it is enough. */
function findUnusedPayment({ state, account }: Call, amount: number): string | undefined {
  const isFitting = ([payment, { owner, amount: reserved, date }]: [string, AnyRecord]) =>
    owner === account.record.id &&
    amount <= reserved &&
    Date.now() - date < TWO_DAYS &&
    !isUsed(state, payment);
  return [...state.payments].find(isFitting)?.[0];
}

/** For a new video session. The provider would tell the platform that the bank has reserved the amount. */
export function takePayment({ state, account, body }: Call): void {
  const { stripePaymentIntentId: payment, maxTeleconsultationPrice: amount } = body.paymentInformation;
  if (isUsed(state, payment)) refuse(400, 'PAYMENT_ERROR', 'this payment belongs to another video session');
  if (state.paymentIntents.has(payment) && !state.payments.has(payment))
    state.payments.set(payment, { owner: account.record.id, amount, date: Date.now() });
}

export const paymentRoutes: Routes = {
  'POST pat/payment-methods': {
    needs: 'patient',
    body: record({ stripePaymentMethodId: filled, isDefault: flag }),
    answer({ state, body }) {
      const method = readMethod(body.stripePaymentMethodId);
      const intent = `seti_${state.nextId()}`;
      state.paymentIntents.set(intent, method);
      return { stripePaymentMethodId: method.id, stripeSetupIntentClientSecret: `${intent}_secret_sandbox` };
    },
  },
  'POST pat/setup-intents': {
    needs: 'patient',
    body: record({ isDefault: nullable(flag), allowSaveCard: nullable(flag), stripeSetupIntentId: filled }),
    answer(call) {
      const { isDefault, allowSaveCard, stripeSetupIntentId } = call.body;
      const method = found(call.state.paymentIntents.get(stripeSetupIntentId), 'this setup intent');
      const stripe = cardsOf(call);
      const card: AnyRecord = {
        ...method,
        isDefault: Boolean(isDefault) || stripe.cards.length === 0,
        allowSaveCard: Boolean(allowSaveCard),
      };
      if (allowSaveCard) {
        stripe.cards = [...stripe.cards.filter((other: AnyRecord) => other.id !== card.id), card];
        if (card.isDefault) setDefault(stripe, card.id);
      }
      return card;
    },
  },
  'DELETE pat/cards/:id': {
    needs: 'patient',
    answer(call) {
      const stripe = cardsOf(call);
      found(
        stripe.cards.find((card: AnyRecord) => card.id === call.params.id),
        'this card',
      );
      stripe.cards = stripe.cards.filter((card: AnyRecord) => card.id !== call.params.id);
    },
  },
  'PUT pat/default-cards/:id': {
    needs: 'patient',
    body: record({ id }),
    answer: (call) => setDefault(cardsOf(call), call.params.id ?? ''),
  },

  'POST pat/payment-intents': {
    needs: 'patient',
    body: record({ stripePaymentMethodId: filled, practitionerId: id, centerId: id, isSaved: flag }),
    answer(call) {
      const { state, body } = call;
      const { settings } = cardOf(state, namedPractice(state, body));
      const method = readMethod(body.stripePaymentMethodId);
      const unused = findUnusedPayment(call, settings.maxTeleconsultationPrice);
      const intent = unused ?? `pi_${state.nextId()}`;
      state.paymentIntents.set(intent, method);
      return {
        clientSecret: `${intent}_secret_sandbox`,
        isAlreadyConfirmed: unused !== undefined,
        creationDate: new Date().toISOString(),
      };
    },
  },
};
