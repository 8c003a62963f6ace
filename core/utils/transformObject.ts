// The app doesn't use this file: only timeZones.ts does.
import type { AnyRecord } from '../types';

type Value = AnyRecord[string];

interface Transformation {
  object: Value;
  propertiesToChange?: readonly string[];
  transformer?: (value: Value) => Value;
}

const isFile = (value: Value) => typeof Blob !== 'undefined' && value instanceof Blob;

/** A deep copy in which every value under a listed name, at any depth, is what the transformer makes of it. */
export function transformObject({
  object,
  propertiesToChange = [],
  transformer = (value) => value,
}: Transformation): Value {
  const copy = (value: Value, name?: string): Value => {
    if (!value || isFile(value)) return value;
    if (Array.isArray(value)) return value.map((element) => copy(element));
    if (typeof value === 'object' && !(value instanceof Date)) {
      return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, copy(member, key)]));
    }
    return name !== undefined && propertiesToChange.includes(name) ? transformer(value) : value;
  };
  return copy(object);
}
