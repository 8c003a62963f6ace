import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { SearchList } from './SearchList';

const params = vi.hoisted(() => ({ current: {} }));
vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<object>()),
  useRoute: () => ({ params: params.current }),
}));
vi.mock('react-native-safe-area-context', async (original) => ({
  ...(await original<object>()),
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('searches for the last text of a quick typist, never for blanks, and lists what the store holds', () => {
  const searchFunction = vi.fn();
  const cleanFunction = vi.fn();
  params.current = {
    pageTitle: 'Adresse',
    searchFunction,
    cleanFunction,
    value: '10 rue X',
    searchResultStorePath: 'addresses.items',
    renderItem: ({ label }: { label: string }) => <Text>{label}</Text>,
  };
  const store = legacy_createStore(() => ({ addresses: { items: [{ label: '1 rue des Lilas' }] } }));
  const { unmount } = render(
    <Provider store={store}>
      <SearchList />
    </Provider>,
  );
  screen.getByText('1 rue des Lilas');

  const type = (text: string) =>
    fireEvent.change(screen.getByTestId('SearchList/Input'), { target: { value: text } });
  act(() => void vi.advanceTimersByTime(200));
  for (const text of ['r', 'ru', 'rue']) type(text);
  act(() => void vi.advanceTimersByTime(200));
  type('  ');
  act(() => void vi.advanceTimersByTime(200));
  expect(searchFunction.mock.calls.map(([text]) => text)).toEqual(['10 rue X', 'rue']);

  // What the store still holds then belongs to an earlier text.
  const [, answer] = searchFunction.mock.lastCall ?? [];
  act(() => answer.onSuccess([]));
  screen.getByText(/Aucun résultat/);
  expect(screen.queryByText('1 rue des Lilas')).toBeNull();
  act(() => answer.onError(new TypeError('Failed to fetch')));
  screen.getByText(/Vous n'êtes pas connecté/);
  fireEvent.click(screen.getByText('Réessayer'));
  expect(searchFunction.mock.lastCall?.[0]).toBe('rue');
  act(() => answer.onSuccess([{ label: '1 rue des Lilas' }]));
  screen.getByText('1 rue des Lilas');

  // Left there, they would be taken for the place of the next search for practitioners.
  expect(cleanFunction).not.toHaveBeenCalled();
  unmount();
  expect(cleanFunction).toHaveBeenCalled();
});
