import { render, screen } from '@testing-library/react';
import { useEffect, type EffectCallback } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, it, vi } from 'vitest';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { EntitySheet } from './EntitySheet';

const route = vi.hoisted(() => ({ name: 'entity_card', params: {} }));
vi.mock('@react-navigation/native', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  useFocusEffect: (effect: EffectCallback) => useEffect(effect, [effect]),
  useRoute: () => route,
}));
// Nothing scrolls here.
vi.mock('./headers/usePatHeaderSheetAnimation', () => ({
  HEADER_HEIGHT: 100,
  usePatHeaderSheetAnimation: () => [undefined, {}],
}));

it('becomes the page of whoever it is asked to show next', async () => {
  startStore((_request, { payload }) => ({
    items: [{ id: payload?.centerId, type: 'CENTER', center: { name: `Centre ${payload?.centerId}` } }],
  }));
  const page = (id: string) => {
    route.params = { item: { id } };
    return (
      <WithStore>
        <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
          <EntitySheet />
        </SafeAreaInsetsContext>
      </WithStore>
    );
  };
  const { rerender } = render(page('1'));
  expect(await screen.findAllByText('Centre 1')).not.toHaveLength(0);
  rerender(page('2'));
  expect(await screen.findAllByText('Centre 2')).not.toHaveLength(0);
  expect(screen.queryByText('Centre 1')).toBeNull();
});
