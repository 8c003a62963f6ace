import { ReduxStore } from '@/services/handles';
import { setTimeOffset } from './slices/serverConfiguration';

/** Answers name the whole second. */
const SECOND = 1000;
/** No clock is set right for less. */
const JITTER = 2000;

/**
 * Learns from an answer how far the device's clock is off. The platform wrote the date at some time since `askedAt`:
 * what is known changes only as far as this can't be true of it.
 */
export function followServerClock(headers: Headers | undefined, askedAt: number): void {
  const date = Date.parse(headers?.get('date') ?? '');
  // A cache on the way keeps the date of the first answer.
  if (Number.isNaN(date) || Number(headers?.get('age')) > 0) return;
  const store = ReduxStore.current;
  const known = store?.getState().serverConfiguration.timeOffset ?? 0;
  const now = Date.now();
  const offset = Math.min(Math.max(known, askedAt - date - SECOND), now - date);
  if (Math.abs(offset - known) > JITTER) store?.dispatch(setTimeOffset(now - offset));
}
