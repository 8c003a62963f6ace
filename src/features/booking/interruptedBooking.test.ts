import { expect, it } from 'vitest';
import { practitionerTunnel, tunnelReducer, type TunnelState } from '@/store/slices/tunnel';
import { answersToKeep } from './interruptedBooking';

const now = Date.parse('2026-06-01T08:00:00Z');
const saved: TunnelState = {
  ...tunnelReducer(undefined, { type: '' }),
  item: { id: 'card' },
  setup: { tunnelStartDate: '2026-06-01T07:00:00Z' },
  components: practitionerTunnel,
  maxIndex: 5,
  consultationReason: { id: 'r', selected: true },
  availability: { id: 's', startDateTime: '2026-06-02T08:00:00Z', selected: true },
  patient: { id: 'p', selected: true },
};
const keep = (changes: Partial<TunnelState>, card = 'card', account = 'anna') =>
  answersToKeep({ tunnel: { ...saved, ...changes }, accountId: 'anna' }, card, account, now);

it('goes on with all answers, and asks for a new slot when the chosen one has passed', () => {
  expect(keep({})).toMatchObject({ maxIndex: 5, availability: { id: 's' }, patient: { id: 'p' } });
  expect(keep({ availability: { id: 's', startDateTime: '2026-06-01T07:30:00Z' } })).toMatchObject({
    consultationReason: { id: 'r' },
    availability: {},
    patient: {},
    maxIndex: 3,
  });
});

it.each([
  ['another card', () => keep({}, 'other')],
  ['another patient of the phone', () => keep({}, 'card', 'paul')],
  ['a booking that the patient has left', () => keep({ setup: {} })],
  ['a booking of last week', () => keep({ setup: { tunnelStartDate: '2026-05-25T07:00:00Z' } })],
  ['a series whose first appointment is booked', () => keep({ createdAppointment: { id: 'a' } })],
])('begins anew with %s', (_case, answers) => {
  expect(answers()).toBeUndefined();
});
