import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, it } from 'vitest';
import type { AnyRecord, CrudAction } from '@core/types';
import { settle } from '@core/workers/testRig';
import { CardHcd } from '@/models/CardHcd';
import { setCurrentUser } from '@/models/session';
import { account, refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { FavoritesIcon } from './FavoritesIcon';
import { PatientFavoritesList } from './PatientFavoritesList';

const doctor = {
  id: 'card',
  type: 'PRACTITIONER',
  settings: { clientNorvelle: true },
  center: { id: 'c1', name: 'Centre Lyon' },
  professional: { practitionerId: 'p1', cpsId: '1000', firstName: 'jeanne', lastName: 'Martin' },
};
const nurse = {
  ...doctor,
  professional: { ...doctor.professional, speciality: { name: 'Infirmier', isParamedical: true } },
};
const center = { ...doctor, type: 'CENTER', professional: undefined };

const favorite = { favoritePractitioners: [{ practitionerId: 'p1', centerId: 'c1' }] };
const referring = { referringPractitioner: { practitionerId: 'p1', cpsId: '1000', lastName: 'Martin' } };
const otherReferring = { referringPractitioner: { practitionerId: 'p2', cpsId: '2000', lastName: 'Petit' } };

const add = 'CREATE pat/favorite-practitioners';
const remove = 'DELETE pat/favorite-practitioners';
const choose = 'CREATE pat/referring-practitioners';
const dismiss = 'DELETE pat/referring-practitioners/1000';
const refresh = 'GET_LIST pat/users/me';

function start(profile: AnyRecord, children: ReactNode, refused?: string, failure = refusal(409, 'REFUSED')) {
  const bodies: unknown[] = [];
  const store = startStore((request, { payload }: CrudAction) => {
    if (refused && request.includes(refused)) throw failure;
    if (request === refresh) return { username: 'anna' };
    bodies.push(payload?.data);
    return {};
  });
  setCurrentUser({
    ...account,
    userPatientInformation: { userPatientProfiles: [{ id: 'anna', ...profile }] },
  });
  render(
    <WithStore>
      <QueryClientProvider client={new QueryClient()}>{children}</QueryClientProvider>
    </WithStore>,
  );
  const press = async (testID: string) => {
    // The second press of an impatient finger.
    act(() => void fireEvent.click(screen.getByTestId(testID)));
    act(() => void fireEvent.click(screen.getByTestId(testID)));
    await act(settle);
  };
  return { ...store, bodies, press };
}

it.each([
  ['adds a favourite', doctor, {}, 'favorite', [add, refresh]],
  ['removes a favourite', doctor, favorite, 'favorite', [remove, refresh]],
  [
    'turns the referring practitioner into a favourite',
    doctor,
    referring,
    'favorite',
    [add, dismiss, refresh],
  ],
  ['follows a centre', center, {}, 'favorite', ['CREATE pat/favorite', refresh]],
  [
    'turns a favourite into the referring practitioner',
    doctor,
    favorite,
    'referring',
    [choose, remove, refresh],
  ],
  ['dismisses the referring practitioner', doctor, referring, 'referring', [dismiss, refresh]],
])('%s', async (_, card, profile, control, expected) => {
  const { press, requests } = start(profile, <PatientFavoritesList card={new CardHcd(card)} />);
  await press(`${control}_item_anna`);
  expect(requests).toEqual(expected);
});

it('lets the star and the heart of a person change one after the other, as each undoes the other', async () => {
  const { requests } = start({}, <PatientFavoritesList card={new CardHcd(doctor)} />);
  act(() => void fireEvent.click(screen.getByTestId('favorite_item_anna')));
  act(() => void fireEvent.click(screen.getByTestId('referring_item_anna')));
  await waitFor(() => expect(requests).toContain(refresh));
  expect(requests).toEqual([add, refresh]);
});

it.each([
  ['nothing when the first request is refused', choose, 92, [choose]],
  ['what was done when the second one is', remove, 91, [choose, remove, refresh]],
])('reads %s', async (_, refused, code, expected) => {
  const { press, requests, getState } = start(
    favorite,
    <PatientFavoritesList card={new CardHcd(doctor)} />,
    refused,
  );
  await press('referring_item_anna');
  expect(requests).toEqual(expected);
  expect(getState().overlay.modal).toMatchObject({ mainTxt: expect.stringContaining(`(code : ${code})`) });
  expect(screen.getByTestId('referring_item_anna').getAttribute('aria-busy')).not.toBe('true');
});

it('says only that the login is over when it is', async () => {
  const list = <PatientFavoritesList card={new CardHcd(doctor)} />;
  const { press, getState } = start({}, list, 'pat/', refusal(401, 'EXPIRED_JWT'));
  await press('favorite_item_anna');
  expect(getState().overlay).toMatchObject({ modal: false, sessionExpiry: {} });
});

it('asks before another referring practitioner is replaced', async () => {
  const { press, requests, getState } = start(
    otherReferring,
    <PatientFavoritesList card={new CardHcd(doctor)} />,
  );
  await press('referring_item_anna');
  expect(requests).toEqual([]);
  const { mainTxt, onPress } = getState().overlay.modal as AnyRecord;
  expect(mainTxt).toContain('Le docteur Petit est votre médecin traitant actuel');
  await act(async () => onPress());
  expect(requests[0]).toBe(choose);
});

it('toggles at once where there is nothing to choose, and opens the list of people elsewhere', async () => {
  const alone = start({}, <FavoritesIcon cardHcd={new CardHcd(nurse)} testID="page" />);
  await alone.press('page-prat_favorite_icon');
  expect(alone.requests).toEqual([add, refresh]);
  expect(alone.bodies).toEqual([{ cardHcdId: 'card', profileId: 'anna', centerId: false }]);

  const choice = start({}, <FavoritesIcon cardHcd={new CardHcd(doctor)} testID="other" />);
  await choice.press('other-prat_favorite_icon');
  expect(choice.requests).toEqual([]);
  expect(choice.getState().overlay.bottomSheetV2).toMatchObject({ snapPoints: ['50%'] });
});
