import type { CalendarEntry } from './types';

const LONGEST_LINE = 75;

/** 20240506T073000Z */
const moment = (date: Date) => date.toISOString().replace(/[-:]|\.\d+/g, '');

const escaped = (text: string) => text.replace(/[\\;,]/g, '\\$&').replace(/\r?\n/g, '\\n');

/** A line holds 75 bytes, and goes on in the next one after a space. No letter may be cut in two. */
function folded(line: string): string {
  const encoder = new TextEncoder();
  let length = 0;
  return [...line]
    .map((letter) => {
      const size = encoder.encode(letter).length;
      const isNewLine = length + size > LONGEST_LINE;
      length = isNewLine ? 1 + size : length + size;
      return isNewLine ? `\r\n ${letter}` : letter;
    })
    .join('');
}

/** The entry as calendar applications read it from a file. */
export function calendarFileOf(entry: CalendarEntry, now = new Date()): string {
  const lines = [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//Kelvo//Kelvo//FR',
    'BEGIN:VEVENT',
    `UID:${entry.uid}`,
    `DTSTAMP:${moment(now)}`,
    `DTSTART:${moment(new Date(entry.startDate))}`,
    `DTEND:${moment(new Date(entry.endDate))}`,
    `SUMMARY:${escaped(entry.title)}`,
    entry.notes && `DESCRIPTION:${escaped(entry.notes)}`,
    entry.location && `LOCATION:${escaped(entry.location)}`,
    'END:VEVENT',
    'END:VCALENDAR',
  ];
  return lines
    .filter(Boolean)
    .map((line) => `${folded(line)}\r\n`)
    .join('');
}
