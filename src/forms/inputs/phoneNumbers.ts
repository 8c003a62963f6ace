import { AsYouType, parsePhoneNumberFromString } from 'libphonenumber-js/mobile';
import { getEnv } from '@/config/getEnv';

/** What a number without a dial code belongs to. */
export const HOME_COUNTRY = 'FR';

const dialCodes = () => getEnv('COUNTRY_ALLOWED_FOR_PHONE_INPUTS_INDICATORS');
const countries = () => getEnv('COUNTRY_ALLOWED_FOR_PHONE_INPUTS');

/** The country whose dial code is exactly this text. Countries that share one are known by the first of them. */
export const countryOfDialCode = (text: string): string | undefined => countries()[dialCodes().indexOf(text)];

/** With the spaces of its country: "+33 6 12 34 56 78", "06 12 34 56 78". */
export const formatPhone = (text: string): string =>
  new AsYouType(text.startsWith('+') ? undefined : HOME_COUNTRY).input(text);

/**
 * Of France, of Réunion and Mayotte, Guadeloupe, Guyane and Martinique. People write "06…" in all of them, yet a text
 * message needs the right one.
 */
const FRENCH_DIAL_CODES = ['+33', '+262', '+590', '+594', '+596'];

const isValid = (number: string) => parsePhoneNumberFromString(number)?.isValid() === true;

/** A number as it is typed, in international form: "06" becomes "+33 6", since the server takes no other. */
export function toInternational(typed: string): string {
  const text = typed
    .replace('(0)', '')
    .replace(/[^\d+]/g, '')
    .replace(/^00/, '+')
    // Only the plus sign was deleted, or never typed.
    .replace(/^(33|(262|59[046])0?\d{9}$)/, '+$1');
  const dialCode = FRENCH_DIAL_CODES.find((code) => text.startsWith(code));
  if (text === '' || text === '0' || (text.startsWith('+') && !dialCode)) return formatPhone(text);
  // "+33 (0)6 12…" and "+33 06 12…" are how many write their number.
  const number = text.slice(dialCode?.length ?? 0).replace(/^0/, '');
  // A whole number tells its dial code, also when a digit of it is corrected later.
  const ownCode = FRENCH_DIAL_CODES.find((code) => isValid(code + number));
  return formatPhone((ownCode ?? dialCode ?? '+33') + number);
}

/** The country of a number that begins with one of the French dial codes. */
export function frenchCountryOf(number: string): string | undefined {
  const dialCode = FRENCH_DIAL_CODES.find((code) => number.startsWith(code));
  return dialCode && (countryOfNumber(number) ?? countryOfDialCode(dialCode));
}

/** How many digits follow the place where a text was changed. */
export function digitsAfterChange(before: string, after: string): number {
  const common = Math.min(before.length, after.length);
  let start = 0;
  while (start < common && before[start] === after[start]) start++;
  let end = 0;
  while (end < common - start && before.at(-1 - end) === after.at(-1 - end)) end++;
  return after.slice(after.length - end).replace(/\D/g, '').length;
}

/** The place in a text that so many digits follow. */
export function placeBefore(digits: number, text: string): number {
  let place = text.length;
  for (let left = digits; left > 0 && place > 0; place--) if (/\d/.test(text[place - 1])) left--;
  return place;
}

/** The country of the number itself, as far as it tells one. */
export const countryOfNumber = (text: string): string | undefined =>
  parsePhoneNumberFromString(text, HOME_COUNTRY)?.country;

/** One form for "0612345678" and "+33612345678", to compare them. */
export const formatFrenchPhoneNumber = (phoneNumber: string) =>
  phoneNumber.replace(/^0/, '').replace(/^\+33/, '');
