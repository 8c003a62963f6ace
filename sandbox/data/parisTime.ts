const MINUTE = 60_000;
export const DAY = 24 * 60 * MINUTE;

const clock = new Intl.DateTimeFormat('sv-SE', {
  timeZone: 'Europe/Paris',
  dateStyle: 'short',
  timeStyle: 'medium',
});

/** The calendar day in France, as "YYYY-MM-DD". */
export const parisDay = (time: number): string => clock.format(time).slice(0, 10);

/** The instant at which clocks in France show this day and time, summer or winter. */
export function atParis(day: string, hourAndMinute: string): number {
  const asUtc = Date.parse(`${day}T${hourAndMinute}:00Z`);
  const shown = Date.parse(`${clock.format(asUtc).replace(' ', 'T')}Z`);
  return asUtc - (shown - asUtc);
}

export const addDays = (day: string, days: number): string =>
  new Date(Date.parse(`${day}T00:00:00Z`) + days * DAY).toISOString().slice(0, 10);

/** 0 is Sunday. */
export const weekday = (day: string): number => new Date(`${day}T00:00:00Z`).getUTCDay();

const HOLIDAYS = ['01-01', '05-01', '05-08', '07-14', '08-15', '11-01', '11-11', '12-25'];
/** On Sundays and on the holidays that keep their date, practices are closed. */
export const isDayOff = (day: string): boolean => weekday(day) === 0 || HOLIDAYS.includes(day.slice(5));
