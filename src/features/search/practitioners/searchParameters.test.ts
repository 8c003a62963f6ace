import { expect, it } from 'vitest';
import { dateChoice } from '../filters';
import { countChoices, filterInputs, noChoices, toSearchFilters, type Choices } from './filterRows';
import { contractArticle, searchLocation } from './searchPlace';

const street = { type: 'street', latitude: 45.7, longitude: 4.8, zipCode: '69003', shortName: '' };
const town = { type: 'municipality', latitude: 41.9, longitude: 8.7, zipCode: '20000', shortName: 'AJACCIO' };

it.each([
  [
    'the main postcode of the department',
    street,
    { shortName: 'LYON', departmentCode: '69', postCodes: ['69002', 69001, '01700'] },
    { shortName: 'LYON', zipCode: '69001' },
  ],
  [
    'a Corsican town, whose postcodes name no department',
    town,
    { shortName: 'AJACCIO', departmentCode: '2A', postCodes: ['20090', '20000'] },
    { shortName: 'AJACCIO', zipCode: '20000' },
  ],
  ['a street of an unknown town', street, undefined, { type: 'street', latitude: 45.7 }],
  ['a town that the platform does not know', town, { postCodes: [] }, { shortName: 'AJACCIO' }],
  ['a mere position', { latitude: 45.7, longitude: 4.8 }, undefined, { type: 'street', latitude: 45.7 }],
  ['nothing known', undefined, undefined, { type: 'street' }],
])('searches at %s', (_, place, locality, location) => {
  expect(searchLocation(place, locality)).toMatchObject(location);
});

it('names a town as one says it', () => {
  const towns = ['Le Havre', 'Les Ulis', 'La Rochelle', 'Lens'];
  const titles = towns.map((name) => contractArticle(`Pharmacie à ${name}`));
  expect(titles).toEqual([
    'Pharmacie au Havre',
    'Pharmacie aux Ulis',
    'Pharmacie à La Rochelle',
    'Pharmacie à Lens',
  ]);
});

const pick = (type: string, key: string) =>
  filterInputs.find((input) => input.type === type)?.values.find((row) => row.key === key) ?? '';

it.each<[string, Choices, object, number]>([
  ['nothing', noChoices, { languageFilters: [] }, 0],
  [
    'a row of each kind',
    {
      tlc: pick('tlc', 'TLC'),
      availabilities: dateChoice(new Date(2026, 4, 13, 23, 30)),
      patient: pick('patient', 'ALLOW'),
      honorary: pick('honorary', 'DISALLOW'),
      language: [pick('language', 'fr'), pick('language', 'en')],
    },
    {
      consultationModeFilter: 'TLC',
      'availabilityFilter.type': 'BEFORE_SPECIFIC_DATE',
      'availabilityFilter.value': '2026-05-13',
      newPatientFilter: 'ALLOW',
      extraFeeFilter: 'DISALLOW',
      languageFilters: ['fr', 'en'],
    },
    5,
  ],
  [
    'what the main search left',
    { tlc: 'TLC', availabilities: 'ALL', patient: 'ALL', honorary: ['ALLOW'], language: ['en'] },
    { languageFilters: [] },
    1,
  ],
])('sends %s', (_, choices, parameters, count) => {
  expect(toSearchFilters(choices)).toEqual(parameters);
  expect(countChoices(choices)).toBe(count);
});
