import type { Dayjs } from 'dayjs';

const clocks = new Map<string, Intl.DateTimeFormat>();

/** The platform's own time zone, for a name that this device doesn't know. */
const usualTimeZone = 'Europe/Paris';

const makeClock = (timeZone: string) =>
  new Intl.DateTimeFormat('en-US', {
    timeZone,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  });

/** Named time zones are slow to look up. */
function clockOf(timeZone: string): Intl.DateTimeFormat {
  const known = clocks.get(timeZone);
  if (known) return known;
  let clock;
  try {
    clock = makeClock(timeZone);
  } catch {
    clock = makeClock(usualTimeZone);
  }
  clocks.set(timeZone, clock);
  return clock;
}

/** The first clock of all costs a cheap phone a quarter of a second: better while nobody waits for a time. */
export const prepareClocks = (): void => void clockOf(usualTimeZone);

/** Clocks are put forward and back at a quarter of an hour. */
const QUARTER = 15 * 60_000;
const offsets = new Map<string, number>();

/** How far the clocks of a time zone are ahead of UTC in a quarter of an hour, in minutes. Lists ask for the same ones over and over. */
function offsetOf(timeZone: string, quarter: number): number {
  const key = `${timeZone} ${quarter}`;
  const known = offsets.get(key);
  if (known !== undefined) return known;
  const parts = clockOf(timeZone).formatToParts(quarter * QUARTER);
  const read = (type: Intl.DateTimeFormatPartTypes) =>
    Number(parts.find((part) => part.type === type)?.value);
  const shown = Date.UTC(read('year'), read('month') - 1, read('day'), read('hour') % 24, read('minute'));
  const offset = (shown - quarter * QUARTER) / 60_000;
  offsets.set(key, offset);
  return offset;
}

/**
 * The date as the clocks of a time zone show it; the date library needs its UTC plugin for it.
 * The library's own way reads a date text in English, which the phones' script engine cannot.
 */
export const zoned = (date: Dayjs, timeZone: string): Dayjs =>
  date.isValid() ? date.utcOffset(offsetOf(timeZone, Math.floor(date.valueOf() / QUARTER))) : date;
