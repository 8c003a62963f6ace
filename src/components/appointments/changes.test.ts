/*
 * Pins two rules for booked appointments: until when they can be changed, and what goes into a
 * phone's calendar. The first is tested against a fixed time, so its limit is exact to the
 * millisecond. The second builds one source record and reads the entry made from it with and
 * without `isTlc`.
 */
import { expect, it } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { calendarEntryOf } from './calendarEntry';
import { isTooLateToChange } from './changes';

const now = Date.parse('2026-03-10T08:00:00Z');

// The rows put the limit four hours ahead. A start at 12:00 sharp can still be changed, because
// the comparison is strict.
it.each([
  ['2026-03-10T12:00:00.000Z', false],
  ['2026-03-10T11:59:59.999Z', true],
  ['2026-03-10T07:00:00.000Z', true],
])('an appointment at %s is out of reach: %s', (start, isTooLate) => {
  expect(isTooLateToChange({ startDate: new Date(start) }, now)).toBe(isTooLate);
});

it('tells calendars the place and the time, wherever they are', () => {
  const professional = { firstName: 'anne', lastName: 'Léger', speciality: { isParamedical: false } };
  const address = { streetType: 'Rue', street: 'Neuve', zipCode: '69001', city: 'Lyon' };
  const cardHcd = new CardHcd({ type: 'PRACTITIONER', professional, publicInformation: { address } });
  const startDate = new Date('2026-07-01T08:30:00+02:00');
  const endDate = new Date('2026-07-01T08:45:00+02:00');
  const source = { id: '7', consultationReasonName: 'Suivi', cardHcd, startDate, endDate };
  expect(calendarEntryOf({ ...source, isTlc: true }).location).toBe('Téléconsultation');
  // 08:30 at +02:00 has to come out as 06:30 UTC.
  expect(calendarEntryOf(source)).toEqual({
    uid: 'appointment-7@kelvo',
    title: 'Dr. Anne LÉGER - Suivi',
    notes: '',
    startDate: '2026-07-01T06:30:00.000Z',
    endDate: '2026-07-01T06:45:00.000Z',
    location: ' Rue Neuve  69001  Lyon ',
  });
});
