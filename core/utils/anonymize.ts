// The app doesn't use this file: its reports carry no records.
import type { AnyRecord } from '../types';

const personalKeys = ['lastName', 'email', 'birthName', 'mobilePhoneNumber', 'phoneNumber'];

/** The record that a text holds, when it is the JSON of one. */
function embeddedRecord(text: unknown): AnyRecord | undefined {
  if (typeof text !== 'string' || !text.startsWith('{')) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** A deep copy in which the values of the given keys are masked, also in texts that hold a JSON record. */
export const anonymizeObject = (
  record: AnyRecord = {},
  keys: readonly string[] = personalKeys,
  mask = '****',
): AnyRecord =>
  JSON.parse(JSON.stringify(record), (key, value) => {
    const embedded = embeddedRecord(value);
    if (embedded) return anonymizeObject(embedded, keys, mask);
    return keys.includes(key) ? mask : value;
  });
