/*
 * Checks whether an unfinished booking is offered again, is over, or is neither, from its age and
 * the start of its slot. A fixed now makes the limits exact.
 */
import { expect, it } from 'vitest';
import { judgeUnfinished } from './useTunnelContinuation';

const now = Date.parse('2026-12-17T14:00:00Z');
const ago = (minutes: number) => new Date(now - minutes * 60_000).toISOString();

// Expected are canContinue and isOver. Exactly an hour gives neither, and so does an unknown age.
// The slot at 15:00+01:00 begins at 14:00 UTC, the very moment of now, and counts as begun.
it.each([
  ['half an hour old', ago(30), '2026-12-18T09:00:00+01:00', [true, false]],
  ['exactly an hour old', ago(60), '2026-12-18T09:00:00+01:00', [false, false]],
  ['61 minutes old', ago(61), '2026-12-18T09:00:00+01:00', [false, true]],
  ['for a slot that has begun on the practice’s clocks', ago(30), '2026-12-17T15:00:00+01:00', [false, true]],
  ['without a slot', ago(30), undefined, [false, true]],
  ['of an unknown age', undefined, '2026-12-18T09:00:00+01:00', [false, false]],
])('takes up or forgets a booking %s', (_, tunnelStartDate, startDateInPractitionerTimeZone, expected) => {
  const setup = { practitionerUrl: 'paris/jeanne', tunnelStartDate };
  const booking = {
    setup,
    consultationReason: { name: 'Suivi' },
    availability: { startDateInPractitionerTimeZone },
  };
  const { canContinue, isOver } = judgeUnfinished(booking, now);
  expect([canContinue, isOver]).toEqual(expected);
});
