import { expect, it } from 'vitest';
import { User } from './User';

const withProfiles = (...userPatientProfiles: object[]) => ({
  userPatientInformation: { userPatientProfiles },
});

it.each([
  [{}, 0, false, 0],
  [{ token: 't' }, 1, false, 1],
  [{ token: 't', isConfirmed: true }, 2, false, 2],
  [{ token: 't', isConfirmed: true, ...withProfiles({}) }, true, true, 0],
  [{ token: 't', ...withProfiles({}) }, false, false, false],
  [{ isConfirmed: true, ...withProfiles({}) }, false, false, false],
])('knows the open step of the registration of %j', (record, state, loggedIn, registerStep) => {
  const user = new User(record);
  expect(user).toMatchObject({ loggedIn, registerStep });
  expect(user.checkUserState()).toBe(state);
});

it.each([
  ['612345678', '0612345678'],
  ['0612345678', '0612345678'],
  ['+33612345678', '+33612345678'],
])('writes the phone number %s as %s', (phoneNumber, written) => {
  expect(new User({ phoneNumber }).getPhone()).toBe(written);
});

it('takes a practitioner once, whichever profiles know them', () => {
  const favorite = { practitionerId: 'p', centerId: 'c' };
  const record = withProfiles(
    { id: 'a', favoritePractitioners: [favorite], referringPractitioner: { practitionerId: 'r' } },
    { id: 'b', favoritePractitioners: [favorite, { practitionerId: 'q', centerId: 'c' }] },
  );
  // An account is also built from an earlier one, whose profiles are models already.
  const user = new User(new User(record));
  expect(user.getFavoritePractitioners().map(({ practitionerId }) => practitionerId)).toEqual(['p', 'q']);
  expect(user.cacheRegisteredPractitioner).toEqual({
    favorite: [
      { ...favorite, patientId: 'a' },
      { practitionerId: 'q', centerId: 'c', patientId: 'b' },
    ],
    refering: [{ practitionerId: 'r', patientId: 'a' }],
  });
  expect(user.getUserProfileById('b')).toMatchObject({ id: 'b', index: 1 });
});

it('shows the cards that have a number, and takes only a true mark for the default one', () => {
  const cards = [
    { id: '1', cardNumber: '4242', isDefault: 'true', expirationDate: '2020-01-01' },
    { id: '2', cardNumber: '1111', expirationDate: new Date().toISOString() },
    { id: '3' },
  ];
  const user = new User({ userPatientInformation: { userPatientStripe: { cards } } });
  expect(user.getCards()).toMatchObject([
    { cardNumberHidden: '•••• •••• •••• 4242', label: '4242', isExpired: true },
    { id: '2', isExpired: false },
  ]);
  expect(user.getDefaultCard()).toEqual({ id: false });
});
