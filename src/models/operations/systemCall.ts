import { useEffect, useRef } from 'react';
import type { VideoSession } from '@/models/VideoSession';
import { systemCall } from '@/platform/systemCall';
import { isPlatformAndroid } from '@/services/device';

const HANDLE = 'Start call';
const ACTIVE_DELAY = 1000;

/** Shows a teleconsultation among the calls of an iPhone. */
export const callKitActions = {
  startCall(session: VideoSession): void {
    if (isPlatformAndroid()) return;
    const uuid = session.getCallKitUUID();
    systemCall.start(uuid, HANDLE);
    // Also runs in the background: the call keeps the app awake.
    setTimeout(() => systemCall.markActive(uuid), ACTIVE_DELAY);
  },
  endCall(session: VideoSession): void {
    if (!isPlatformAndroid()) systemCall.end(session.getCallKitUUID());
  },
};

/** Android tells the screen of a call what its user answers and ends in the system. */
export function useCallKit(session: VideoSession): void {
  const shown = useRef(session);
  useEffect(() => {
    if (!isPlatformAndroid()) return;
    return systemCall.listen({
      onAnswer: () => callKitActions.startCall(shown.current),
      onEnd: () => callKitActions.endCall(shown.current),
    });
  }, []);
}
