import { expect, it, vi } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { nextAvailabilityOf } from './entityCards';

it.each([
  ['what the search found', '2026-05-04T09:00:00Z', false, '2026-05-04T10:00:00Z'],
  ['what is left of it the next morning', '2026-05-05T07:00:00Z', false, '2026-05-05T08:00:00Z'],
  ['what the card says, once all of it has passed', '2026-05-06T07:00:00Z', false, '2026-05-07T08:00:00Z'],
  ['what the card says, when it was read much later', '2026-05-04T09:00:00Z', true, '2026-05-07T08:00:00Z'],
])('names as the next free time %s', (_, now, isSearchOld, expected) => {
  vi.setSystemTime(now);
  const day = (...starts: string[]) => ({
    availabilities: starts.map((startDateTime) => ({ startDateTime })),
  });
  const item = { nextAvailabilities: [day('2026-05-04T10:00:00Z'), {}, day('2026-05-05T08:00:00Z')] };
  const settings = { isOnlineAppointment: true, firstPhysicalFreeTimeslot: '2026-05-07T08:00:00Z' };
  const next = nextAvailabilityOf(item, new CardHcd({ type: 'PRACTITIONER', settings }), isSearchOld);
  expect(new Date(next || 0)).toEqual(new Date(expected));
  vi.useRealTimers();
});
