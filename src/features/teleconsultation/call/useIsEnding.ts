import { useEffect, useState } from 'react';
import { VideoSession } from '@/models/VideoSession';
import { Events } from '@/services/events';

/** True from the live notice that the session has finished: the store follows once the session is read again. */
export function useIsEnding(sessionId?: string): boolean {
  const [isEnding, setEnding] = useState(false);
  useEffect(
    () =>
      Events.listen(({ type, message }) => {
        if (!type || !message?.payload) return;
        const noticed = new VideoSession(message.payload);
        if (noticed.id === sessionId && noticed.isVideoSessionFinished()) setEnding(true);
      }),
    [sessionId],
  );
  return isEnding;
}
