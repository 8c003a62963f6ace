import { expect, it } from 'vitest';
import { Document } from '@/models/Document';
import { filterDocuments, newestFirst } from './directions';

const received = { sourceUserType: { name: 'PRO' } };
const documents = [
  { id: 'a', creationDate: '2024-03-05T10:00:00Z', profileId: 'anna' },
  { id: 'b', creationDate: '2024-05-01T10:00:00Z', profileId: 'leo', sharedInformation: received },
  { id: 'c', profileId: 'anna', sharedInformation: received },
  { id: 'd', creationDate: '2024-03-05T11:00:00+02:00', profileId: 'leo' },
  {
    id: 'e',
    creationDate: '2024-03-05T10:00:00Z',
    sharedInformation: { sourceUserType: { name: 'PATIENT' } },
  },
].map((record) => new Document(record));

it.each([
  ['all', false, 'baedc'],
  ['received', false, 'bc'],
  ['sent', undefined, 'aed'],
  ['all', 'leo', 'bd'],
  ['received', 'anna', 'c'],
  ['sent', 'nobody', ''],
] as const)('shows "%s" of the profile %s, newest first', (direction, profileId, expected) => {
  const shown = filterDocuments(newestFirst(documents), direction, profileId);
  expect(shown.map(({ id }) => id).join('')).toBe(expected);
});
