/*
 * Renders the two earlier search screens with a test store and checks what they ask for and where
 * they lead. The first test follows the typed text into the dispatched queries; the second gives
 * the practitioner search places without a town's record and looks at the message and the request.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { AnyRecord, CrudAction } from '@core/types';
import { setCurrentUser } from '@/models/User';
import { navigation } from '@/navigation/navigation';
import { account, refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { MainSearch } from './MainSearch';
import { PraticianSearch } from './PraticianSearch';

/**
 * Shared with the mock of `useRoute`, so its `params` have to be set before the screen is
 * rendered.
 */
const route = vi.hoisted(() => ({ params: {} }));
vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<object>()),
  useIsFocused: () => true,
  useRoute: () => route,
}));

it('searches for the text as it is typed, and for no blanks; a speciality needs a place first', async () => {
  const { actions } = startStore();
  const navigate = vi.spyOn(navigation, 'navigate').mockImplementation(() => {});
  render(<MainSearch defaultValue="Été" />, { wrapper: WithStore });
  // Actions without a query add an empty list, which `flatMap` drops.
  const queries = () => actions.flatMap(({ payload }) => payload?.query ?? []);
  // Waits because the default text is typed only after a delay of 300 ms.
  await waitFor(() => expect(queries()).toEqual(['Été']));
  const field = screen.getByTestId('MainSearch/HeaderSearchBar/SearchBar');
  fireEvent.change(field, { target: { value: '  ' } });
  // Emptying the field brings back the shortcuts, among which the next line finds "Pharmacie".
  fireEvent.change(field, { target: { value: '' } });
  fireEvent.click(screen.getByText('Pharmacie'));
  expect(queries()).toEqual(['Été']);
  expect(navigate).toHaveBeenCalledWith('city_search', {
    item: expect.objectContaining({ name: 'Pharmacie' }),
  });
});

/**
 * In the first case the request for the town is refused; in the second there is no `citycode` to
 * ask with. Both must search by the place's own latitude, 45.7.
 */
const lyon = { city: 'Lyon', citycode: '69123', latitude: 45.7, longitude: 4.8 };
it.each([
  ['whose town the platform does not know', lyon, /de Cardiologue à Lyon/],
  ['that is a mere position', { ...lyon, citycode: undefined }, /pas réussi à vous localiser/],
])('searches around a place %s', async (_, city, message) => {
  const searches: CrudAction[] = [];
  startStore((_request, action) => {
    if (action.chunkUrlResource === 'localities' && action.type.startsWith('GET_ONE')) throw refusal(500);
    if (action.chunkUrlResource === 'hcd') searches.push(action);
    return { items: [], total: 0 };
  });
  const { userPatientInformation } = account as AnyRecord;
  // Somebody is logged in here, so the scope `pat-public` below comes from the screen and not from
  // a missing account.
  setCurrentUser({ ...account, userPatientInformation: { ...userPatientInformation, isDemo: true } });
  route.params = { item: { name: 'Cardiologue', shortName: 'cardiologue', objectType: 'speciality' }, city };
  render(<PraticianSearch />, { wrapper: WithStore });
  expect(await screen.findByText(message)).toBeTruthy();
  // Lets pending work finish, so that a second search would be counted too.
  await act(async () => {});
  expect(searches).toHaveLength(1);
  expect(searches[0]).toMatchObject({
    scope: 'pat-public',
    payload: { page: 0, ts: expect.any(Number), latitude: 45.7, 'speciality.shortName': 'cardiologue' },
  });
});
