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

/**
 * The date as the clocks of a time zone show it; the date library needs its UTC plugin for it.
 * The library's own way reads a date text in English, which the phones' script engine cannot.
 */
export function zoned(date: Dayjs, timeZone: string): Dayjs {
  if (!date.isValid()) return date;
  const parts = clockOf(timeZone).formatToParts(date.toDate());
  const read = (type: Intl.DateTimeFormatPartTypes) =>
    Number(parts.find((part) => part.type === type)?.value);
  const shown = Date.UTC(read('year'), read('month') - 1, read('day'), read('hour') % 24, read('minute'));
  return date.utcOffset(Math.round((shown - Math.floor(date.valueOf() / 60_000) * 60_000) / 60_000));
}
