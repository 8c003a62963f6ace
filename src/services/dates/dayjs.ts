import dayjs, { type Dayjs } from 'dayjs';
import 'dayjs/locale/fr';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';
import { zoned } from '@core/utils/zoned';

dayjs.extend(utc);
dayjs.extend(customParseFormat);
dayjs.extend(relativeTime);
dayjs.locale('fr');

/** The date library as the app uses it: in French, with UTC. */
export { dayjs };

/** ISO texts, milliseconds since 1970, plain dates and the library's own values. */
export type DateInput = string | number | Date | Dayjs;
export type MaybeDate = DateInput | null | undefined;

/** In the device's time zone. A date without a time is local midnight here, and midnight UTC for `toDate`. */
export const toLocal = (date: DateInput): Dayjs => dayjs(date).local();

export const toDate = (date: DateInput): Date => new Date(dayjs.isDayjs(date) ? date.valueOf() : date);

/** On the clocks of a named time zone. */
export const toTimeZone = (date: DateInput, timeZone: string): Dayjs => zoned(dayjs(date), timeZone);
