import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { searchActions } from '@/store/slices/mainSearch';
import { hideOverlay } from '@/store/slices/overlay';
import { setPermissionStatus } from '@/store/slices/permissions';
import { ResultSearch } from './ResultSearch';

const screen = vi.hoisted(() => ({ isFocused: vi.fn(() => true) }));
vi.mock('@react-navigation/native', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  useNavigation: () => screen,
  useRoute: () => ({ params: { name: 'Cardiologue' } }),
}));
vi.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0 }) }));
vi.mock('@/services/geolocation', () => ({ geolocalisation: () => {} }));
vi.mock('./HeaderResultSearch', () => ({ HeaderResultSearch: () => null }));
vi.mock('./ResultsShell', () => ({ ResultsShell: () => null }));

it('asks where to search, but not from below another screen', () => {
  const { dispatch, getState } = startStore();
  const isAsking = () => {
    const sheet = getState().overlay.bottomSheetV2;
    return sheet && sheet.triggerOpen;
  };
  render(<ResultSearch />, { wrapper: WithStore });
  expect(isAsking()).toBe(true);

  screen.isFocused.mockReturnValue(false);
  act(() => {
    dispatch(hideOverlay('bottomSheetV2'));
    dispatch(setPermissionStatus('LOCATION', true));
  });
  act(() => void dispatch(setPermissionStatus('LOCATION', false)));
  expect(isAsking()).toBe(false);
});

it('notes a search once its place is settled', () => {
  screen.isFocused.mockReturnValue(true);
  const { dispatch, getState } = startStore();
  const noted = () => getState().mainSearch.recents.items.map(({ addresse }) => addresse && addresse.city);
  dispatch(searchActions.hcdItem.setItem({ name: 'Cardiologue' }));
  dispatch(searchActions.location.setItem({ city: 'Lyon' }));
  render(<ResultSearch />, { wrapper: WithStore });
  // The sheet asks whether it is to be somewhere else.
  expect(noted()).toEqual([]);
  act(() => {
    dispatch(searchActions.location.setItem({ city: 'Paris' }));
    dispatch(hideOverlay('bottomSheetV2'));
  });
  expect(noted()).toEqual(['Paris']);
});
