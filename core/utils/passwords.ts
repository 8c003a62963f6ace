import type { AnyRecord } from '../types';

const passwordFields = new Set([
  'password',
  'oldPassword',
  'newPassword',
  'newPasswordConfirmation',
  'userPassword',
]);

/** How deep a request carries passwords, with room to spare; the limit also ends the walk in a record that holds itself. */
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
