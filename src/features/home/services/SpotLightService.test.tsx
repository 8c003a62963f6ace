import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { setCurrentUser } from '@/models/session';
import { navigation } from '@/navigation/navigation';
import { NavigationRef } from '@/services/handles';
import { account, startStore } from '@/testing/testStore';
import { Empty, stackOf, TestNavigation } from '@/testing/testScreens';
import { WithStore } from '@/testing/WithStore';
import { SpotLightService } from './SpotLightService';

const phone = vi.hoisted(() => ({ found: [] as { id: string }[], press: (_id: string): void => {} }));
vi.mock('@/platform/phoneSearch', () => ({
  phoneSearch: {
    replaceAll: async (entries: { id: string }[]) => void (phone.found = entries),
    onPress(callback: (id: string) => void) {
      phone.press = callback;
      return () => {};
    },
  },
}));

const jeanne = {
  practitionerId: 'p1',
  centerId: 'c1',
  firstName: 'Jeanne',
  lastName: 'Martin',
  centerName: 'Bellecour',
};
const paul = { practitionerId: 'p2', centerId: 'c1', lastName: 'Petit' };
const accountWith = (...favoritePractitioners: object[]) => ({
  ...account,
  userPatientInformation: { userPatientProfiles: [{ id: 'holder', favoritePractitioners }] },
});

const Screens = stackOf({ home: Empty, appointment_tunnel: Empty, entity_card: Empty });
const opened = () => NavigationRef.current?.getRootState()?.routes.map(({ name }) => name);

it('lets the phone find the favourites, and nobody after the logout', async () => {
  startStore();
  setCurrentUser(accountWith(jeanne, paul));
  render(<SpotLightService />, { wrapper: WithStore });
  expect(phone.found).toEqual([
    {
      id: 'p1-c1',
      title: 'Jeanne Martin',
      details: 'Bellecour',
      keywords: expect.arrayContaining(['médecin', 'Jeanne', 'Martin', 'Bellecour']),
    },
    expect.objectContaining({ id: 'p2-c1', title: 'Petit', details: '' }),
  ]);
  act(() => setCurrentUser(accountWith(paul)));
  expect(phone.found).toHaveLength(1);
  act(() => setCurrentUser(null));
  expect(phone.found).toEqual([]);
});

it('opens the page of who was pressed, once, above what was open', () => {
  startStore();
  setCurrentUser(accountWith(jeanne, paul));
  render(
    <WithStore>
      <TestNavigation screens={Screens} />
      <SpotLightService />
    </WithStore>,
  );
  act(() => navigation.push('appointment_tunnel'));
  const press = (id: string) => act(() => phone.press(id));

  press('p9-c1');
  expect(opened()).toEqual(['home', 'appointment_tunnel']);
  press('p1-c1');
  press('p1-c1');
  expect(opened()).toEqual(['home', 'appointment_tunnel', 'entity_card']);
  press('p2-c1');
  expect(NavigationRef.current?.getCurrentRoute()?.params).toMatchObject({ item: { practitionerId: 'p2' } });
  act(() => navigation.pop(2));
  press('p1-c1');
  expect(opened()).toEqual(['home', 'appointment_tunnel', 'entity_card']);
});
