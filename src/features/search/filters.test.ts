import { expect, it } from 'vitest';
import { initialStateGlobalReducer, type FilterSelection } from '@/store/slices/global';
import { countFilters, dateChoice, feesOf, getFilters, selectChoice, type FilterKind } from './filters';

const none: FilterSelection = initialStateGlobalReducer;
const unfiltered = {
  consultationModeFilter: 'ALL',
  'availabilityFilter.type': 'ALL',
  newPatientFilter: 'ALL',
  extraFeeFilter: 'ALL',
  languageFilters: [],
  thirdPartyFilter: null,
};
const evening = new Date(2024, 6, 1, 23, 30);
const soon = { 'availabilityFilter.type': 'BEFORE_SPECIFIC_DATE', 'availabilityFilter.value': '2024-07-01' };

it.each<[string, Partial<FilterSelection>, object]>([
  ['nothing chosen', {}, {}],
  ['one kind of fees', { honorary: ['ALLOW'] }, { extraFeeFilter: 'ALLOW' }],
  ['both kinds of fees', { honorary: ['ALLOW', 'DISALLOW'] }, {}],
  ['a date picked late in the evening', { availabilities: dateChoice(evening) }, soon],
  [
    'that date after a restart',
    { availabilities: { ...dateChoice(evening), date: evening.toISOString() } },
    soon,
  ],
  [
    'the rows that the practitioner search stores',
    {
      tlc: { key: 'TLC', label: 'Téléconsultation' },
      honorary: { key: 'DISALLOW', label: 'Sans' },
      language: [{ key: 'fr', label: 'Français' }, 'en'],
    },
    { consultationModeFilter: 'TLC', extraFeeFilter: 'DISALLOW', languageFilters: ['fr', 'en'] },
  ],
  [
    'what that search leaves when it closes',
    { tlc: '', patient: '', honorary: '' },
    { consultationModeFilter: '', newPatientFilter: '' },
  ],
])('sends %s', (_, choices, sent) => {
  expect(getFilters({ ...none, ...choices })).toEqual({ ...unfiltered, ...sent });
});

const tap = (choices: FilterSelection, taps: [FilterKind, string][]) =>
  taps.reduce((all, [kind, key]) => ({ ...all, ...selectChoice(all, kind, key) }), choices);

it('takes a tap on a box back with the next one, and one on a tag never', () => {
  const choices = tap({ ...none, honorary: '' }, [
    ['language', 'en'],
    ['language', 'de'],
    ['language', 'en'],
    ['honorary', 'DISALLOW'],
    ['honorary', 'MAKE_THIRD_PARTY_PAYER'],
    ['honorary', 'MAKE_THIRD_PARTY_PAYER'],
    ['tlc', 'TLC'],
    ['tlc', 'TLC'],
  ]);
  expect(choices).toMatchObject({
    language: ['de'],
    honorary: ['DISALLOW'],
    thirdPartyFilter: null,
    tlc: 'TLC',
  });
  expect(feesOf({ key: 'ALL', label: 'Avec et sans' })).toEqual([]);
});

it('counts the kinds of filters, and neither empty texts nor a date twice', () => {
  const all = {
    tlc: 'TLC',
    availabilities: dateChoice(evening),
    patient: 'ALLOW',
    honorary: ['ALLOW', 'DISALLOW'],
    language: ['en', 'de'],
    thirdPartyFilter: 'ALLOW',
  };
  expect(countFilters(all)).toBe(5);
  const everybody = { key: 'All', label: 'Toutes' };
  expect(countFilters({ ...none, tlc: '', availabilities: everybody, patient: '', honorary: '' })).toBe(0);
});
