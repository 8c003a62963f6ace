/*
 * Checks the two functions behind a card's free slot: which state follows from a card and an
 * answer, and which question a card leads to. The states run as a table against a fixed clock; the
 * questions are tried on records that differ in type and settings.
 */
import { expect, it } from 'vitest';
import type { AnyRecord } from '@core/types';
import { CardHcd } from '@/models/CardHcd';
import { closestQuery, closestState, type ClosestAnswer } from './closestAvailability';

/**
 * Passed in as the current time, so the results don't depend on the day of the run. The two slots
 * below lie ahead of it, and past lies four hours behind.
 */
const now = new Date('2024-05-13T12:00:00Z');
const early = '2024-05-14T08:00:00Z';
const late = '2024-05-16T08:00:00Z';
const past = '2024-05-13T08:00:00Z';
const at = (startDateTime: string) => ({ startDateTime });

const bookable = { clientNorvelle: true, isOnlineAppointment: true };
/**
 * The count is given apart from the slots, so a case can combine them freely.
 */
const answer = (count: number, physical?: string, remote?: string): ClosestAnswer => ({
  availabilityCount: count,
  closestPhysicalAvailability: physical ? at(physical) : null,
  closestTeleconsultationAvailability: remote ? at(remote) : null,
});

// An undefined answer is still awaited, a null one has failed. In the last row the card's past
// slot is dropped and its late one wins, although the answer holds an earlier one.
it.each<[string, AnyRecord, ClosestAnswer | null | undefined, unknown]>([
  ['the earlier of two kinds', bookable, answer(2, late, early), Date.parse(early)],
  ['the only kind there is', bookable, answer(1, undefined, late), Date.parse(late)],
  ['none', bookable, answer(0), 'NOBOOKING'],
  ['an answer on its way', bookable, undefined, undefined],
  ['an answer that failed', bookable, null, 'UNKNOWN'],
  ['a stranger to the platform', { isOnlineAppointment: true }, undefined, 'NOCLIENT'],
  ['no online booking', { clientNorvelle: true }, undefined, 'NOBOOKING'],
  [
    'a slot of the card itself, whatever the answer',
    { ...bookable, firstTeleconsultationFreeTimeslot: late, firstPhysicalFreeTimeslot: past },
    answer(1, early),
    Date.parse(late),
  ],
])('tells %s', (_, settings, given, expected) => {
  expect(closestState(new CardHcd({ type: 'PRACTITIONER', settings }), given, now)).toBe(expected);
});

it('asks about a practitioner at a centre, about a whole centre, and not in vain', () => {
  const record = { center: { id: 'c1' }, professional: { practitionerId: 'p1' }, settings: bookable };
  expect(closestQuery(new CardHcd({ ...record, type: 'PRACTITIONER' }))).toEqual({
    centerId: 'c1',
    practitionerId: 'p1',
  });
  // No isOnlineAppointment here: that setting is only checked for practitioners, so a centre needs
  // clientNorvelle alone.
  const center = { type: 'CENTER', center: { id: 'c1' }, settings: { clientNorvelle: true } };
  expect(closestQuery(new CardHcd(center))).toEqual({ centerId: 'c1', practitionerId: undefined });
  expect(closestQuery(new CardHcd({ ...record, type: 'PRACTITIONER', settings: {} }))).toBeUndefined();
});
