import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { CrudAction } from '@core/types';
import { setCurrentUser } from '@/models/session';
import { account, refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { payments } from '@/platform/payments';
import { useCreateCreditCard, type CreditCardValues } from './useCreateCreditCard';

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(payments, 'createPaymentMethod').mockResolvedValue({ paymentMethod: { id: 'pm_1' } });
  vi.spyOn(payments, 'confirmSetupIntent').mockResolvedValue({ setupIntent: { id: 'seti_1' } });
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const registered = { stripePaymentMethodId: 'pm_1', stripeSetupIntentClientSecret: 'secret' };

/** Two card forms are open, as when a booking runs beside the account; the patient uses the second one. */
async function add(values: CreditCardValues, saveOption: boolean, answers: Record<string, unknown> = {}) {
  const bodies: Record<string, unknown> = {};
  const store = startStore((request, action: CrudAction) => {
    const name = request.split('/').at(-1) ?? '';
    bodies[name] = action.payload?.data;
    const usual = { 'payment-methods': registered, 'setup-intents': { id: 'card' }, me: account };
    const answer = answers[name] ?? usual[name as keyof typeof usual];
    if (answer instanceof Error) throw answer;
    return { ...action.payload?.data, ...(answer as object) };
  });
  setCurrentUser(account);
  const { result } = renderHook(
    () => [useCreateCreditCard(false), useCreateCreditCard(saveOption)] as const,
    {
      wrapper: WithStore,
    },
  );
  const setBusy = vi.fn();
  const close = vi.fn();
  void result.current[1][1](values, setBusy, close);
  await vi.advanceTimersByTimeAsync(1500);
  return { ...store, bodies, setBusy, close, overlay: store.getState().overlay };
}

it.each([
  ['the first card', {}, false, false, true],
  ['a further card, left as the default', { saveCard: true }, false, true, true],
  ['a card for one payment', {}, true, false, false],
  ['a card to keep from a payment', { allowSaveCard: true }, true, false, true],
])('records %s once, as the patient chose', async (_, values, saveOption, isDefault, allowSaveCard) => {
  const { bodies, overlay, requests, close } = await add(values, saveOption);
  expect(bodies['payment-methods']).toEqual({ stripePaymentMethodId: 'pm_1', isDefault });
  expect(bodies['setup-intents']).toEqual({ isDefault, allowSaveCard, stripeSetupIntentId: 'seti_1' });
  expect(requests.filter((request) => request.includes('setup-intents'))).toHaveLength(1);
  expect(overlay.toast).toMatchObject({ message: 'Carte ajoutée avec succès' });
  expect(close).toHaveBeenCalledOnce();
});

it.each([
  [
    'a refusal of the platform',
    { 'payment-methods': Object.assign(refusal(402), { subCodes: ['card_declined'] }) },
    's_510',
  ],
  ['a refusal without a reason', { 'payment-methods': refusal(402) }, '11'],
  ['an answer without the secret', { 'payment-methods': { stripePaymentMethodId: 'pm_1' } }, '12'],
  ['a card that the platform does not record', { 'setup-intents': refusal(409) }, '11'],
])('reports %s instead of a success', async (_, answers, code) => {
  const { overlay } = await add({}, false, answers);
  expect(overlay.toast).toBe(false);
  expect(overlay.modal).toMatchObject({ mainTxt: expect.stringContaining(`(code : ${code})`) });
});

it.each(['payment-methods', 'setup-intents'])(
  'leaves the typed card open when no answer comes to %s',
  async (request) => {
    const { close, overlay, setBusy } = await add({}, false, { [request]: new TypeError('Failed to fetch') });
    expect(close).not.toHaveBeenCalled();
    expect(setBusy).toHaveBeenLastCalledWith(false);
    expect(overlay.modal).toMatchObject({ mainTxt: expect.stringContaining("Vous n'êtes pas connecté") });
  },
);

it('reports a confirmation that the bank refused', async () => {
  const error = {
    name: 'PaymentFailure',
    code: 'Failed',
    message: 'Refused',
    userInfo: { 'com.stripe.lib:StripeErrorCodeKey': 'setup_intent_authentication_failure' },
  };
  vi.mocked(payments.confirmSetupIntent).mockResolvedValue({ error });
  const { overlay, getState, requests } = await add({}, false);
  expect(overlay.toast).toBe(false);
  expect(overlay.modal).toMatchObject({ mainTxt: expect.stringContaining('(code : s_527)') });
  expect(requests.some((request) => request.includes('setup-intents'))).toBe(false);
  expect(getState().paymentMethods.items).toEqual([]);
});
