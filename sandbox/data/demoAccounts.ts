import type { AnyRecord } from '../../core/types';
import { followsNobody } from './careTeams';
import { hashOf } from './seeded';

/** Everybody's password in the demonstration data. */
export const DEMO_PASSWORD = 'Secret123!';

type Person = [sex: 'F' | 'M', firstName: string, lastName: string, birthDate: string];

const hex = (length: number, seed: string) =>
  Array.from({ length }, (_, index) => Math.floor(hashOf(`${seed}${index}`) * 16).toString(16)).join('');

const profileOf = (
  id: string,
  [sex, firstName, lastName, birthDate]: Person,
  isDefault: boolean,
): AnyRecord => ({
  id,
  isDefault,
  sex,
  firstName,
  lastName,
  birthDate,
  healthId: '',
  isCmu: false,
  isAld: false,
  ...followsNobody(),
});

/** The account as the app reads it. The file key and vector only protect this machine's demonstration files. */
export const accountRecord = (
  id: string,
  username: string,
  phoneNumber: string,
  phoneCountry = 'FR',
): AnyRecord => ({
  id,
  username,
  phoneNumber,
  phoneCountry,
  isConfirmed: false,
  role: { name: 'PATIENT' },
  deviceTokens: [],
  aesKey: hex(64, `${username}key`),
  iv: hex(32, `${username}iv`),
  userPatientInformation: { isDemo: false, userPatientProfiles: [], userPatientStripe: { cards: [] } },
});

const card = (brand: string, cardNumber: string, expirationDate: string, isDefault = true): AnyRecord => ({
  id: `pm_sandbox_${cardNumber}_${expirationDate.slice(0, 7).replace('-', '')}`,
  brand,
  cardNumber,
  expirationDate,
  isDefault,
});

function demoAccount(
  id: string,
  username: string,
  phoneNumber: string,
  people: Person[],
  address: AnyRecord,
  cards: AnyRecord[],
  isDemo = false,
) {
  const record = accountRecord(id, username, phoneNumber);
  const profiles = people.map((person, index) => profileOf(`${id}${index + 1}`, person, index === 0));
  Object.assign(profiles[0] as AnyRecord, { address });
  return {
    ...record,
    isConfirmed: true,
    userPatientInformation: { isDemo, userPatientProfiles: profiles, userPatientStripe: { cards } },
  };
}

export const demoAccounts = (): AnyRecord[] => [
  demoAccount(
    '11',
    'anna@example.fr',
    '+33639981201',
    [
      ['F', 'Anna', 'Moreau', '1988-04-12'],
      ['M', 'Léo', 'Moreau', '2016-09-03'],
      ['F', 'Jeanne', 'Moreau', '1954-01-27'],
    ],
    {
      number: '12',
      street: 'Rue des Lilas',
      zipCode: '75011',
      city: 'Paris',
      location: { x: 2.3795, y: 48.8594 },
    },
    [card('visa', '4242', '2031-08-31'), card('mastercard', '4444', '2024-02-29', false)],
  ),
  demoAccount(
    '12',
    'paul@example.fr',
    '+33639981202',
    [
      ['M', 'Paul', 'Nguyen', '1975-11-30'],
      ['F', 'Emma', 'Nguyen', '2009-06-18'],
    ],
    {
      number: '3',
      street: 'Rue Pasteur',
      zipCode: '69003',
      city: 'Lyon',
      location: { x: 4.8498, y: 45.7597 },
    },
    [card('visa', '4242', '2030-12-31')],
  ),
  demoAccount(
    '13',
    'nina@example.fr',
    '+33639981203',
    [['F', 'Nina', 'Roche', '1999-02-08']],
    {
      number: '8',
      street: 'Rue du Moulin',
      zipCode: '33000',
      city: 'Bordeaux',
      location: { x: -0.5792, y: 44.8378 },
    },
    [],
  ),
  demoAccount(
    '14',
    'demo@example.fr',
    '+33639981204',
    [['M', 'Jean', 'Démo', '1980-01-01']],
    { number: '1', street: 'Rue Pasteur', zipCode: '75015', city: 'Paris' },
    [],
    true,
  ),
];
