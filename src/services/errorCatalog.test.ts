import { expect, it } from 'vitest';
import { getPaymentApiErrorObject, getStripeApiErrorObject } from './errorCatalog';

const ofSdk = (code: string) => ({ userInfo: { 'com.stripe.lib:StripeErrorCodeKey': code } });

it.each([
  [
    'a listed sub-code',
    getPaymentApiErrorObject({ subCodes: ['card_declined', 'expired_card'] }),
    's_510',
    'bank',
  ],
  ['an unknown sub-code', getPaymentApiErrorObject({ subCodes: ['stolen'] }, 'CANT_CHARGE'), 's_500', 'bank'],
  ['no sub-code', getPaymentApiErrorObject({ subCodes: [] }, 'CANT_ADD_THIS_CARD'), 11, undefined],
  ['no failure', getPaymentApiErrorObject(undefined), 's_500', 'bank'],
  ['a code of the SDK', getStripeApiErrorObject(ofSdk('setup_attempt_failed')), 's_526', 'support'],
  ['an SDK failure without a code', getStripeApiErrorObject({}), 's_500', 'bank'],
])('finds the payment entry of %s', (_case, [, code, contact], expectedCode, expectedContact) => {
  expect([code, contact]).toEqual([expectedCode, expectedContact]);
});
