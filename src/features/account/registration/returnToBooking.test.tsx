import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { navigation } from '@/navigation/navigation';
import { APPOINTMENT_TUNNEL, HOME, LOGIN, MAIN_SEARCH } from '@/navigation/routes';
import { NavigationRef } from '@/services/handles';
import { returnToBooking } from './returnToBooking';

const Screen = () => null;

const stackOf = (...names: string[]) => {
  const Stack = createNativeStackNavigator();
  return () => (
    <Stack.Navigator>
      {names.map((name) => (
        <Stack.Screen key={name} name={name} component={Screen} />
      ))}
    </Stack.Navigator>
  );
};

const Tabs = createBottomTabNavigator();
const HomeStack = stackOf(HOME, APPOINTMENT_TUNNEL);
const SearchStack = stackOf(MAIN_SEARCH, APPOINTMENT_TUNNEL);
const Root = createNativeStackNavigator();
const TabScreens = () => (
  <Tabs.Navigator>
    <Tabs.Screen name={HOME} component={HomeStack} />
    <Tabs.Screen name={MAIN_SEARCH} component={SearchStack} />
    <Tabs.Screen name={LOGIN} component={Screen} />
  </Tabs.Navigator>
);

it.each([HOME, MAIN_SEARCH])('finds the booking that waits in the tab "%s", and stays there', (tab) => {
  render(
    <NavigationContainer
      ref={(container) => {
        NavigationRef.current = container;
      }}
    >
      <Root.Navigator>
        <Root.Screen name="Main" component={TabScreens} />
      </Root.Navigator>
    </NavigationContainer>,
  );
  const isInFront = () => NavigationRef.current?.getCurrentRoute()?.name === APPOINTMENT_TUNNEL;
  act(() => navigation.navigate(tab));
  act(() => navigation.push(APPOINTMENT_TUNNEL));
  act(() => navigation.navigate(LOGIN));
  expect(isInFront()).toBe(false);
  act(returnToBooking);
  expect(isInFront()).toBe(true);
  act(returnToBooking);
  expect(isInFront()).toBe(true);
});
