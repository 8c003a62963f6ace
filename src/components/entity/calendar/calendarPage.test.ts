/*
 * Checks how slots become a grid of days, and how one page leads to the next.
 */
import { expect, it } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import type { AvailabilitySlot } from '@/models/records';
import { fillPage, firstPage, neighbourPage } from './calendarPage';

const card = new CardHcd();
const slot = (startDateTime: string): AvailabilitySlot => ({ id: startDateTime, startDateTime });

it('puts equal times together, and makes every day as wide as the fullest one', () => {
  const monday = ['2024-05-13T09:00:00Z', '2024-05-13T09:00:00Z', '2024-05-13T09:30:00Z'];
  const wednesday = ['08', '09', '10', '11'].map((hour) => `2024-05-15T${hour}:00:00Z`);
  const answer = [
    { id: '2024-05-13', availabilities: monday.map(slot) },
    { id: '2024-05-14', availabilities: [] },
    { id: '2024-05-15', availabilities: wednesday.map(slot) },
    { id: '2024-05-27', availabilities: [slot('2024-05-27T09:00:00Z')] },
  ];
  const page = fillPage('2024-05-13', answer, card);
  expect(page.days).toEqual(['2024-05-13', '2024-05-14', '2024-05-15', '2024-05-16', '2024-05-17']);
  // The first day's three slots make two entries, two slots at 09:00 and one at 09:30. The third
  // day has four times, which sets the width, so the first day gets two empty entries. The slot of
  // the 27th lies beyond the five days and gets no row.
  expect(page.rows.map((row) => row.map((slots) => slots?.length ?? 0))).toEqual([
    [2, 1, 0, 0],
    [0, 0, 0, 0],
    [1, 1, 1, 1],
    [0, 0, 0, 0],
    [0, 0, 0, 0],
  ]);
});

it('turns from page to page without leaving out or repeating a day, also when the clocks change', () => {
  const start = firstPage('2024-03-28T09:30:00+01:00');
  expect(start).toEqual({ day: '2024-03-28', from: '2024-03-28T08:30:00Z' });
  const first = fillPage(start.day, [], card);
  // European clocks go forward on 31 March 2024, inside the first page. Five days after 28 March
  // must still be 2 April, although one of them has 23 hours.
  const second = neighbourPage(first, 1);
  expect(first.days.at(-1)).toBe('2024-04-01');
  expect(second).toEqual({ day: '2024-04-02', from: '2024-04-02T00:00:00Z' });
  expect(neighbourPage(fillPage(second.day, [], card), -1).day).toBe('2024-03-28');
});
