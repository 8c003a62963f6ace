import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import {
  addDays,
  convertFloatToTime,
  convertHoursToHoursOrWeek,
  convertMinutesToMinutesAndHours,
  convertSecondsToMinuteHour,
  createEmptyDateSlots,
  dateChangeDatePortion,
  dateRange,
  earliestDate,
  getEarliestDate,
  getNextTimeSlot,
  getRangeFromInterval,
  getTimeBetweenTwoDate,
  getUTCWithTimeZone,
  getUnitCountForAge,
  isNowBetweenUtcDates,
  remainingDaysOrHours,
  reminderTime,
  stringifyDate,
} from './dates';
import { toTimeZone } from './dates/dayjs';

// Thursday, 15:04 in Paris
const now = '2026-12-17T14:04:00Z';

beforeEach(() => {
  vi.stubEnv('TZ', 'Europe/Paris');
  vi.useFakeTimers({ now: new Date(now) });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

it.each([
  [now, undefined, 'Jeudi 17 décembre'],
  [now, { format: 'DD MMM YYYY' }, '17 déc. 2026'],
  [now, { simple: true, withHours: true }, '17/12/2026 15:04'],
  [now, { withoutDate: true, withHours: true }, '15:04'],
  ['2026-01-05', { kelvoDefault: true }, 'Lun. 05 Janv.'],
  ['2026-01-05', { kelvoDefault: true, withoutMonth: true }, 'Lun. 05 '],
  ['2026-05-04', { kelvoDefault: true }, 'Lun. 04 Mai.'],
  [now, { kelvoDefault: true }, 'Jeu. 17 Déc.'],
  [now, { kelvoDefault: true, format: 'DD/MM' }, '17/12'],
  [null, undefined, ''],
])('writes %s with %o as "%s"', (date, options, text) => {
  expect(stringifyDate(date, options)).toBe(text);
});

describe('days', () => {
  it('moves by UTC days, in the form that availability requests use', () => {
    expect(addDays('2026-12-17T22:30:00+01:00', 1)).toBe('2026-12-18T00:00:00Z');
    expect(addDays('2026-12-17T22:30:00+01:00', -1, false)).toBe('2026-12-16T23:59:59Z');
    expect(addDays(null, 1)).toBeUndefined();
  });

  it('lists the days of a range', () => {
    expect(dateRange('2026-12-30', '2027-01-02')).toEqual([
      '2026-12-30',
      '2026-12-31',
      '2027-01-01',
      '2027-01-02',
    ]);
    expect(createEmptyDateSlots('2026-12-30', '2027-01-01').map(({ date }) => date)).toEqual([
      '2026-12-30',
      '2026-12-31',
      '2027-01-01',
    ]);
    const days = (to: string) => getRangeFromInterval(now, to).map((date) => date.getDate());
    expect(days('2026-12-19T14:04:00Z')).toEqual([17, 18, 19]);
    expect(days('2026-12-16T14:04:00Z')).toEqual([]);
    expect(days('2026-12-14T14:04:00Z')).toEqual([17, 16]);
  });

  it('proposes the next whole hour today and noon on another day', () => {
    expect(getNextTimeSlot(now)).toEqual({ date: '2026-12-17', hour: 16, minutes: 0 });
    expect(getNextTimeSlot('2026-12-20')).toEqual({ date: '2026-12-20', hour: 12, minutes: 0 });
  });

  it('puts a clock time on another day or another offset', () => {
    expect(dateChangeDatePortion('2026-04-30T10:15:00', '2026-05-31').format('YYYY-MM-DD HH:mm')).toBe(
      '2026-05-31 10:15',
    );
    for (const offset of [2, 120, '+02:00']) {
      const moved = getUTCWithTimeZone('2026-12-17T10:00:00Z', offset);
      expect([moved?.format('HH:mm'), moved?.toISOString()]).toEqual(['10:00', '2026-12-17T08:00:00.000Z']);
    }
  });
});

it('finds the earliest date and the present window', () => {
  const dates = ['2026-12-18', now, '2026-12-19'];
  expect([earliestDate(dates), earliestDate([])]).toEqual([new Date(now), false]);
  expect(getEarliestDate([null, ...dates])?.toISOString()).toBe('2026-12-17T14:04:00.000Z');
  expect(getEarliestDate([])).toBeUndefined();
  expect(isNowBetweenUtcDates('2026-12-17T14:03:00Z', '2026-12-17T15:03:00Z')).toBe(true);
  expect(isNowBetweenUtcDates(now, '2026-12-17T15:03:00Z')).toBe(false);
});

it.each([
  [-5, 'Maintenant'],
  [0, 'Maintenant'],
  [45, '45 min'],
  [90, '1 heure'],
  [1440, '1 jour'],
  [10_080, '7 jours'],
  [10_081, '2 semaines'],
  [43_801, '1 mois'],
  [NaN, undefined],
])('reminds %d minutes before: %s', (minutes, text) => {
  expect(reminderTime(minutes)).toBe(text);
});

it('writes durations', () => {
  expect([72, 73, 168].map(convertHoursToHoursOrWeek)).toEqual(['72h', '3 jours', '1 semaine']);
  expect([0, 65, 3600, 46_800].map(convertSecondsToMinuteHour)).toEqual([
    undefined,
    '01:05',
    '01:00:00',
    '01:00:00',
  ]);
  expect([45, 120, 90].map(convertMinutesToMinutesAndHours)).toEqual(['45 min', '2 heures', '1 h30 min']);
  expect([1.5, 1, 0.25].map((hours) => convertFloatToTime(hours))).toEqual([
    { hour: 1, minutes: 30 },
    { hour: 1, minutes: 0 },
    { hour: 0, minutes: 15 },
  ]);
  expect([remainingDaysOrHours(2, 48), remainingDaysOrHours(1, 24)]).toEqual([
    '2 jours restants',
    '24 heures restantes',
  ]);
  expect(getTimeBetweenTwoDate(now, '2027-01-27T15:04:00Z')).toEqual({
    years: 0,
    months: 1,
    weeks: 5,
    days: 41,
    hours: '985 heures',
  });
});

it.each([
  ['1980-12-18', '45 ans'],
  ['2026-11-07', '1 mois'],
  ['2026-12-16', '1 jour'],
  ['2026-12-17', ''],
])('gives the age of somebody born on %s: "%s"', (birthDate, age) => {
  expect(getUnitCountForAge(birthDate)).toBe(age);
});

it.each([
  ['2024-06-01T07:30:00Z', 'Europe/Paris', '2024-06-01T09:30:00+02:00'],
  ['2024-12-31T23:15:00Z', 'Europe/Paris', '2025-01-01T00:15:00+01:00'],
  ['2024-06-01T22:30:00Z', 'Indian/Reunion', '2024-06-02T02:30:00+04:00'],
  ['2024-06-01T07:30:00Z', 'UTC', '2024-06-01T07:30:00Z'],
])('reads %s on the clocks of %s', (instant, zone, local) => {
  expect(toTimeZone(instant, zone).format()).toBe(local);
});
