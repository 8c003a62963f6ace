import { expect, it } from 'vitest';
import type { DocumentUploadParams } from '@/navigation/routeParams';
import { buildUploadUri, nextProgress, uploadParameters, uploadPlace } from './uploadRequest';

const session = { id: 's', appointmentId: 'a' };
const own = { document: '{"profileId":"1","category":"REPORT"}' };
const forAppointment = { category: 'REPORT', appointmentId: 'a' };
const forSession = { category: 'REPORT', videoSessionId: 's' };

it.each<[string, DocumentUploadParams, string, object]>([
  ['an own document', { context: 'create_doc' }, 'documents', own],
  ['a prescription without a centre', { context: 'share_prescription', centersTree: null }, 'documents', own],
  [
    'an appointment, also while its call runs',
    { context: 'appointment', appointment: { id: 'a', appointmentStatus: 'IN_PROGRESS' } },
    'appointments/a/documents',
    forAppointment,
  ],
  [
    'a running call',
    { context: 'tlc', videoSession: { ...session, videoSessionStatus: 'STARTED' } },
    'video-sessions/s/documents',
    forSession,
  ],
  [
    'the waiting room of a booked call',
    { context: 'tlc', videoSession: { ...session, videoSessionStatus: 'WAITING' } },
    'appointments/a/documents',
    forAppointment,
  ],
  [
    'the waiting room of an immediate call',
    { context: 'tlc', videoSession: { id: 's', videoSessionStatus: 'WAITING' } },
    'video-sessions/s/documents',
    forSession,
  ],
])('sends the file of %s', (_, params, path, texts) => {
  const place = uploadPlace(params);
  expect(buildUploadUri(place)).toMatch(new RegExp(`/pat/${path}$`));
  const values = { profileId: '1', category: 'REPORT' };
  expect(uploadParameters(place, values, 'blob:1')).toEqual({ ...texts, file: 'blob:1' });
});

it('shows the progress by tens', () => {
  const shown = [0, 5, 9.5, 50, 99, 100].reduce<number[]>(
    (seen, percentage) => [...seen, nextProgress(seen.at(-1) ?? 0, percentage)],
    [],
  );
  expect(shown).toEqual([10, 10, 20, 60, 100, 100]);
});
