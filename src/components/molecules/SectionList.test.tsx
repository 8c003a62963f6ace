/*
 * Checks the order of titles, fillers and items that a flat, unsorted list is turned into.
 */
import { expect, it } from 'vitest';
import { buildRows } from './SectionList';

it('fills a grid of two columns, the newest day first', () => {
  const item = (creationDate: string) => ({ creationDate });
  const rows = buildRows([
    item('2026-03-01T08:00'),
    item('2026-03-02T09:00'),
    item('2026-03-02T11:00'),
    item('2026-03-02T10:00'),
  ]);
  // Fillers become '-', so the expected list reads in pairs, one for each line of the grid.
  const shape = rows.map((row) =>
    'title' in row ? row.title : 'empty' in row ? '-' : row.creationDate.slice(8),
  );
  expect(shape).toEqual([
    '2026-03-02',
    '-',
    '02T11:00',
    '02T10:00',
    '-',
    '02T09:00',
    '2026-03-01',
    '-',
    '-',
    '01T08:00',
  ]);
  // Repeated filler numbers would make the set smaller than the list.
  const fillers = rows.flatMap((row) => ('empty' in row ? [row.empty] : []));
  expect(new Set(fillers).size).toBe(fillers.length);
});
