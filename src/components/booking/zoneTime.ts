import type { Dayjs } from 'dayjs';
import { zoned } from '@core/utils/zoned';
import { dayjs } from '@/services/dates/dayjs';

/** The instant on the clocks of a time zone. */
export const toTimeZone = (instant: string, timeZone: string): Dayjs => zoned(dayjs(instant), timeZone);
