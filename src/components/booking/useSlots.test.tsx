/*
 * Checks the reading of slots on its own and through the hook, with a function in each test
 * playing the platform. The hook's tests hold answers back, write to the store from outside and
 * move the clock, to see which days stay on show.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { setAnythingInGlobalReducer } from '@/store/slices/globalActions';
import { patActions } from '@/store/resourceActions';
import { readSlots, useSlots } from './useSlots';

const subject = { centerId: 'c1', reasonId: 'r2', reasonName: 'Première consultation' };
/**
 * The slot already carries the reason r2, so reading adds nothing and the days can be compared as
 * they are.
 */
const dayOf = (id: string) => ({ id, availabilities: [{ id, consultationReasonId: 'r2' }] });

// One test moves the clock; the next must not start with it.
afterEach(() => void vi.useRealTimers());

/**
 * Not loaded by a host, the hook reads its first days itself. The far date keeps firstDayToAsk
 * from replacing it with today.
 */
const openList = () =>
  renderHook(() => useSlots(subject, { firstDay: '2999-01-01', isLoadedByHost: false }), {
    wrapper: WithStore,
  }).result;

it("asks for the chosen reason's slots where other specialities have one of the same name", async () => {
  const { dispatch } = startStore((request, { payload }) =>
    request.includes('consultation-reason')
      ? { items: [{ id: 'r1' }, { id: 'r2' }] }
      : { items: [{ id: '2024-05-10', availabilities: [{ id: payload?.consultationReasonId }] }] },
  );
  const [day] = await readSlots(dispatch, subject, 'day');
  // The answer named no reason for the slot, so the reading filled in the one it had asked with.
  expect(day?.availabilities).toEqual([{ id: 'r2', consultationReasonId: 'r2' }]);
});

it('keeps the newer slots when the older answer comes last', async () => {
  let answerFirst: ((answer: unknown) => void) | undefined;
  startStore((request, { payload }) => {
    if (request.includes('consultation-reason')) return { items: [] };
    if (payload?.from === 'later') return { items: [dayOf('later')] };
    return new Promise((resolve) => {
      answerFirst = resolve;
    });
  });
  const list = openList();
  // The older request must be waiting before the newer one is made, or there would be no race.
  await waitFor(() => expect(answerFirst).toBeDefined());
  act(() => list.current.ask('later'));
  await waitFor(() => expect(list.current.days).toEqual([dayOf('later')]));
  // The asynchronous act lets the late answer run its course before the check, which could
  // otherwise pass too early.
  await act(async () => answerFirst?.({ items: [dayOf('first')] }));
  expect(list.current.days).toEqual([dayOf('later')]);
});

it('reads its slots again after a long absence, and shows those of no other screen', async () => {
  // Read anew at each request, so a later assignment changes the next answer.
  let free = [dayOf('2999-01-01'), dayOf('2999-01-02')];
  const { dispatch } = startStore((request) => ({
    items: request.includes('consultation-reason') ? [] : free,
  }));
  const list = openList();
  await waitFor(() => expect(list.current.days).toEqual(free));
  // Another screen writes to the shared list of the store; the hook keeps the days it read itself.
  act(() => void dispatch(patActions.availabilitiesActions.setItems([dayOf('another')])));
  expect(list.current.days).toEqual(free);

  const appIs = (state: string) => act(() => void dispatch(setAnythingInGlobalReducer('appState', state)));
  appIs('active');
  appIs('background');
  free = [dayOf('2999-01-02')];
  // An hour goes by between leaving the app and coming back.
  vi.setSystemTime(Date.now() + 3_600_000);
  appIs('active');
  // The two old days stay until the new answer, which holds one, has arrived.
  expect(list.current.days).toHaveLength(2);
  await waitFor(() => expect(list.current.days).toEqual(free));
});

it('takes an answer without a list for a failure', async () => {
  const { dispatch } = startStore(() => '<html>Portail</html>');
  // An empty list here would look like a practice with no free slots.
  await expect(readSlots(dispatch, subject, 'day')).rejects.toThrow();
});
