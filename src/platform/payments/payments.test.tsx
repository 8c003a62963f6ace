import { fireEvent, render, screen } from '@testing-library/react';
import { createStore } from 'redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AnyAction } from '@core/types';
import { CardField, payments } from '@/platform/payments';
import { getStripeApiErrorObject } from '@/services/errorCatalog';
import { ReduxStore } from '@/services/handles';

const onChange = vi.fn();
const dispatched: string[] = [];

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2030-06-15T12:00:00Z') });
  dispatched.length = 0;
  ReduxStore.current = createStore((_state, action: AnyAction) => {
    dispatched.push(JSON.stringify(action));
    // The bank's question, answered as soon as it is asked.
    if (action.payload?.data?.showModal) action.payload.data[answer]();
    return null;
  }) as never;
  render(<CardField onChange={onChange} />);
});

afterEach(() => {
  vi.useRealTimers();
  onChange.mockClear();
});

let answer: 'onPress' | 'onClose' = 'onPress';

function type(number: string, expiry = '0631', cvc = '123') {
  fireEvent.change(screen.getByLabelText('Numéro de carte'), { target: { value: number } });
  fireEvent.change(screen.getByLabelText('Expiration'), { target: { value: expiry } });
  fireEvent.change(screen.getByLabelText('Code'), { target: { value: cvc } });
}

it.each([
  ['a whole card', '4242424242424242', '0630', '123', [true, true, true]],
  ['a wrong digit and a past month', '4242424242424241', '0530', '123', [false, false, true]],
  ['a card half typed', '4242', '13', '1', [false, false, false]],
])('tells of %s only which parts are right', (_, number, expiry, cvc, [isNumber, isExpiry, isCvc]) => {
  type(number!, expiry, cvc);
  const complete = isNumber && isExpiry && isCvc;
  expect(onChange).toHaveBeenLastCalledWith({ number: isNumber, expiry: isExpiry, cvc: isCvc, complete });
});

it.each([
  ['succeeds', '4242 4242 4242 4242', 'onPress', null],
  ['is refused', '4000 0000 0000 0002', 'onPress', 'Votre carte est invalide.'],
  ['is authorised at the bank', '4000 0025 0000 3155', 'onPress', null],
  ['is refused at the bank', '4000 0025 0000 3155', 'onClose', /./],
] as const)('pays with a test card that %s', async (_, number, choice, refusal) => {
  answer = choice;
  type(number);
  const { paymentMethod } = await payments.createPaymentMethod({ paymentMethodType: 'Card' });
  expect(paymentMethod?.id).toMatch(new RegExp(`^pm_sandbox_${number.slice(-4)}_203106_`));

  const card = {
    paymentMethodType: 'Card',
    paymentMethodData: { paymentMethodId: paymentMethod!.id },
  } as const;
  const payment = await payments.confirmPayment('pi_7_secret_x', card);
  const setup = await payments.confirmSetupIntent('seti_8_secret_x', card);
  if (refusal) {
    expect(payment.paymentIntent).toBeUndefined();
    expect(setup.setupIntent).toBeUndefined();
    expect(getStripeApiErrorObject(payment.error)[0]).toMatch(refusal);
  } else {
    expect(payment).toEqual({ paymentIntent: { id: 'pi_7' } });
    expect(setup).toEqual({ setupIntent: { id: 'seti_8' } });
  }
  expect(dispatched.join()).not.toContain(number.slice(0, 9));
});

it('takes no real card', async () => {
  type('4970100000000154');
  const { error, paymentMethod } = await payments.createPaymentMethod({ paymentMethodType: 'Card' });
  expect(paymentMethod).toBeUndefined();
  expect(error).toBeDefined();
});
