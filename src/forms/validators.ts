import { parsePhoneNumberFromString } from 'libphonenumber-js/mobile';
import { boolean, mixed, string, type AnyObject, type Schema } from 'yup';
import { t, type TextKey } from '@/services/translation';

const EMAIL =
  /^[a-zA-Z0-9!#$%&'*+/=?^_`{|}~-]+(?:\.[a-zA-Z0-9!#$%&'*+/=?^_`{|}~-]+)*@[a-zA-Z0-9][a-zA-Z0-9-]*[a-zA-Z0-9](?:\.[a-zA-Z0-9][a-zA-Z0-9-]*[a-zA-Z0-9])*$/;

type Check = [key: TextKey, passes: (value: unknown, siblings: AnyObject) => boolean, values?: AnyObject];

/**
 * The field shows the message of the first check that fails, in this order.
 * The schema library's own "required" would always run first, so it is a check like the others here.
 */
const rule = (kind: Schema, ...checks: Check[]): Schema =>
  checks.reduce<Schema>((schema, [key, passes, values], index) => {
    const message = t(key, values);
    return schema.test(`${index}`, message, (value, context) => passes(value, context.parent));
  }, kind);

const isAbsent = (value: unknown) => value === undefined || value === null;
const isPresent = (value: unknown) => !isAbsent(value) && String(value).trim() !== '';
const required = (key: TextKey = 'requiredField'): Check => [key, isPresent];
const matches = (key: TextKey, pattern: RegExp): Check => [key, (value) => pattern.test(String(value ?? ''))];

const text = () => string().nullable();
const anything = () => mixed().nullable();

export const ruleRequired = () => rule(anything(), required());

export const ruleDate = (isRequired = true) => rule(text(), ...(isRequired ? [required()] : []));

export const ruleEmail = (isRequired?: boolean) =>
  rule(
    text(),
    ['invalid_format_email', (value) => isAbsent(value) || EMAIL.test(String(value))],
    ...(isRequired === false ? [] : [required('email_mandatory')]),
  );

/** Compares with the field "email". */
export const ruleEmailConfirm = (isRequired?: boolean) =>
  rule(
    text().trim(),
    ['EMAIL_MUST_BE_IDENTICAL', (value, { email }) => (value ?? undefined) === (email ?? undefined)],
    ...(isRequired === false ? [] : [required('email_mandatory')]),
  );

/** Without the blanks around it, which no login sends. */
const password = () => text().trim();

export const rulePassword = (isStrict = false) =>
  rule(
    password(),
    required(),
    ...(isStrict
      ? [
          ['field_min_x', (value) => String(value ?? '').length >= 8, { x: 8 }] satisfies Check,
          matches('field_uppercase_one', /[A-Z]/),
          matches('field_number_one', /[0-9]/),
        ]
      : []),
  );

/** Compares with the field "password". */
export const ruleRegisterConfirmPass = (key: TextKey = 'passwords_must_match') =>
  rule(password(), required(), [
    key,
    (value, siblings) => (value ?? undefined) === (siblings.password ?? undefined),
  ]);

function isMobilePhone(value: unknown): boolean {
  const phone = parsePhoneNumberFromString(String(value), 'FR');
  if (!phone?.isPossible()) return false;
  // In France every number in 06 and 07 is a mobile one, also in ranges given out after this app was built.
  return phone.getType() === 'MOBILE' || /^\+33[67]/.test(phone.number);
}

export const rulePhone = (isRequired = false) =>
  rule(
    text(),
    ['invalid_format_phone_mobile', (value) => isAbsent(value) || isMobilePhone(value)],
    ...(isRequired ? [required('phone_mandatory')] : []),
  );

/** The card field tells only whether each part of the card is complete. */
export const ruleRequiredCard = () =>
  rule(anything(), [
    'requiredField',
    (value) => {
      const card = (value ?? {}) as AnyObject;
      return card.cvc === true && card.number === true && card.expiry === true;
    },
  ]);

export const ruleAcceptConditionsUse = () =>
  rule(boolean().nullable(), ['you_have_to_accept_conditions_of_use', (value) => value === true]);

export const ruleCaptcha = () => rule(text(), required('you_have_to_check_you_are_human'));

/** An address that was picked or typed in parts is a record and always good. */
export const ruleAddress = (isRequired = false) =>
  rule(
    anything(),
    ...(isRequired
      ? [
          [
            'you_must_set_an_address',
            (value) => (typeof value === 'string' ? value.length >= 3 : !isAbsent(value)),
          ] satisfies Check,
        ]
      : []),
  );

/** A number's digits. Who was born in Corsica has letters in it, which count as the 19 and the 18 for the key. */
const digitsOf = (value: unknown) =>
  String(value ?? '')
    .replace(/\s/g, '')
    .replace(/^(\d{5})2([AB])/i, (_, start, letter) => start + (letter.toUpperCase() === 'A' ? '19' : '18'));

/** Thirteen digits, then a key of two: 97 less the remainder of the first thirteen divided by 97. */
const isSocialSecurityNumber = (digits: string): boolean =>
  /^\d{15}$/.test(digits) && Number(digits.slice(13)) === 97 - (Number(digits.slice(0, 13)) % 97);

export const ruleSecuritySocial = () =>
  rule(
    text(),
    ['SECURITY_SOCIAL_NUMBER_NOT_A_NUMBER', (value) => /^\d*$/.test(digitsOf(value))],
    [
      'SECURITY_SOCIAL_NUMBER_NOT_VALID',
      (value) => Number(digitsOf(value)) === 0 || isSocialSecurityNumber(digitsOf(value)),
    ],
  );
