import { useEffect, useEffectEvent } from 'react';
import { getEnv } from '@/config/getEnv';
import type { VideoSession } from '@/models/VideoSession';

const PING_TIME = 5000;

/** For as long as nobody has answered: reminds the practitioner's side, and has the platform phone after a while. */
export function useWaitingCalls(session: VideoSession): void {
  const pendingId = session.isVideoSessionPending() ? session.id : undefined;
  const ping = useEffectEvent(() => session.pingTest());
  const phone = useEffectEvent(() => session.triggerNexmoCall());
  useEffect(() => {
    if (!pendingId) return;
    const pings = setInterval(() => ping(), PING_TIME);
    const call = setTimeout(() => phone(), Number.parseInt(String(getEnv('NEXMO_TIMEOUT')), 10));
    return () => {
      clearInterval(pings);
      clearTimeout(call);
    };
  }, [pendingId]);
}
