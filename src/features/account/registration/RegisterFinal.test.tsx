import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { useLogin } from '@/hooks/useLogin';
import { setCurrentUser } from '@/models/session';
import { account, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { navigation } from '@/navigation/navigation';
import { APPOINTMENT_TUNNEL, HOME, LOGIN, MAIN_SEARCH, OTHER, REGISTER_FINAL } from '@/navigation/routes';
import { Empty, stackOf, TestNavigation } from '@/testing/testScreens';
import { NavigationRef } from '@/services/handles';
import { RegisterFinal } from './RegisterFinal';

vi.mock('../shared/AccountPage', () => ({ AccountPage: ({ children }: { children: unknown }) => children }));
vi.mock('../profiles/FormPatAddRelative', () => ({
  FormPatAddRelative: ({ handleSubmit }: { handleSubmit: (values: object) => void }) => (
    <button onClick={() => handleSubmit({ firstName: 'Zoé' })}>Enregistrer</button>
  ),
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const Tabs = createBottomTabNavigator();
const Search = stackOf({ [MAIN_SEARCH]: Empty, [APPOINTMENT_TUNNEL]: Empty });
const Login = stackOf({ [LOGIN]: Empty, [REGISTER_FINAL]: RegisterFinal });

/** As in the app, the way in gives its tab to the account once a patient is signed in. */
function TabScreens() {
  const [, isLoggedIn] = useLogin();
  return (
    <Tabs.Navigator>
      <Tabs.Screen name={HOME} component={Empty} />
      <Tabs.Screen name={MAIN_SEARCH} component={Search} />
      {isLoggedIn ? (
        <Tabs.Screen name={OTHER} component={Empty} />
      ) : (
        <Tabs.Screen name={LOGIN} component={Login} />
      )}
    </Tabs.Navigator>
  );
}
const Root = stackOf({ Main: TabScreens });

it.each([
  { patient: 'waits', doNotRedirectHome: true, latency: 50, end: APPOINTMENT_TUNNEL },
  { patient: 'waits', doNotRedirectHome: true, latency: 900, end: APPOINTMENT_TUNNEL },
  { patient: 'waits', latency: 50, end: APPOINTMENT_TUNNEL },
  { patient: 'goes elsewhere', tab: MAIN_SEARCH, latency: 50, end: APPOINTMENT_TUNNEL },
  { patient: 'goes elsewhere', tab: HOME, doNotRedirectHome: true, latency: 900, end: HOME },
] as const)(
  'ends at "$end" for who $patient while the account is read again for $latency ms',
  async ({ latency, end, ...way }) => {
    const { doNotRedirectHome, tab }: { doNotRedirectHome?: true; tab?: typeof MAIN_SEARCH | typeof HOME } =
      way;
    startStore(async (request) => {
      if (request.includes('profiles')) return { id: 'holder', isDefault: true };
      await new Promise((resolve) => setTimeout(resolve, latency));
      return account;
    });
    setCurrentUser({ ...account, userPatientInformation: { userPatientProfiles: [] } });
    render(
      <WithStore>
        <TestNavigation screens={Root} />
      </WithStore>,
    );
    act(() => navigation.navigate(MAIN_SEARCH));
    act(() => navigation.push(APPOINTMENT_TUNNEL));
    act(() => navigation.navigate(`${LOGIN}.${REGISTER_FINAL}`, { doNotRedirectHome }));
    fireEvent.click(screen.getByText('Enregistrer'));
    if (tab) act(() => navigation.navigate(tab));
    await act(() => vi.advanceTimersByTimeAsync(3000));
    expect(NavigationRef.current?.getCurrentRoute()?.name).toBe(end);
  },
);
