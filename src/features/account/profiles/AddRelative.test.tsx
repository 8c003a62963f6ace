import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setCurrentUser } from '@/models/session';
import { account, refusal, startStore } from '@/models/testStore';
import { ReduxStore } from '@/services/handles';
import { AddRelative, type AddRelativeParams } from './AddRelative';

const navigation = vi.hoisted(() => ({
  setOptions: () => {},
  isFocused: () => true,
  canGoBack: () => true,
  goBack: vi.fn(),
}));
vi.mock('@react-navigation/native', () => ({ useNavigation: () => navigation }));
vi.mock('@/navigation/navigation', () => ({ navigation: {} }));
vi.mock('../shared/AccountPage', () => ({ AccountPage: ({ children }: { children: unknown }) => children }));
vi.mock('./FormPatAddRelative', () => ({
  FormPatAddRelative: ({ handleSubmit }: { handleSubmit: (values: object) => void }) => (
    <button onClick={() => handleSubmit({ firstName: 'Zoé' })}>Enregistrer</button>
  ),
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const edited = { id: '2', firstName: 'Léo' };
const fromChooser = { isFromTlc: true };

it.each<[string, AddRelativeParams, number, Error | null, number | null]>([
  ['closes soon after a creation', {}, 100, null, 350],
  ['closes after an update, once its message was seen', { initialValues: edited }, 100, null, 1600],
  ['shows a patient chooser its new choice before it closes', fromChooser, 100, null, 2000],
  ['waits for a slow server', fromChooser, 3000, null, 3250],
  ['stays open with what was typed when the profile is refused', {}, 100, refusal(409), null],
])('%s', async (_, params, latency, failure, closedAt) => {
  startStore(async (request) => {
    if (!request.includes('profiles')) return {};
    await new Promise((resolve) => setTimeout(resolve, latency));
    if (failure) throw failure;
    return { id: 'new' };
  });
  setCurrentUser(account);
  navigation.goBack.mockClear();
  const onSuccess = vi.fn();
  render(
    <Provider store={ReduxStore.current as never}>
      <AddRelative route={{ params: { ...params, onSuccess } }} />
    </Provider>,
  );
  const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

  fireEvent.click(screen.getByText('Enregistrer'));
  await pass((closedAt ?? 5000) - 20);
  expect(navigation.goBack).not.toHaveBeenCalled();
  await pass(5000);
  expect(navigation.goBack).toHaveBeenCalledTimes(closedAt ? 1 : 0);
  const created = !failure && !params.initialValues;
  expect(onSuccess.mock.calls).toEqual(created ? [[expect.objectContaining({ id: 'new' })]] : []);
});
