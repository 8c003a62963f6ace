import { expect, it } from 'vitest';
import { VideoSession } from '@/models/VideoSession';
import { summariseSessions } from './useTlc';

it.each([
  [
    ['STARTED', 'STARTED'],
    [undefined, true, '0', true],
  ],
  [
    ['PENDING', 'STARTED'],
    ['0', true, '1', true],
  ],
  [
    ['FINISHED', 'PENDING'],
    ['1', false, null, false],
  ],
])('tells who waits and who is in a call among %j', (statuses, expected) => {
  const sessions = statuses.map(
    (videoSessionStatus, index) => new VideoSession({ id: String(index), videoSessionStatus }),
  );
  const [pending, ...others] = summariseSessions(sessions);
  expect([pending?.id, ...others]).toEqual(expected);
});
