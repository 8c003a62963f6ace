import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import type { VideoSession } from '@/models/VideoSession';
import type { RootState } from '@/store/types';
import { useAppSelector } from './store';

/**
 * Looks for a teleconsultation that runs without this app's knowledge, until the platform answers: the practitioner
 * may be waiting in it. `isNeeded` asks anew each time that it becomes true.
 */
export function useRunningTlc(isNeeded: boolean, onAnswer?: (session?: VideoSession) => void): void {
  const { getState } = useStore<RootState>();
  const userId = useAppSelector(({ users }) => (users.item?.isLoggedIn?.() ? users.item.id : undefined));
  const tell = useEffectEvent((session?: VideoSession) => onAnswer?.(session));
  useEffect(() => {
    if (!userId || !isNeeded) return undefined;
    let isCurrent = true;
    getState().users.item?.checkExistingVideoSessions(
      (session) => tell(session),
      () => isCurrent,
    );
    return () => {
      isCurrent = false;
    };
  }, [userId, isNeeded, getState]);
}
