import { Platform } from 'react-native';
import { useStore } from 'react-redux';
import { useBackKey } from '@/hooks/useBackKey';
import { isViewingTlc, type VideoSession } from '@/models/VideoSession';
import type { RootState } from '@/store/types';
import { useLeaveTlc } from './useLeaveTlc';

/** Android's back key doesn't lead into the used checklist below: it leaves what is over, and breaks off no call. */
export function useSessionBack(session: VideoSession | null): void {
  const { getState } = useStore<RootState>();
  const { goHome, leave } = useLeaveTlc();
  useBackKey(() => {
    if (Platform.OS === 'web' || !isViewingTlc()) return false;
    const sheet = getState().overlay.bottomSheetV2;
    // The same press closes the sheet.
    if (session?.isVideoSessionOn() || (sheet && sheet.content)) return true;
    if (session && !session.isVideoSessionFinished()) leave(session);
    else goHome();
    return true;
  }, session?.id);
}
