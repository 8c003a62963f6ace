import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setCurrentUser } from '@/models/session';
import { account, refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import type { AddRelativeParams } from '@/navigation/routeParams';
import { AddRelative } from './AddRelative';
import type { FormPatAddRelativeProps } from './FormPatAddRelative';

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
  FormPatAddRelative: ({ handleSubmit, initialValues }: FormPatAddRelativeProps) => (
    <button
      title={initialValues ? [initialValues.firstName, initialValues.address?.city].join(' ') : undefined}
      onClick={() => handleSubmit({ firstName: 'Zoé', lastName: 'Roy', birthDate: '2015-03-02' })}
    >
      Enregistrer
    </button>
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
    <WithStore>
      <AddRelative route={{ params: { ...params, onSuccess } }} />
    </WithStore>,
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

it('takes a profile for created whose answer was lost or empty, and a double for refused', async () => {
  const lost = new TypeError('Failed to fetch');
  const taken = refusal(409, 'PROFILE_ALREADY_EXISTS');
  const zoe = { id: 'new', firstName: 'ZOÉ ', lastName: 'Roy', birthDate: '2015-03-02' };
  const [holder] = account.userPatientInformation.userPatientProfiles;
  const saved = { id: account.id, userPatientInformation: { userPatientProfiles: [holder, zoe] } };

  for (const [failure, known, isCreated] of [
    [lost, account, true],
    [undefined, account, true],
    [taken, account, true],
    [taken, { ...account, ...saved }, false],
  ] as const) {
    const { getState } = startStore((request) => {
      if (!request.includes('profiles')) return saved;
      if (failure) throw failure;
      return {};
    });
    setCurrentUser(known);
    const onSuccess = vi.fn();
    const { unmount } = render(
      <WithStore>
        <AddRelative route={{ params: { onSuccess } }} />
      </WithStore>,
    );
    fireEvent.click(screen.getByText('Enregistrer'));
    await act(() => vi.advanceTimersByTimeAsync(1000));
    expect(onSuccess).toHaveBeenCalledTimes(isCreated ? 1 : 0);
    expect(Boolean(getState().overlay.modal)).toBe(!isCreated);
    unmount();
  }
});

it.each([
  ['closes', 'Zoé', 1],
  ['stays open', 'Léo', 0],
])('%s when the answer to a change was lost and the account then names %s', async (_, firstName, closed) => {
  const stored = { id: '2', firstName, lastName: 'Roy', birthDate: '2015-03-02' };
  startStore((request) => {
    if (request.includes('profiles')) throw new TypeError('Failed to fetch');
    return { userPatientInformation: { userPatientProfiles: [stored] } };
  });
  setCurrentUser(account);
  navigation.goBack.mockClear();
  render(<AddRelative route={{ params: { initialValues: edited } }} />, { wrapper: WithStore });
  fireEvent.click(screen.getByText('Enregistrer'));
  await act(() => vi.advanceTimersByTimeAsync(3000));
  expect(navigation.goBack).toHaveBeenCalledTimes(closed);
});

it('saves its changes alone over a profile that another device has saved since, once it has read that', async () => {
  const newest = { ...edited, firstName: 'Léon', healthId: '1160375123456', isAld: true };
  const saved: unknown[] = [];
  let isLost = true;
  startStore((request, { payload }) => {
    if (request.includes('profiles')) saved.push(payload?.data);
    else if (isLost) throw new TypeError('Failed to fetch');
    return { userPatientInformation: { userPatientProfiles: [newest] } };
  });
  setCurrentUser(account);
  render(<AddRelative route={{ params: { initialValues: edited } }} />, { wrapper: WithStore });
  const save = () => {
    fireEvent.click(screen.getByText('Enregistrer'));
    return act(() => vi.advanceTimersByTimeAsync(100));
  };
  await save();
  expect(saved).toEqual([]);
  isLost = false;
  await save();
  expect(saved).toEqual([expect.objectContaining({ ...newest, firstName: 'Zoé', lastName: 'Roy' })]);
});

it("never offers one person's data to be saved as another's", () => {
  startStore();
  const [holder] = account.userPatientInformation.userPatientProfiles;
  setCurrentUser({
    ...account,
    userPatientInformation: { userPatientProfiles: [{ ...holder, address: { city: 'Paris' } }] },
  });
  const page = (firstName: string) => (
    <AddRelative
      route={{ params: { initialValues: { id: firstName, firstName, address: { city: 'Lyon' } } } }}
    />
  );
  const { rerender } = render(page('Anna'), { wrapper: WithStore });
  rerender(page('Léo'));
  expect(screen.getByText('Enregistrer').title).toBe('Léo Lyon');
});
