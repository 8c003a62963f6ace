// The app doesn't use this file: it keeps times as instants, and turns them where it shows them.
import type { AnyRecord } from '../types';
import { get } from './records';
import { transformObject } from './transformObject';
import { zoned } from './zoned';

export const defaultPropertiesToChange = [
  'startDate',
  'endDate',
  'startDateTime',
  'endDateTime',
  'appointmentStartDate',
  'from',
  'to',
];

const wallClock = 'YYYY-MM-DDTHH:mm:ss';

/**
 * The request worker's transformer for a centre's own time zone: answers come in as wall-clock times of the centre,
 * requests go out as instants.
 */
export async function transformerByTimezone(propertiesToChange = defaultPropertiesToChange, isIso = false) {
  const [{ default: dayjs }, { default: utc }, { default: timezone }] = await Promise.all([
    import('dayjs'),
    import('dayjs/plugin/utc'),
    import('dayjs/plugin/timezone'),
  ]);
  dayjs.extend(utc);
  dayjs.extend(timezone);
  const timeZoneOf = (state: AnyRecord): string | undefined => get(state, 'centers.item.timeZone');

  return {
    in(object: AnyRecord[string], state: AnyRecord): AnyRecord[string] {
      const timeZone = timeZoneOf(state);
      if (!timeZone || object?.data !== undefined) return object;
      const transformer = (value: string) =>
        isIso ? dayjs(value).toISOString() : zoned(dayjs(value), timeZone).format(wallClock);
      return transformObject({ object, propertiesToChange, transformer });
    },
    out(object: AnyRecord[string], state: AnyRecord): AnyRecord[string] {
      const timeZone = timeZoneOf(state);
      if (!timeZone) return object;
      const transformer = (value: string) => dayjs.tz(dayjs(value).format(wallClock), timeZone).toISOString();
      return transformObject({ object, propertiesToChange, transformer });
    },
  };
}
