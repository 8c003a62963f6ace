import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { User } from '@/models/User';
import { navigation } from '@/navigation/navigation';
import { useLogin } from './useLogin';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const signedIn = { token: 't', isConfirmed: true, userPatientInformation: { userPatientProfiles: [{}] } };

it.each([
  ['nobody', null, false],
  ['a login whose registration is not finished', new User({ token: 't' }), false],
  ['the bare record of a login under way', signedIn, false],
  ['an account', new User(signedIn), true],
])('asks %s for a login unless signed in', (_, item, isSignedIn) => {
  const navigate = vi.spyOn(navigation, 'navigate').mockImplementation(() => {});
  const store = createStore(() => ({ users: { item } }));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const [requireLogin, isLoggedIn, token] = renderHook(useLogin, { wrapper }).result.current;
  expect([isLoggedIn, token]).toEqual([isSignedIn, item?.token]);

  requireLogin();
  vi.advanceTimersByTime(200);
  expect(navigate.mock.calls).toEqual(isSignedIn ? [] : [['login']]);
  navigate.mockRestore();
});
