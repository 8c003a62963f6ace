import { AsYouType, parsePhoneNumberFromString } from 'libphonenumber-js/mobile';
import { getEnv } from '@/config/getEnv';

/** What a number without a dial code belongs to. */
export const HOME_COUNTRY = 'FR';

const dialCodes = () => getEnv('COUNTRY_ALLOWED_FOR_PHONE_INPUTS_INDICATORS');
const countries = () => getEnv('COUNTRY_ALLOWED_FOR_PHONE_INPUTS');

const dialCodeOf = (country: string) => dialCodes()[countries().indexOf(country)] ?? '+33';

/** The country whose dial code is exactly this text. Countries that share one are known by the first of them. */
export const countryOfDialCode = (text: string): string | undefined => countries()[dialCodes().indexOf(text)];

/** With the spaces of its country: "+33 6 12 34 56 78", "06 12 34 56 78". */
export const formatPhone = (text: string): string =>
  new AsYouType(text.startsWith('+') ? undefined : HOME_COUNTRY).input(text);

/** A number as it is typed, in international form: "06" becomes "+33 6", since the server takes no other. */
export function toInternational(typed: string): string {
  const text = typed.replace(/[^\d+]/g, '').replace(/^00/, '+');
  const dialCode = dialCodeOf(HOME_COUNTRY);
  if (text === '' || text === '0' || text.startsWith('+')) return formatPhone(text);
  if (text.startsWith('0')) return formatPhone(dialCode + text.slice(1));
  // Only the plus sign was deleted, or never typed.
  if (text.startsWith(dialCode.slice(1))) return formatPhone(`+${text}`);
  return formatPhone(dialCode + text);
}

/** The country of the number itself, as far as it tells one. */
export const countryOfNumber = (text: string): string | undefined =>
  parsePhoneNumberFromString(text, HOME_COUNTRY)?.country;
