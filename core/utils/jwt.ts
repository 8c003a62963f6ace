import type { AnyRecord } from '../types';

/** The claims of a JSON Web Token, its signature unchecked; null for anything that is no such token. */
export function parseJwt(token: unknown): AnyRecord | null {
  try {
    const segment = String(token).split('.')[1] ?? '';
    const base64 = segment.replace(/-/g, '+').replace(/_/g, '/');
    const bytes = atob(base64.padEnd(Math.ceil(base64.length / 4) * 4, '='));
    const percentEncoded = Array.from(
      bytes,
      (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`,
    );
    return JSON.parse(decodeURIComponent(percentEncoded.join('')));
  } catch {
    return null;
  }
}
