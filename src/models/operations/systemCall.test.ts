import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { VideoSession } from '@/models/VideoSession';
import { systemCall } from '@/platform/systemCall';
import * as device from '@/services/device';
import { callKitActions } from './systemCall';

beforeEach(() => {
  vi.useFakeTimers();
  for (const name of ['start', 'markActive', 'end'] as const) vi.spyOn(systemCall, name);
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it('ends the call that it started, though the store has built a new session since', () => {
  const session = new VideoSession({ id: 'one' });
  const uuid = session.getCallKitUUID();
  callKitActions.startCall(session);
  expect(systemCall.start).toHaveBeenCalledWith(uuid, 'Start call');
  expect(systemCall.markActive).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1000);
  expect(systemCall.markActive).toHaveBeenCalledWith(uuid);

  const rebuilt = new VideoSession({ id: 'one', callKitUUID: 'of the practitioner’s phone' });
  callKitActions.endCall(rebuilt);
  expect(systemCall.end).toHaveBeenCalledExactlyOnceWith(uuid);
});

it('leaves the calls of Android alone', () => {
  vi.spyOn(device, 'isPlatformAndroid').mockReturnValue(true);
  const session = new VideoSession({ id: 'two' });
  callKitActions.startCall(session);
  callKitActions.endCall(session);
  vi.runAllTimers();
  for (const name of ['start', 'markActive', 'end'] as const) expect(systemCall[name]).not.toHaveBeenCalled();
});
