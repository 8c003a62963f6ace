import { expect, it } from 'vitest';
import { profileRequest, profileValuesOf } from './profileValues';

const stored = {
  id: '112',
  sex: 'M',
  firstName: 'Léo',
  lastName: 'Moreau',
  birthDate: '2016-09-03',
  healthId: '',
  isCmu: true,
  isAld: true,
  address: { fullAddress: '12 Rue des Lilas 75011 Paris' },
};

it('saves an untouched profile as it was, flags without a field included', () => {
  expect(profileRequest(profileValuesOf(stored), stored)).toEqual(stored);
});

it('creates a profile from what was typed alone', () => {
  const typed = {
    firstName: 'Léo ',
    lastName: 'Moreau',
    healthId: '',
    birthDate: new Date(2016, 8, 3, 23, 30),
  };
  expect(JSON.parse(JSON.stringify(profileRequest({ ...typed, sex: { id: 'M' } })))).toEqual({
    id: null,
    sex: 'M',
    firstName: 'Léo',
    lastName: 'Moreau',
    birthDate: '2016-09-03',
    isCmu: false,
    isAld: false,
  });
});
