import { describe, expect, it } from 'vitest';
import { showKeys, t } from './translation';

describe('t', () => {
  it.each([
    ['AGE_YEAR', { count: 0 }, '0 an'],
    ['AGE_YEAR', { count: 1.9 }, '1.9 an'],
    ['AGE_YEAR', { count: 2 }, '2 ans'],
    ['waitingRoomXPeople', { count: 0 }, "Salle d'attente vide"],
    ['waitingRoomXPeople', { count: 7 }, '7 patients'],
    ['X_HOURS_MIN', { countH: 1, countM: 30 }, '1 h30 min'],
    ['pratician', undefined, 'Praticien'],
    ['pratician', { count: 2 }, '2 praticiens'],
    ['X_NEW_DOCUMENTS', undefined, 'X_NEW_DOCUMENTS'],
    ['X_NEW_DOCUMENTS', { count: '2' }, 'X_NEW_DOCUMENTS'],
    ['field_number_one', undefined, 'Ce champ doit contenir au moins 1 chiffre.'],
    ['DOC_SHARE_TO', { name: '$& %{x}', x: 1 }, 'Partager avec "$& %{x}"'],
    ['uploadedAt', { date: null }, 'Envoyé le '],
    ['uploadedAt', {}, 'Envoyé le %{date}'],
    ['Rendez-vous : à 9.30', undefined, 'Rendez-vous : à 9.30'],
    ['constructor', undefined, 'constructor'],
  ])('gives for %s with %o: %s', (key, values, text) => {
    expect(t(key, values)).toBe(text);
  });
});

it('gives a key without a text back, which the compiler refuses where it is written out', () => {
  // @ts-expect-error -- a slip of the pen
  expect(t('ACCOUNT_INFO')).toBe('ACCOUNT_INFO');
});

it('shows the keys to those who check the texts, and ready-made sentences as they are', () => {
  showKeys(true);
  const sentence: string = 'Une phrase';
  expect([t('AGE_YEAR', { count: 2 }), t(sentence)]).toEqual(['AGE_YEAR_other', sentence]);
  showKeys(false);
});
