/*
 * Drives the calendar hook against a test store, first through page turns with a refusal among
 * them, then through a stay in the background. Page number and first day are checked together,
 * since a turn may change both or neither.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { CrudAction } from '@core/types';
import { settle } from '@core/workers/testRig';
import { CardHcd } from '@/models/CardHcd';
import { refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { setAnythingInGlobalReducer } from '@/store/slices/globalActions';
import { useAvailabilitiesCalendar } from './useAvailabilitiesCalendar';

const slots = [{ id: 'slot', startDateTime: '2024-05-13T07:30:00Z' }];
const card = new CardHcd({ center: { id: 'c1' }, professional: { practitionerId: 'p1' } }, [
  { id: '2024-05-13', availabilities: slots },
]);

const openCalendar = () =>
  renderHook(() => useAvailabilitiesCalendar(card), {
    wrapper: WithStore,
  });

it('keeps its page number in step with the days it shows', async () => {
  const asked: unknown[] = [];
  let isRefusing = false;
  startStore((_, { payload }: CrudAction) => {
    asked.push(payload?.from);
    if (isRefusing) throw refusal(500);
    return { items: [] };
  });
  const { result } = openCalendar();
  // All steps of one call run in the same `act`, before a new render, so they see the same shown
  // page.
  const press = async (...steps: (1 | -1)[]) => {
    act(() => steps.forEach((step) => result.current.turn(step)));
    await act(settle);
    return [result.current.number, result.current.page?.days[0]];
  };

  await act(settle);
  expect(result.current.page?.days[0]).toBe('2024-05-13');
  // There is nothing before page 0: the press stops before a request, and `asked` has no entry for
  // it.
  expect(await press(-1)).toEqual([0, '2024-05-13']);
  // The second press comes while the first one's read is running and is dropped, which gives page
  // 1 and not 2.
  expect(await press(1, 1)).toEqual([1, '2024-05-18']);
  isRefusing = true;
  expect(await press(1)).toEqual([1, '2024-05-18']);
  expect(result.current.failure).toMatchObject({ status: 500 });
  isRefusing = false;
  // The refused turn left page 1 in place, so the same press asks for the 23rd once more. That is
  // why this day is in `asked` twice.
  expect(await press(1)).toEqual([2, '2024-05-23']);
  expect(await press(-1)).toEqual([1, '2024-05-18']);
  expect(asked).toEqual([
    '2024-05-13T07:30:00Z',
    '2024-05-18T00:00:00Z',
    '2024-05-23T00:00:00Z',
    '2024-05-23T00:00:00Z',
    '2024-05-18T00:00:00Z',
  ]);
});

it('shows no time that has passed during a long absence', async () => {
  vi.setSystemTime('2024-05-13T07:00:00Z');
  // These UTC times have one format, so comparing them as text compares them in time. The slot is
  // only answered to a request from 07:30 or earlier.
  const { dispatch } = startStore((_, { payload }: CrudAction) => ({
    items: payload?.from > '2024-05-13T07:30:00Z' ? [] : [{ id: '2024-05-13', availabilities: slots }],
  }));
  const { result } = openCalendar();
  const countTimes = () => result.current.page?.rows[0]?.length;
  await waitFor(() => expect(countTimes()).toBe(1));

  const appIs = (state: string) => act(() => void dispatch(setAnythingInGlobalReducer('appState', state)));
  appIs('active');
  appIs('background');
  vi.setSystemTime('2024-05-13T10:00:00Z');
  appIs('active');
  // On return the start of 07:30 has passed, and the hook asks from 10:00. The day stays, with no
  // times left in its row.
  await waitFor(() => expect(countTimes()).toBe(0));
  expect(result.current.page?.days[0]).toBe('2024-05-13');
  vi.useRealTimers();
});
