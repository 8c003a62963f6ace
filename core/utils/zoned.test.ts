import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { expect, it } from 'vitest';
import { zoned } from './zoned';

dayjs.extend(utc);

it.each([
  ['2026-07-01T22:30:15Z', 'Europe/Paris', '2026-07-02T00:30:15+02:00'],
  ['2026-03-29T00:59:59Z', 'Europe/Paris', '2026-03-29T01:59:59+01:00'],
  ['2026-03-29T01:00:00Z', 'Europe/Paris', '2026-03-29T03:00:00+02:00'],
  ['2026-01-01T02:00:00Z', 'America/Guadeloupe', '2025-12-31T22:00:00-04:00'],
  ['2026-01-01T12:00:00Z', 'Europe/London', '2026-01-01T12:00:00Z'],
  ['2026-01-01T12:00:00Z', 'Europe/Nowhere', '2026-01-01T13:00:00+01:00'],
])('shows %s in %s as %s', (instant, timeZone, shown) => {
  const date = zoned(dayjs(instant), timeZone);
  expect(date.format()).toBe(shown);
  expect(date.valueOf()).toBe(Date.parse(instant));
});

it('leaves a date that is none as it is', () => {
  expect(zoned(dayjs(NaN), 'Europe/Paris').isValid()).toBe(false);
});
