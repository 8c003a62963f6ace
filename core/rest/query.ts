import type { AnyRecord } from '../types';

const pair = (key: string, value: unknown): string =>
  value === null
    ? encodeURIComponent(key)
    : `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`;

/** The text after the "?": keys in ascending order, a list as its key repeated, null as the bare key. */
export const toQueryText = (record: AnyRecord = {}): string =>
  Object.keys(record)
    .toSorted()
    .flatMap((key) =>
      [record[key]]
        .flat()
        .filter((value) => value !== undefined)
        .map((value) => pair(key, value)),
    )
    .join('&');
