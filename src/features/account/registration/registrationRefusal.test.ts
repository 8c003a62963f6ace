import { expect, it } from 'vitest';
import { registrationRefusal } from './registrationRefusal';

it.each([
  { code: 'BAD_REQUEST', message: 'Email address Invalid: a1@b', says: /^Email invalide/ },
  { code: 'CONFLICT', message: '+33612345678 is taken', says: /^Le numéro de téléphone/ },
  { code: 'BAD_REQUEST', message: 'HCaptcha validation failed', says: /^Captcha invalide$/ },
  { code: 'BAD_REQUEST', message: 'Missing hCaptcha response', says: /^Captcha invalide$/ },
  { code: 'CONFLICT', message: undefined, says: /^L'adresse mail/ },
  { code: undefined, message: 'Réessayez dans 5 minutes.', says: /^Réessayez dans 5 minutes\.$/ },
  { code: undefined, message: undefined, says: /^Une erreur technique/ },
])('a refusal with code $code and message "$message" reads $says', ({ code, message, says }) => {
  expect(registrationRefusal({ status: 400, code, message })).toMatch(says);
});

it('says in French that nobody answered', () => {
  expect(registrationRefusal({ message: 'Failed to fetch' })).toMatch(/^Vous n'êtes pas connecté à internet/);
});
