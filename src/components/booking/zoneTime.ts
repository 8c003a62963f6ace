import type { Dayjs } from 'dayjs';
import { dayjs } from '@/services/dates/dayjs';

/** The instant on the clocks of a time zone. The phones' engine knows zones only through `Intl`. */
export function toTimeZone(instant: string, timeZone: string): Dayjs {
  const date = new Date(instant);
  const clock = new Intl.DateTimeFormat('en-US', {
    timeZone,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  }).formatToParts(date);
  const part = (type: string) => Number(clock.find((one) => one.type === type)?.value);
  const local = Date.UTC(part('year'), part('month') - 1, part('day'), part('hour'), part('minute'));
  return dayjs(date).utcOffset(Math.round((local - date.getTime()) / 60_000));
}
