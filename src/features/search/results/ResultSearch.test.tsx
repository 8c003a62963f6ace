import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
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
