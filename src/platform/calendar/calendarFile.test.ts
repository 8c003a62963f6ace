import { expect, it } from 'vitest';
import { calendarFileOf } from './calendarFile';

it('writes an entry that calendars read back as it was', () => {
  const entry = {
    uid: 'one',
    title: 'Dr. Anne Léger - Suivi; contrôle, bilan',
    notes: 'Venir à jeun\nApporter \\ ordonnance',
    startDate: '2024-05-06T07:30:00.000Z',
    endDate: '2024-05-06T08:00:00.000Z',
    location: `12  rue ${'é'.repeat(60)}  75001  Paris `,
  };
  const file = calendarFileOf(entry, new Date('2024-05-01T10:00:00.123Z'));

  const lines = file.split('\r\n');
  expect(lines.every((line) => Buffer.byteLength(line) <= 75)).toBe(true);
  expect(file).not.toContain('\uFFFD');
  expect(file.replaceAll('\r\n ', '').split('\r\n')).toEqual([
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Kelvo//Kelvo//FR',
    'BEGIN:VEVENT',
    'UID:one',
    'DTSTAMP:20240501T100000Z',
    'DTSTART:20240506T073000Z',
    'DTEND:20240506T080000Z',
    String.raw`SUMMARY:Dr. Anne Léger - Suivi\; contrôle\, bilan`,
    String.raw`DESCRIPTION:Venir à jeun\nApporter \\ ordonnance`,
    `LOCATION:12  rue ${'é'.repeat(60)}  75001  Paris `,
    'END:VEVENT',
    'END:VCALENDAR',
    '',
  ]);
});
