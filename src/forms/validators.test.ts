import { object, type Schema, type ValidationError } from 'yup';
import { expect, it } from 'vitest';
import {
  ruleAcceptConditionsUse,
  ruleAddress,
  ruleDate,
  ruleEmail,
  ruleEmailConfirm,
  rulePassword,
  rulePhone,
  ruleRegisterConfirmPass,
  ruleRequired,
  ruleRequiredCard,
  ruleSecuritySocial,
} from './validators';

const MUST_MATCH = 'Les emails doivent être identiques.';
const NO_EMAIL = 'Veuillez saisir une adresse mail valide.';
const BAD_EMAIL = "Format d'adresse email invalide.";
const BAD_PHONE = 'Format de numéro de téléphone portable invalide.';
const BAD_ADDRESS = 'Vous devez saisir une adresse valide';
const BAD_HEALTH_ID = "Le numéro de sécurité sociale n'est pas valide";
const NO_NUMBER = 'Le numéro de sécurité sociale doit être un nombre';

function messageOf(rule: Schema, value: unknown, siblings: Record<string, unknown> = {}) {
  try {
    object({ field: rule }).validateSync({ ...siblings, field: value }, { abortEarly: false });
    return null;
  } catch (error) {
    return (error as ValidationError).inner[0]?.message;
  }
}

it.each<
  [name: string, rule: Schema, value: unknown, message: string | null, siblings?: Record<string, unknown>]
>([
  ['required', ruleRequired(), false, null],
  ['required', ruleRequired(), null, 'Champ obligatoire.'],
  ['required', ruleRequired(), '  ', 'Champ obligatoire.'],
  ['date', ruleDate(), new Date(), null],
  ['date', ruleDate(), undefined, 'Champ obligatoire.'],
  ['email', ruleEmail(), 'anna@localhost', null],
  ['email', ruleEmail(), 'anna..b@example.fr', BAD_EMAIL],
  ['email', ruleEmail(), 'anna@a.fr', BAD_EMAIL],
  ['email', ruleEmail(), undefined, NO_EMAIL],
  ['optional email', ruleEmail(false), undefined, null],
  ['second email', ruleEmailConfirm(), ' a@b.fr ', null, { email: 'a@b.fr' }],
  ['second email', ruleEmailConfirm(), 'A@b.fr', MUST_MATCH, { email: 'a@b.fr' }],
  ['second email', ruleEmailConfirm(), undefined, MUST_MATCH, { email: 'a@b.fr' }],
  ['second email', ruleEmailConfirm(), undefined, NO_EMAIL],
  ['password', rulePassword(), 'a', null],
  ['strict password', rulePassword(true), 'abc', 'Ce champ doit contenir au moins 8 caractères.'],
  ['strict password', rulePassword(true), 'Éabcdefg1', 'Ce champ doit contenir au moins 1 lettre majuscule.'],
  ['strict password', rulePassword(true), 'Abcdefgh', 'Ce champ doit contenir au moins 1 chiffre.'],
  ['strict password', rulePassword(true), 'Abcdefg1', null],
  ['strict password', rulePassword(true), 'Abcdef1 ', 'Ce champ doit contenir au moins 8 caractères.'],
  [
    'second password',
    ruleRegisterConfirmPass(),
    'a',
    'Les mots de passe doivent être identiques',
    { password: 'b' },
  ],
  ['phone', rulePhone(true), '06 12 34 56 78', null],
  ['phone', rulePhone(true), '+33 6 12 34 56 78', null],
  ['phone in a new range', rulePhone(true), '0639980001', null],
  ['phone', rulePhone(true), '0142345678', BAD_PHONE],
  ['phone', rulePhone(true), '061234567', BAD_PHONE],
  ['phone', rulePhone(true), undefined, 'Numéro de téléphone obligatoire.'],
  ['optional phone', rulePhone(), undefined, null],
  ['card', ruleRequiredCard(), { cvc: true, number: true, expiry: false }, 'Champ obligatoire.'],
  ['card', ruleRequiredCard(), { cvc: true, number: true, expiry: true }, null],
  ['conditions', ruleAcceptConditionsUse(), false, "Vous devez accepter les conditions d'utilisation"],
  ['address', ruleAddress(true), undefined, BAD_ADDRESS],
  ['address', ruleAddress(true), 'ab', BAD_ADDRESS],
  ['address', ruleAddress(true), { city: 'Paris' }, null],
  ['optional address', ruleAddress(false), undefined, null],
  ['health number', ruleSecuritySocial(), '2 55 08 14 168 025 38', null],
  ['health number', ruleSecuritySocial(), '255081416802539', BAD_HEALTH_ID],
  ['health number', ruleSecuritySocial(), '2A5081416802538', NO_NUMBER],
  ['health number of Corsica', ruleSecuritySocial(), '2 55 08 2A 168 025 97', null],
  ['health number of Corsica', ruleSecuritySocial(), '255082b16802527', null],
  ['health number of Corsica', ruleSecuritySocial(), '255082B16802597', BAD_HEALTH_ID],
  ['health number', ruleSecuritySocial(), undefined, null],
])('%s: %o → %o', (_name, rule, value, message, siblings) => {
  expect(messageOf(rule, value, siblings)).toBe(message);
});
