import { fireEvent, render, screen } from '@testing-library/react';
import { useEffect, type EffectCallback } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, it, vi } from 'vitest';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { navigation } from '@/navigation/navigation';
import { EntitySheet } from './EntitySheet';

const route = vi.hoisted(() => ({ name: 'entity_card', params: {} }));
vi.mock('@react-navigation/native', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  useFocusEffect: (effect: EffectCallback) => useEffect(effect, [effect]),
  useNavigation: () => ({}),
  useRoute: () => route,
}));
// Nothing scrolls here.
vi.mock('./headers/usePatHeaderSheetAnimation', () => ({
  HEADER_HEIGHT: 100,
  usePatHeaderSheetAnimation: () => [undefined, {}],
}));

const draw = (item: object) => {
  route.params = { item };
  return (
    <WithStore>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <EntitySheet />
      </SafeAreaInsetsContext>
    </WithStore>
  );
};

it('becomes the page of whoever it is asked to show next', async () => {
  startStore((_request, { payload }) => ({
    items: [{ id: payload?.centerId, type: 'CENTER', center: { name: `Centre ${payload?.centerId}` } }],
  }));
  const { rerender } = render(draw({ id: '1' }));
  expect(await screen.findAllByText('Centre 1')).not.toHaveLength(0);
  rerender(draw({ id: '2' }));
  expect(await screen.findAllByText('Centre 2')).not.toHaveLength(0);
  expect(screen.queryByText('Centre 1')).toBeNull();
});

it.each(['entity_card', 'entity_card_modal'])('leads to each place of a practitioner on %s', async (name) => {
  route.name = name;
  const cards = ['Centre', 'Clinique'].map((place) => ({
    type: 'PRACTITIONER',
    center: { id: place, name: place, isDefault: place === 'Centre' },
  }));
  startStore(() => ({ items: cards }));
  const replace = vi.spyOn(navigation, 'replace').mockImplementation(() => {});
  render(draw({ type: 'PRACTITIONER', url: 'anne' }));
  fireEvent.click(await screen.findByLabelText('Lieu 2 : Clinique'));
  expect(replace).toHaveBeenLastCalledWith(name, {
    item: expect.objectContaining({ center: expect.objectContaining({ id: 'Clinique' }) }),
    disableAnimation: true,
  });
});
