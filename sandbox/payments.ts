import type { AnyRecord } from '../core/types';
import { filled, flag, id, nullable, record } from './checks';
import { namedPractice } from './practices';
import { refuse } from './refusal';
import { found, type Call, type Routes } from './route';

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
    answer({ state, body }) {
      namedPractice(state, body);
      const intent = `pi_${state.nextId()}`;
      state.paymentIntents.set(intent, readMethod(body.stripePaymentMethodId));
      return {
        clientSecret: `${intent}_secret_sandbox`,
        isAlreadyConfirmed: false,
        creationDate: new Date().toISOString(),
      };
    },
  },
};
