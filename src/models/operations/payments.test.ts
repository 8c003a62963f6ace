import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import * as session from '@/models/session';
import { payments } from '@/platform/payments';
import { PaymentFailure } from '@/platform/payments/types';
import { store } from '@/store/store';
import { runSagaMiddleware } from '@/store/workers';
import type { AnyRecord, RequestFailure } from '@core/types';
import { createPaymentAction, paymentStatusMapping, stripeHandleConfirmSetupIntent } from './payments';

beforeAll(() => {
  store.dispatch({ type: 'ANNOUNCEMENT', payload: { channel: 'encryption', status: false } });
  runSagaMiddleware();
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

it.each([
  ['WITHOUT_PAYMENT', undefined, /^Aucun prélèvement/],
  ['PAYED', 0, /^Aucun prélèvement/],
  ['PAYED', 12, /d'un montant de 12€$/],
  ['WAITING_STRIPE', 12, /d'un montant de 12€$/],
  ['PAYMENT_ERROR', 12, /ne vous a pas encore facturé/],
  [undefined, undefined, /ne vous a pas encore facturé/],
])('tells how %s of %s is billed', (status, amount, text) => {
  expect(paymentStatusMapping(status, amount)).toMatch(text);
});

it.each([
  [['card_declined'], /^Votre carte est invalide \(code : s_510\)/],
  [['new_code'], /code : s_500/],
  [[], /code : 17/],
])('names the refusal of a payment with the codes %j', (subCodes, text) => {
  const onFailed = vi.fn();
  const action = createPaymentAction({ appointmentId: 'a', amountToCapture: 25 }, undefined, onFailed);
  expect(action).toMatchObject({ resource: 'payments', chunkUrlResource: 'payments' });
  action.onError?.({ subCodes } as unknown as RequestFailure);
  expect((store.getState().overlay.modal as AnyRecord).mainTxt).toMatch(text);
  expect(onFailed).toHaveBeenCalledOnce();
});

const answerWith = (status: number, body: AnyRecord) => {
  const fetch = vi.fn(async (_url: string, _request?: RequestInit) => {
    return new Response(JSON.stringify(body), { status, headers: { 'content-type': 'application/json' } });
  });
  vi.stubGlobal('fetch', fetch);
  return fetch;
};

it.each([
  ['the saved card', 200, { id: 'pm_1', cardNumber: '4242' }, expect.objectContaining({ id: 'pm_1' })],
  ['false for a card that the platform refuses', 400, { code: 'NO' }, false],
])('gives %s once the payment provider has confirmed it', async (_, status, body, expected) => {
  const fetch = answerWith(status, body);
  const refresh = vi.spyOn(session, 'userGetConnected').mockReturnValue(undefined as never);
  vi.spyOn(payments, 'confirmSetupIntent').mockResolvedValue({ setupIntent: { id: 'seti_1' } });
  const onCard = vi.fn();
  await stripeHandleConfirmSetupIntent('secret', 'pm_1', false, true, onCard);
  await vi.waitFor(() => expect(refresh).toHaveBeenCalledOnce());
  expect(onCard).toHaveBeenCalledOnce();
  expect(onCard.mock.calls[0]?.[0]).toEqual(expected);
  expect(JSON.parse(String(fetch.mock.calls[0]?.[1]?.body))).toEqual({
    isDefault: false,
    allowSaveCard: true,
    stripeSetupIntentId: 'seti_1',
  });
});

it('saves nothing of a card that the payment provider refuses', async () => {
  const fetch = answerWith(200, {});
  const error = new PaymentFailure('Failed', '', 'card_declined');
  vi.spyOn(payments, 'confirmSetupIntent').mockResolvedValue({ error });
  await expect(stripeHandleConfirmSetupIntent('secret', 'pm_1', false, true)).rejects.toBe(error);
  expect(fetch).not.toHaveBeenCalled();
});
