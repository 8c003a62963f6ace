/*
 * Checks the loading of slots against a store whose requests are answered by a function in each
 * test. What counts is what the store holds afterwards, or that the promise rejects.
 */
import { expect, it } from 'vitest';
import { startStore } from '@/models/testStore';
import { loadSlots } from './useSlots';

const subject = { centerId: 'c1', reasonId: 'r2', reasonName: 'Première consultation' };

it("asks for the chosen reason's slots where other specialities have one of the same name", async () => {
  // The slot's id echoes the reason that was asked with, so r2 in the store shows that the first
  // reason, r1, was not taken.
  const { dispatch, getState } = startStore((request, { payload }) =>
    request.includes('consultation-reason')
      ? { items: [{ id: 'r1' }, { id: 'r2' }] }
      : { items: [{ id: '2024-05-10', availabilities: [{ id: payload?.consultationReasonId }] }] },
  );
  await loadSlots(dispatch, subject, 'day');
  expect(getState().availabilities.items[0]?.availabilities).toEqual([{ id: 'r2' }]);
  expect(getState().consultationReasonsName.items).toEqual([{ id: 'r2' }]);
});

it('keeps the newer slots when the older answer comes last', async () => {
  // Set once the first request for slots is waiting; calling it releases that answer.
  let answerFirst = (_answer: unknown) => {};
  const { dispatch, getState } = startStore((request, { payload }) => {
    if (request.includes('consultation-reason')) return { items: [] };
    if (payload?.from === 'later') return { items: [{ id: 'later' }] };
    return new Promise((resolve) => {
      answerFirst = resolve;
    });
  });
  const first = loadSlots(dispatch, subject, 'first');
  // Lets the first load get past its reasons to its request for slots, without which there would
  // be no older answer to hold back.
  await new Promise((resolve) => setTimeout(resolve));
  await loadSlots(dispatch, subject, 'later');
  answerFirst({ items: [{ id: 'first' }] });
  await first;
  expect(getState().availabilities.items).toEqual([{ id: 'later' }]);
});

it('takes an answer without a list for a failure', async () => {
  const { dispatch } = startStore(() => '<html>Portail</html>');
  await expect(loadSlots(dispatch, subject, 'day')).rejects.toThrow();
});
