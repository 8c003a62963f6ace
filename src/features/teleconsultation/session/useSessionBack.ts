import { useNavigation, type EventArg, type NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { useBackKey } from '@/hooks/useBackKey';
import type { VideoSession } from '@/models/VideoSession';
import type { RootState } from '@/store/types';
import { isViewingTlc } from './sessionScreen';
import { useLeaveTlc } from './useLeaveTlc';

/** Going back doesn't lead into the used checklist below: it leaves what is over. Android's key breaks off no call. */
export function useSessionBack(session: VideoSession | null): void {
  const { getState } = useStore<RootState>();
  const { goHome, leave } = useLeaveTlc();
  const leaveWhatIsOver = () => {
    if (session && !session.isVideoSessionFinished()) leave(session);
    else goHome();
  };

  useBackKey(() => {
    if (!isViewingTlc()) return false;
    const sheet = getState().overlay.bottomSheetV2;
    // An open sheet closes by this same press, and the screen stays.
    if (session?.isVideoSessionOn() || (sheet && sheet.content)) return true;
    leaveWhatIsOver();
    return true;
  }, session?.id);

  // A browser's back button goes for the screen.
  const screen = useNavigation();
  const handleRemoval = useEffectEvent(
    (event: EventArg<'beforeRemove', true, { action: NavigationAction }>) => {
      if (event.data.action.type !== 'GO_BACK') return;
      event.preventDefault();
      // Only this screen tells the patient that the call begins.
      if (!session?.isVideoSessionOn()) leaveWhatIsOver();
    },
  );
  useEffect(() => screen.addListener('beforeRemove', (event) => handleRemoval(event)), [screen]);
}
