import type { CardValidity } from './types';

/** What the browser's card form holds. */
export interface TypedCard {
  number: string;
  expiry: string;
  cvc: string;
}

/** The well-known test cards. Any other number is refused: a real card has no business in this form. */
const TEST_CARDS = ['4242424242424242', '5555555555554444', '4000000000000002', '4000002500003155'];

const digitsOf = (text: string) => text.replace(/\D/g, '');

export const formatNumber = (text: string) =>
  digitsOf(text)
    .slice(0, 16)
    .replace(/(\d{4})(?=\d)/g, '$1 ');

export const formatExpiry = (text: string) =>
  digitsOf(text)
    .slice(0, 4)
    .replace(/^(\d{2})(?=\d)/, '$1/');

export const formatCvc = (text: string) => digitsOf(text).slice(0, 3);

/** "08/31" is 203108. */
function expiryMonth(expiry: string): number | null {
  const [, month = '', year = ''] = /^(0[1-9]|1[0-2])\/(\d{2})$/.exec(expiry) ?? [];
  return month ? Number(`20${year}${month}`) : null;
}

function hasCheckDigit(number: string): boolean {
  const sum = [...number].toReversed().reduce((total, character, index) => {
    const digit = Number(character) * (index % 2 === 0 ? 1 : 2);
    return total + (digit > 9 ? digit - 9 : digit);
  }, 0);
  return sum % 10 === 0;
}

export function checkCard({ number, expiry, cvc }: TypedCard): CardValidity {
  const digits = digitsOf(number);
  const month = expiryMonth(expiry);
  const now = new Date();
  const validity = {
    number: digits.length === 16 && hasCheckDigit(digits),
    expiry: month !== null && month >= now.getFullYear() * 100 + now.getMonth() + 1,
    cvc: cvc.length === 3,
  };
  return { ...validity, complete: validity.number && validity.expiry && validity.cvc };
}

/** The id tells the sandbox all that it may know: the last four digits and the month of expiry. */
export function paymentMethodId({ number, expiry }: TypedCard): string | null {
  const digits = digitsOf(number);
  if (!TEST_CARDS.includes(digits)) return null;
  return `pm_sandbox_${digits.slice(-4)}_${expiryMonth(expiry)}_${Date.now().toString(36)}`;
}

export const isRefused = (methodId: string) => methodId.startsWith('pm_sandbox_0002');
export const needsConfirmation = (methodId: string) => methodId.startsWith('pm_sandbox_3155');
