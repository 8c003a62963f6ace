import { expect, it } from 'vitest';
import type { AnyRecord } from '@core/types';
import { CardHcd } from '@/models/CardHcd';
import { suggestOthers } from './suggestions';
import { ownCopies } from './useProDocumentsGetForTeleconsultation';

const now = new Date('2026-12-17T10:00:00Z');

const card = (practitionerId: string, waitingRoomPatientNumber: number, minutes = 60, shortName = 'gp') =>
  new CardHcd({
    id: practitionerId,
    waitingRoomPatientNumber,
    professional: { practitionerId, speciality: { shortName } },
    settings: {
      teleconsultationAvailabilityEndTime: new Date(now.getTime() + minutes * 60_000).toISOString(),
    },
  });

const lost = { practitionerId: 'lost', speciality: { shortName: 'gp' } };

it.each([
  [
    'the two shortest queues',
    [card('a', 3), card('b', 1), card('c', 0), card('d', 2), card('e', 3)],
    ['c', 'b'],
  ],
  ['never who let the patient down', [card('lost', 0), card('a', 3)], ['a']],
  ['nobody with a long queue', [card('a', 4), card('b', 3)], ['b']],
  ['nobody who soon stops', [card('a', 0, 29), card('b', 1, 30)], ['b']],
  ['no other speciality', [card('a', 0, 60, 'dentist')], []],
])('suggests %s', (_case, cards, expected) => {
  expect(suggestOthers(cards, lost, now).map(({ id }) => id)).toEqual(expected);
});

it("opens the patient's own copy of what was shared in a call", () => {
  const letter = { name: 'a.pdf', size: 5, category: 'REPORT' };
  const own: AnyRecord[] = [
    { id: 'other', ...letter, size: 6 },
    { id: 'same file', ...letter },
    { id: 'made of it', sharedInformation: { sourceDocumentId: 'd2' } },
  ];
  const shared = [
    { id: 'd1', ...letter },
    { id: 'd2', name: 'b.pdf', size: 1 },
    { id: 'd3', name: 'c.pdf', size: 1 },
  ];
  expect(ownCopies(shared, own).map(({ id }) => id)).toEqual(['same file', 'made of it', 'd3']);
});
