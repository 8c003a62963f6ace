import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import type { navigation as appNavigation } from '@/navigation/navigation';
import { TLC_START } from '@/navigation/routes';
import type { RootState } from '@/store/types';
import { isAtSession } from '../session/sessionScreen';
import { useTlcShared } from './useTlcShared';

const OPENING_DELAY = 400;

/** Takes the patient to a teleconsultation that is still on; a new `timestamp` does so again. */
export function useNavigateToActiveTlc(
  { navigate }: Pick<typeof appNavigation, 'navigate'>,
  { timestamp }: { timestamp?: number } = {},
): void {
  const { getState } = useStore<RootState>();
  const [, , count] = useTlcShared();
  const isFocused = useIsFocused();

  const openIfOn = useEffectEvent(() => {
    // Until the practitioner answers, a new one is in no list yet: nobody shall pay for a second one meanwhile.
    const isOn = count || getState().videoSessions.item?.isVideoSessionOn?.();
    if (!isOn || isAtSession()) return;
    setTimeout(() => isAtSession() || navigate(TLC_START), OPENING_DELAY);
  });
  // oxlint-disable-next-line react/exhaustive-effect-dependencies -- a new timestamp asks for it again
  useEffect(() => openIfOn(), [count, timestamp]);
  // An appointment's card leads back to a checklist that lies below the session.
  useEffect(() => {
    if (isFocused) openIfOn();
  }, [isFocused]);
}
