import { afterEach, expect, it, vi } from 'vitest';
import { startStore } from '@/testing/testStore';
import { serverNow } from '@/services/dates';
import { followServerClock } from './serverClock';
import { setTimeOffset } from './slices/serverConfiguration';

const platformTime = Date.parse('2026-12-17T14:00:00.900Z');
const date = 'Thu, 17 Dec 2026 14:00:00 GMT';
const MINUTE = 60_000;

afterEach(() => void vi.useRealTimers());

it.each([
  { clock: '5 minutes fast', off: 5 * MINUTE, isFollowed: true },
  { clock: '3 hours slow', off: -180 * MINUTE, isFollowed: true },
  { clock: 'set right since the last answer', off: 0, known: 5 * MINUTE, isFollowed: true },
  { clock: 'right, with an answer that slept with the phone', off: 0, took: 60 * MINUTE, isFollowed: true },
  { clock: 'fast, with the old answer of a cache', off: 5 * MINUTE, age: '3600', isFollowed: false },
])('knows the time of the platform on a device whose clock is $clock', (given) => {
  const { off, known = 0, took = 0, age, isFollowed } = given;
  const now = platformTime + took + off;
  vi.useFakeTimers({ now });
  const { dispatch } = startStore();
  if (known) dispatch(setTimeOffset(now - known));
  followServerClock(new Headers({ date, ...(age && { age }) }), now - took);
  const error = Math.abs(serverNow() - platformTime - took);
  expect(error < 2000).toBe(isFollowed);
});
