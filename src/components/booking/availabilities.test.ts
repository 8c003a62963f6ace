/*
 * Checks the pure functions between the patient's answers and the slots on show: which query the
 * answers lead to, where a stretch of days begins, how a day is folded and whom a slot names. The
 * current time is passed in, and the phone's time zone is stubbed where it matters, so results do
 * not depend on when or where the tests run.
 */
import { expect, it, vi } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import type { AvailabilitySlot } from '@/models/records';
import { tunnelReducer, type TunnelState } from '@/store/slices/tunnel';
import {
  beginningOf,
  dayAfter,
  firstDayToAsk,
  orderedDays,
  practitionerOfSlot,
  reasonQuery,
  slotsQuery,
  slotsToShow,
  subjectOfTunnel,
} from './availabilities';

/**
 * Starts from the reducer's initial state. The merge is shallow: an answer replaces its whole
 * field.
 */
const tunnelWith = (answers: Partial<TunnelState>): TunnelState => ({
  ...tunnelReducer(undefined, { type: '' }),
  consultationReason: { id: 'r1', name: 'Suivi', selectedType: 'PHYSICAL' },
  ...answers,
});

const practitioner = new CardHcd({ professional: { practitionerId: 'p1' }, center: { id: 'c1' } });
const center = new CardHcd({ type: 'CENTER', center: { id: 'root' } });
const site = { center: new CardHcd({ center: { id: 'site' } }).center };
/**
 * What the query holds in each case below. The reason is r2 though the tunnel holds r1, which
 * proves that the id passed in is used.
 */
const asked = { from: 'day', nbDays: 5, types: 'PHYSICAL', consultationReasonId: 'r2' };

// With a practitioner the query carries their id. When anybody will do, it carries the reason's
// name instead, even though p2 is still in the answers.
it.each([
  ['a practitioner', practitioner, {}, { centerId: 'c1', practitionerId: 'p1' }],
  [
    'the chosen practitioner of a site',
    center,
    { center: site, practitioner: practitioner.json(), speciality: { id: 's1' } },
    { centerId: 'site', practitionerId: 'p1', specialityId: 's1' },
  ],
  [
    'anybody of a site, also once a slot has named somebody',
    center,
    { center: site, isNoPratPref: true, practitioner: { practitionerId: 'p2' } },
    { centerId: 'site', consultationReasonName: 'Suivi' },
  ],
])('asks for the slots of %s', (_case, card, answers, query) => {
  const subject = subjectOfTunnel(tunnelWith(answers), card);
  // toEqual treats undefined fields as absent, so a missing speciality needs no mention in the
  // expected query.
  expect(slotsQuery(subject, 'r2', 'day')).toEqual({ ...asked, ...query });
  expect(reasonQuery(subject).practitionerId).toBe((query as { practitionerId?: string }).practitionerId);
});

it('never begins before today, and goes on behind the last day', () => {
  const now = new Date('2024-05-10T12:00:00Z');
  // Midnight on the clock of the machine that runs the test, computed as firstDayToAsk does it, so
  // the check holds in any zone.
  const today = new Date(new Date(now).setHours(0, 0, 0, 0)).toISOString();
  expect(firstDayToAsk('2024-05-01T22:00:00.000Z', now)).toBe(today);
  expect(firstDayToAsk('2024-05-20T22:00:00.000Z', now)).toBe('2024-05-20T22:00:00.000Z');

  // Out of order and with one day twice, as lists of days may overlap. Sorted, the last is the
  // 14th, so the next stretch begins on the 15th; without days it begins the day after now.
  const days = ['2024-05-14', '2024-05-10', '2024-05-14'].map((id) => ({ id, availabilities: [] }));
  expect(orderedDays(days).map(({ id }) => id)).toEqual(['2024-05-10', '2024-05-14']);
  expect(dayAfter(days, now)).toBe('2024-05-15T00:00:00Z');
  expect(dayAfter([], now)).toBe('2024-05-11T00:00:00Z');
});

// The later of the two midnights wins. For Tokyo and Paris these are 15:00 and 23:00 UTC on the
// 19th, hence 23:00. In Martinique the phone's own midnight, 04:00 UTC on the 20th, is the later
// one.
it.each([
  ['Asia/Tokyo', 'Europe/Paris', '2027-01-19T23:00:00.000Z'],
  ['America/Martinique', 'Europe/Paris', '2027-01-20T04:00:00.000Z'],
  ['Europe/Paris', 'Pacific/Tahiti', '2027-01-20T10:00:00.000Z'],
])('opens the pressed day on a phone in %s for a practice in %s', (phone, timeZone, from) => {
  vi.stubEnv('TZ', phone);
  expect(beginningOf('2027-01-20', new CardHcd({ settings: { timeZone } }))).toBe(from);
  vi.unstubAllEnvs();
});

it('folds a long day to the first twelve slots received, in order of time', () => {
  // Slot 0 is at 20:00 and each next one an hour earlier, down to slot 12 at 08:00.
  const slots = Array.from({ length: 13 }, (_, index): AvailabilitySlot => {
    const startDateTime = `2024-05-10T${String(20 - index).padStart(2, '0')}:00:00Z`;
    return { id: String(index), startDateTime };
  });
  const ids = (isExpanded: boolean) => slotsToShow(slots, isExpanded).map(({ id }) => Number(id));
  // The cut comes before the sorting: slot 12 is the earliest but arrived thirteenth, so it is
  // left out. Expanded, the order received stays.
  expect(ids(false)).toEqual([11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0]);
  expect(ids(true)).toEqual(slots.map(({ id }) => Number(id)));
});

it('names the practitioner of a slot as far as the name is known', () => {
  const slot = { id: '1', startDateTime: '', practitionerId: 'p1' };
  const named = { practitionerId: 'p1', professional: practitioner.professional };
  expect(practitionerOfSlot(slot, {}, [practitioner])).toEqual(named);
  expect(practitionerOfSlot(slot, practitioner.json(), [])).toEqual(named);
  // The chosen name belongs to p1 and must not be attached to p2, so the id stands alone.
  expect(practitionerOfSlot({ ...slot, practitionerId: 'p2' }, practitioner.json(), [])).toEqual({
    practitionerId: 'p2',
  });
});
