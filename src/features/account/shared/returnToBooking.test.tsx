import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { act, render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { navigation } from '@/navigation/navigation';
import { APPOINTMENT_TUNNEL, HOME, LOGIN, MAIN_SEARCH } from '@/navigation/routes';
import { Empty, stackOf, TestNavigation } from '@/testing/testScreens';
import { NavigationRef } from '@/services/handles';
import { returnToBooking } from './returnToBooking';

const Tabs = createBottomTabNavigator();
const HomeStack = stackOf({ [HOME]: Empty, [APPOINTMENT_TUNNEL]: Empty });
const SearchStack = stackOf({ [MAIN_SEARCH]: Empty, [APPOINTMENT_TUNNEL]: Empty });
const TabScreens = () => (
  <Tabs.Navigator>
    <Tabs.Screen name={HOME} component={HomeStack} />
    <Tabs.Screen name={MAIN_SEARCH} component={SearchStack} />
    <Tabs.Screen name={LOGIN} component={Empty} />
  </Tabs.Navigator>
);
const Root = stackOf({ Main: TabScreens });

it.each([HOME, MAIN_SEARCH] as const)(
  'finds the booking that waits in the tab "%s", and stays there',
  (tab) => {
    render(<TestNavigation screens={Root} />);
    const isInFront = () => NavigationRef.current?.getCurrentRoute()?.name === APPOINTMENT_TUNNEL;
    act(() => navigation.navigate(tab));
    act(() => navigation.push(APPOINTMENT_TUNNEL));
    act(() => navigation.navigate(LOGIN));
    expect(isInFront()).toBe(false);
    act(returnToBooking);
    expect(isInFront()).toBe(true);
    act(returnToBooking);
    expect(isInFront()).toBe(true);
  },
);
