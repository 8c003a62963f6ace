import { expect, it } from 'vitest';
import {
  append,
  capitalizeFirstLetter,
  capitalizeHyphenedName,
  concat,
  extractYear,
  getObjectFromUrl,
  getParsedString,
  hashCode,
  isWordInString,
  isoDate,
  removeQueryParams,
  stringCompareVersion,
  stringifyAddressFromDatabase,
} from './strings';

it('joins what is there and drops the rest', () => {
  expect(append('Jean', '', undefined, 'Dupont')).toBe('Jean Dupont');
  expect(append('Martin', '12/03/1980', { separator: ' - ' })).toBe('Martin - 12/03/1980');
  expect(concat([false, 'Jean'])).toBe('Jean');
  expect(concat(['E1', '', 'Erreur'], ' - ')).toBe('E1 - Erreur');
});

it.each([
  ['1.2.0', '1.2', true],
  ['1.2', '1.2.1', false],
  ['1.10.0', '1.9.3', true],
  ['1.9.3', '2.0.0', false],
  ['2.0.0', '2.0.0', true],
  ['2.0.x', '2.0.0', false],
])('version %s is at least %s: %s', (a, b, expected) => {
  expect(stringCompareVersion(a, b)).toBe(expected);
});

it.each([
  ['06 12 34 56 78', 'mobile'],
  ['01 45 67 89 10', 'fix'],
  ['00 12 34 56 78', 'undefined'],
  ['12/03/1980', 'date'],
  ['30/02/1980', 'undefined'],
  ['1/3/1980', 'undefined'],
  ['Dupont', 'lastName'],
  ['Dupont Jean 2', 'last and first name'],
  ['Dupont 12', 'undefined'],
])('reads "%s" as %s', (text, kind) => {
  expect(getParsedString(text)).toBe(kind);
});

it('changes case and compares without accents', () => {
  expect(capitalizeFirstLetter('JEAN-PIERRE  dupont')).toBe('Jean-pierre  Dupont');
  expect(capitalizeHyphenedName('jean-pierre')).toBe('Jean-Pierre');
  expect(isWordInString('Médi', 'Centre médical')).toBe(true);
  expect(isWordInString(undefined, 'Centre')).toBe(true);
});

it('reads and writes dates, addresses and URLs', () => {
  expect([extractYear('09/26'), extractYear('09/2026'), extractYear('0926')]).toEqual([2026, 2026, null]);
  expect([isoDate('17/12/2026'), isoDate('')]).toEqual(['2026-12-17', '']);
  expect(stringifyAddressFromDatabase({ number: '3', zipCode: '75002', city: 'Paris' })).toBe(
    '3  75002 Paris',
  );
  expect(stringifyAddressFromDatabase({ fullAddress: '', city: 'Paris' })).toBe('');
  expect(removeQueryParams('file.pdf?token=x')).toBe('file.pdf');
  expect(getObjectFromUrl('https://www.kelvo.example/medecin/42/rdv?a=1#b')).toMatchObject({
    shortPathName: 'medecin',
    id: '42',
    query: { a: '1' },
  });
});

it('hashes with the wrap inside the shift alone', () => {
  expect(['', 'abc', 'dermatologue'].map(hashCode)).toEqual([0, 96354, 5340693964]);
});
