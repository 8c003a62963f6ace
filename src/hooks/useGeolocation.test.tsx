import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { beforeEach, expect, it, vi } from 'vitest';
import type { AddressRecord } from '@core/addresses/place';
import { findPlaces } from '@/services/findPlaces';
import { geolocalisation } from '@/services/geolocation';
import { messageError } from '@/services/messages';
import { permissionRequest } from '@/services/permissions';
import { rootReducer } from '@/store/rootReducer';
import { searchActions } from '@/store/slices/mainSearch';
import { setPermissionStatus } from '@/store/slices/permissions';
import { useGeolocation } from './useGeolocation';

vi.mock('@/services/findPlaces');
vi.mock('@/services/geolocation');
vi.mock('@/services/messages');
vi.mock('@/services/permissions', () => ({
  PERMISSIONS_KELVO: { LOCATION: { _ID: 'LOCATION' } },
  permissionRequest: vi.fn(async () => true),
}));

const place = (city: string) => ({ city, id: city }) as AddressRecord;
const position = { coords: { latitude: 45.7, longitude: 4.8 } };

function open({ isGranted = true } = {}) {
  const store = createStore(rootReducer);
  store.dispatch(setPermissionStatus('LOCATION', isGranted));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result, unmount } = renderHook(useGeolocation, { wrapper });
  return {
    store,
    leave: unmount,
    getPosition: (callback = vi.fn(), onLost?: () => void) =>
      act(async () => result.current[0](callback, onLost)),
    chosen: () => store.getState().mainSearch.location.item,
    isLoading: () => result.current[4],
  };
}

beforeEach(() => {
  vi.clearAllMocks();
  vi.mocked(geolocalisation).mockImplementation((onSuccess) => onSuccess?.(position as never));
});

it.each([
  { what: 'the place found', found: [[place('Lyon')]], chosen: { city: 'Lyon' }, isTold: true },
  { what: 'Paris when nothing is there', found: [[], [place('Paris')]], chosen: { city: 'Paris' } },
  {
    what: 'the bare position when nobody could be asked',
    found: [undefined],
    chosen: { city: null, ...position.coords },
  },
])('searches at $what', async ({ found, chosen, isTold = false }) => {
  for (const places of found) vi.mocked(findPlaces).mockResolvedValueOnce(places);
  const screen = open();
  const callback = vi.fn();
  await screen.getPosition(callback);
  expect(screen.chosen()).toMatchObject(chosen);
  expect(callback).toHaveBeenCalledTimes(isTold ? 1 : 0);
  expect(screen.isLoading()).toBe(false);
});

it('leaves a place alone that was chosen while the position was looked up', async () => {
  let answer: (places: AddressRecord[]) => void = () => {};
  vi.mocked(findPlaces).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const screen = open();
  await screen.getPosition();
  expect(screen.isLoading()).toBe(true);
  act(() => void screen.store.dispatch(searchActions.location.setItem(place('Nantes'))));
  await act(async () => answer([place('Lyon')]));
  expect(screen.chosen()).toMatchObject({ city: 'Nantes' });
});

it('waits for the permission, also when its screen has gone, and then looks once', async () => {
  vi.mocked(findPlaces).mockResolvedValue([place('Lyon')]);
  const screen = open({ isGranted: false });
  await screen.getPosition();
  screen.leave();
  expect(permissionRequest).toHaveBeenCalledTimes(1);
  expect(geolocalisation).not.toHaveBeenCalled();
  await act(async () => screen.store.dispatch(setPermissionStatus('LOCATION', true)));
  expect(geolocalisation).toHaveBeenCalledTimes(1);
  expect(screen.chosen()).toMatchObject({ city: 'Lyon' });
});

it.each([
  [1, /^Veuillez nous autoriser/],
  [2, /^Nous n'avons pas réussi à vous localiser/],
])('says why there is no position (%i), before the patient is asked for a place', async (code, text) => {
  vi.mocked(geolocalisation).mockImplementation((_, onFailure) => onFailure?.({ code, message: '' }));
  const screen = open();
  const ask = vi.fn();
  await screen.getPosition(undefined, ask);
  const [told, readOn] = vi.mocked(messageError).mock.lastCall ?? [];
  expect(told).toMatch(text);
  expect([ask.mock.calls.length, screen.isLoading()]).toEqual([0, false]);
  (readOn as () => void)();
  expect(ask).toHaveBeenCalledOnce();
});
