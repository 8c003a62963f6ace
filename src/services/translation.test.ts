import { readdirSync, readFileSync } from 'node:fs';
import { describe, expect, it } from 'vitest';
import { fr } from '@/i18n/fr';
import { t } from './translation';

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
    ['DOC_SHARE_TO', { name: '$& %{x}', x: 1 }, 'Partager à "$& %{x}"'],
    ['uploadedAt', { date: null }, 'Envoyé le '],
    ['uploadedAt', {}, 'Envoyé le %{date}'],
    ['Rendez-vous : à 9.30', undefined, 'Rendez-vous : à 9.30'],
    ['constructor', undefined, 'constructor'],
  ])('gives for %s with %o: %s', (key, values, text) => {
    expect(t(key, values)).toBe(text);
  });
});

/** Keys written out in the code; composed ones are beyond this search. */
function askedKeys(folder: string): string[] {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file))
    .flatMap((file) =>
      [...readFileSync(`${folder}/${file}`, 'utf8').matchAll(/\bt\(\s*(['"])([^'"]+)\1/g)].map(
        ([, , key]) => key,
      ),
    );
}

it('has a text for every key that the code asks for', () => {
  const hasText = (key: string) => t(key) !== key || t(key, { count: 2 }) !== key || fr[key] === key;
  expect(askedKeys('src').filter((key) => !hasText(key))).toEqual([]);
});
