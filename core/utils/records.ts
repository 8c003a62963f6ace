import type { AnyRecord } from '../types';

type Path = string | readonly (string | number)[];

const keysOf = (path: Path) =>
  String(path)
    .split(/[,[\].]/)
    .filter(Boolean);

function read(object: unknown, keys: string[], defaultValue?: unknown): AnyRecord[string] {
  if (keys.length === 0) return defaultValue;
  let value = object as AnyRecord[string];
  for (const key of keys) {
    if (value === null || value === undefined) break;
    value = value[key];
  }
  return value === undefined ? defaultValue : value;
}

/**
 * Reads a value deep inside a record: `get(state, 'users.item.token')`, `get(answer, 'items[0].id')`.
 * A null met on the way is the result; the default stands in for absent values only.
 */
export function get(object: unknown, path: Path, defaultValue?: unknown): AnyRecord[string] {
  return read(object, keysOf(path), defaultValue);
}

/** Keeps the first element of each key. Keys are compared as texts, so that 12 and "12" are one. */
export function uniqBy<T>(list: readonly T[], path: Path): T[] {
  const keys = keysOf(path);
  const seen = new Set<string>();
  return list.filter((element) => {
    const key = String(read(element, keys));
    if (seen.has(key)) return false;
    seen.add(key);
    return true;
  });
}

/** A mapping that changes few of many records: the same list when it changes none. */
export function replaceSome<T>(items: T[], replace: (item: T) => T): T[] {
  let next = items;
  for (let index = 0; index < items.length; index += 1) {
    const item = items[index]!;
    const replacement = replace(item);
    if (replacement === item) continue;
    if (next === items) next = items.slice();
    next[index] = replacement;
  }
  return next;
}

/** The entries of a record that holds nothing but its declared fields. */
export const entriesOf = <Fields extends object>(record: Fields) =>
  Object.entries(record) as [keyof Fields, Required<Fields>[keyof Fields]][];
