import { expect, it } from 'vitest';
import { Appointments } from '@/models/Appointments';
import { Document } from '@/models/Document';
import { documentsLine, nextAppointmentLine } from './cards/cardLines';
import { greeting } from './greeting';

it.each([
  ['06:00:00', 'Bonsoir Anna'],
  ['06:00:01', 'Bonjour Anna'],
  ['17:58:59', 'Bonjour Anna'],
  ['17:59:00', 'Bonsoir Anna'],
])('greets at %s with "%s"', (time, text) => {
  expect(greeting('Anna', new Date(`2024-05-06T${time}`))).toBe(text);
});

const now = Date.parse('2024-05-06T10:00:00Z');
/** Starts so many minutes from now and lasts 20. */
const inMinutes = (minutes: number, fields = {}) =>
  new Appointments({
    status: 'ACTIVE',
    appointmentStatus: 'NONE',
    startDate: new Date(now + minutes * 60_000),
    endDate: new Date(now + (minutes + 20) * 60_000),
    ...fields,
  });

it.each([
  ['nothing', [], ''],
  ['half a minute', [inMinutes(0.5)], 'Le prochain dans 1 min'],
  ['the earliest', [inMinutes(1440), inMinutes(60)], 'Le prochain dans 1 heure'],
  ['one under way', [inMinutes(-10), inMinutes(60)], 'Vous avez rendez-vous maintenant'],
  ['one that is over', [inMinutes(-21), inMinutes(10080)], 'Le prochain dans 7 jours'],
  [
    'cancelled and completed ones',
    [inMinutes(5, { status: 'DELETED' }), inMinutes(6, { appointmentStatus: 'COMPLETED' })],
    '',
  ],
])('names the next appointment: %s', (_, appointments, line) => {
  expect(nextAppointmentLine(appointments, now)).toBe(line);
});

const document = (isSeen: boolean, source: string) =>
  new Document({ isSeen, sharedInformation: { sourceUserType: { name: source } } });

it.each([
  ['', 0, []],
  ['1 document', 1, [document(false, 'PATIENT')]],
  ['2 nouveaux documents', 3, [document(false, 'PRO'), document(true, 'PRO'), document(false, 'PRO')]],
  ['248 documents', 250, Array.from({ length: 198 }, () => document(true, 'PRO'))],
])('counts documents: "%s"', (line, total, documents) => {
  expect(documentsLine(documents, total)).toBe(line);
});
