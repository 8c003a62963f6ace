import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { useAppSelector } from '@/hooks/store';
import { patActions } from '@/store/resourceActions';
import { useOpenedAppointment } from './useOpenedAppointment';

const { screen } = vi.hoisted(() => ({ screen: { isFocused: true } }));
vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<object>()),
  useIsFocused: () => screen.isFocused,
}));

function open(itemId?: string) {
  const store = startStore();
  const hold = (id: string) => act(() => void store.dispatch(patActions.appointmentsActions.setItem({ id })));
  hold('Anna');
  const { result, rerender } = renderHook(
    () => useOpenedAppointment(useAppSelector(({ appointments }) => appointments.item) ?? undefined, itemId),
    { wrapper: WithStore },
  );
  return {
    hold,
    rerender,
    store,
    current: () => result.current,
    shown: () => result.current?.id,
    held: () => store.getState().appointments.item?.id,
  };
}

it('keeps the appointment of the page in front when the answer for another page comes', () => {
  const { hold, rerender, shown, held } = open();
  hold('Léo');
  expect([shown(), held()]).toEqual(['Anna', 'Anna']);

  screen.isFocused = false;
  rerender();
  hold('Léo');
  expect(held()).toBe('Léo');
  screen.isFocused = true;
  rerender();
  expect([shown(), held()]).toEqual(['Anna', 'Anna']);
});

it("never shows another one's appointment in place of the one that a link names", () => {
  const { hold, shown } = open('Léo');
  expect(shown()).toBeUndefined();
  hold('Léo');
  expect(shown()).toBe('Léo');
});

it('tells a deleted appointment from one that is still to come, and shows what the list knows since', () => {
  const { store, hold, rerender, current } = open();
  const { setItems, removeItem } = patActions.appointmentsActions;
  screen.isFocused = false;
  hold('Léo');
  act(() => void store.dispatch(setItems([{ id: 'Anna', status: 'DELETED' }])));
  screen.isFocused = true;
  rerender();
  expect(current()?.isCancelled()).toBe(true);
  act(() => void store.dispatch(removeItem('Anna')));
  expect(current()).toBeNull();
});
