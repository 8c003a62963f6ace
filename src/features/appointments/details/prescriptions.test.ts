import { expect, it } from 'vitest';
import { Document } from '@/models/Document';
import { prescriptionsFor } from './prescriptions';

const start = new Date('2026-05-20T10:00:00Z');

it.each([
  ['PRESCRIPTION', '2026-05-10T10:00:00Z', 1],
  ['COMPLEMENTARY_PRESCRIPTION', '2026-05-05T10:01:00Z', 1],
  ['PRESCRIPTION', '2026-05-05T10:00:00Z', 0],
  ['PRESCRIPTION', '2026-06-10T10:00:00Z', 1],
  ['REPORT', '2026-05-19T10:00:00Z', 0],
])('a %s of %s belongs to the appointment: %s', (category, updateDate, count) => {
  expect(prescriptionsFor([new Document({ category, updateDate })], start)).toHaveLength(count);
});
