import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { act, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { useBrowserBack } from '@/hooks/useBrowserBack';
import { NavigationRef } from '@/services/handles';
import { BrowserHistory } from './browserHistory';
import { navigation } from './navigation';
import { Empty, stackOf, TestNavigation } from '@/testing/testScreens';

const Tabs = createBottomTabNavigator();
const Home = stackOf({ home: Empty, appointments: Empty, entity_card: Empty });
const Tlc = stackOf({ tlc_find: Empty, tlc_tunnel: Empty, tlc_start: Empty });
const TabScreens = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="home" component={Home} />
    <Tabs.Screen name="tlc" component={Tlc} />
  </Tabs.Navigator>
);
const Root = stackOf({ Main: TabScreens, AppointmentDetailsModal: Empty });
const App = () => (
  <>
    <BrowserHistory />
    <Root />
  </>
);

const item = { id: 'card1' };
const openAppointment = [
  () => navigation.navigate('appointments'),
  () => navigation.navigate('AppointmentDetailsModal'),
];
const openSession = [() => navigation.navigate('tlc.tlc_tunnel'), () => navigation.navigate('tlc_start')];

/** Also on a busy machine. */
const soon = { timeout: 10_000 };

/** The screen in front, and how many presses the browser still has for the app. */
const shows = (screen: string, presses: number) =>
  waitFor(
    () => expect([navigation.getRouteName(), window.history.state]).toEqual([screen, { place: presses }]),
    soon,
  );

/** The browser keeps its entries from one test to the next, as it does when a page is loaded again. */
beforeEach(async () => {
  render(<TestNavigation screens={App} />);
  await shows('home', 0);
});

it.each([
  {
    way: 'from above the tabs into one',
    moves: [...openAppointment, () => navigation.push('entity_card', { item })],
    screens: ['entity_card', 'appointments', 'home'],
  },
  {
    way: 'into a later screen of another tab',
    moves: [() => navigation.navigate('tlc.tlc_tunnel')],
    screens: ['tlc_tunnel', 'tlc_find', 'home'],
  },
  {
    way: 'from above the tabs to another one',
    moves: [...openAppointment, () => navigation.navigate('tlc')],
    screens: ['tlc_find', 'appointments', 'home'],
  },
  {
    way: 'out of a tab whose screens close',
    moves: [
      ...openSession,
      () => {
        navigation.pop(2);
        navigation.backToHome();
      },
    ],
    screens: ['home'],
  },
])("takes one step for each press of the browser's back button: $way", async ({ moves, screens }) => {
  for (const move of moves) act(move);
  for (const [index, screen] of screens.entries()) {
    if (index) window.history.back();
    await shows(screen, screens.length - 1 - index);
  }
});

it('stays on a screen that keeps itself open, and asks it again at the next press', async () => {
  for (const move of openAppointment) act(move);
  await shows('AppointmentDetailsModal', 2);
  const entries = window.history.length;
  const pushState = vi.spyOn(window.history, 'pushState');
  const goBack = vi.spyOn(NavigationRef.current!, 'goBack').mockImplementation(() => {});
  for (const presses of [1, 2]) {
    window.history.back();
    await waitFor(() => expect(goBack).toHaveBeenCalledTimes(presses), soon);
    await shows('AppointmentDetailsModal', 2);
  }
  // A browser passes over entries that a page adds without a touch.
  expect(pushState).not.toHaveBeenCalled();
  goBack.mockRestore();
  window.history.back();
  await shows('appointments', 1);
  expect(window.history.length).toBe(entries);
});

function Layer({ name }: { name: string }) {
  const [isOpen, setOpen] = useState(true);
  useBrowserBack(isOpen, () => setOpen(false));
  return isOpen && <p>{name}</p>;
}

it.each([
  { page: 'home', moves: [], covered: 1 },
  { page: 'AppointmentDetailsModal', moves: openAppointment, covered: 2 },
])('closes what lies over $page one by one, and stays on the page', async ({ page, moves, covered }) => {
  for (const move of moves) act(move);
  render(
    <>
      <Layer name="sheet" />
      <Layer name="dialog" />
    </>,
  );
  await shows(page, covered);
  window.history.back();
  await waitFor(() => expect(screen.queryByText('dialog')).toBeNull(), soon);
  await shows(page, covered);
  screen.getByText('sheet');
  window.history.back();
  await waitFor(() => expect(screen.queryByText('sheet')).toBeNull(), soon);
  await shows(page, moves.length);
});

it('goes forward to what was left, until the session ends', async () => {
  for (const move of openAppointment) act(move);
  await shows('AppointmentDetailsModal', 2);
  window.history.go(-2);
  await shows('home', 0);
  window.history.forward();
  await shows('appointments', 1);
  window.history.back();
  await shows('home', 0);
  act(() => NavigationRef.current?.resetRoot({ routes: [{ name: 'Main' }] }));
  const handleMove = vi.fn();
  window.addEventListener('popstate', handleMove);
  window.history.forward();
  await waitFor(() => expect(handleMove).toHaveBeenCalled(), soon);
  await shows('home', 0);
  window.removeEventListener('popstate', handleMove);
});
