import type { AnyRecord } from '../types';

const passwordFields = new Set([
  'password',
  'oldPassword',
  'newPassword',
  'newPasswordConfirmation',
  'userPassword',
]);

/** No request nests its passwords deeper. The limit also stops the walk through a record that contains itself. */
const maxDepth = 5;

/**
 * The record with its passwords emptied, for everything that outlives a request: slices are persisted.
 * A record without passwords comes back itself.
 */
export function blankPasswords<T>(value: T, depth = 0): T {
  if (typeof value !== 'object' || value === null || depth > maxDepth) return value;
  let blanked: AnyRecord | undefined;
  for (const [key, member] of Object.entries(value as AnyRecord)) {
    const kept =
      passwordFields.has(key) && typeof member === 'string' ? '' : blankPasswords(member, depth + 1);
    if (kept === member) continue;
    blanked ??= Array.isArray(value) ? [...value] : { ...value };
    blanked[key] = kept;
  }
  return (blanked as T | undefined) ?? value;
}
