/*
 * Drives the hook with fake timers and a store with scripted replies, and records each centre that
 * is asked about. It shows that a card has to rest in view first, that an answered one is not
 * asked about twice, and that a failed one is.
 */
import { act, renderHook } from '@testing-library/react';
import type { ViewToken } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { CrudAction } from '@core/types';
import { CardHcd } from '@/models/CardHcd';
import { refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { useClosestAvailabilities } from './useClosestAvailabilities';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Centres with clientNorvelle have no booking obstacle, so each of them yields a query.
 */
const cards = ['c1', 'c2', 'c3'].map(
  (id) => new CardHcd({ type: 'CENTER', center: { id }, settings: { clientNorvelle: true } }),
);

it('asks once about each card that rests in view, and again after a failure', async () => {
  const asked: string[] = [];
  startStore((_, { payload }: CrudAction) => {
    asked.push(payload?.centerId);
    if (payload?.centerId === 'c3') throw refusal(500);
    return { availabilityCount: 0 };
  });
  const { result } = renderHook(() => useClosestAvailabilities(), {
    wrapper: WithStore,
  });
  // The default of 250 ms outlasts the hook's resting time of 200. The clock advances inside act,
  // so that replies and state updates settle before the checks.
  const show = async (positions: number[], time = 250) => {
    const viewableItems = positions.map((position) => ({ item: cards[position] }) as ViewToken<CardHcd>);
    await act(async () => {
      result.current.onViewableItemsChanged({ viewableItems });
      await vi.advanceTimersByTimeAsync(time);
    });
  };
  // 100 ms is too short: the next call clears this timer, and c1 is not asked about.
  await show([0], 100);
  await show([1, 2]);
  expect(asked).toEqual(['c2', 'c3']);
  expect(cards.map(result.current.answerOf)).toEqual([undefined, { availabilityCount: 0 }, null]);
  // c2 is skipped as answered, c1 is asked about for the first time, and c3 again because its
  // failure took it out of the asked set.
  await show([0, 1, 2]);
  expect(asked).toEqual(['c2', 'c3', 'c1', 'c3']);
});
