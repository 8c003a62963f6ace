import { useEffect } from 'react';
import { useAppDispatch } from '@/hooks/store';
import { useAppState } from '@/hooks/useAppState';
import type { VideoSession } from '@/models/VideoSession';
import { patActions } from '@/store/resourceActions';

/** A session may start or end while the phone is in a pocket: it is read again whenever the app comes to the front. */
export function useRefreshVideoSession(session?: Pick<VideoSession, 'id'> | null): void {
  const dispatch = useAppDispatch();
  const { isActive } = useAppState();
  const id = session?.id;
  useEffect(() => {
    if (isActive && id) dispatch(patActions.videoSessionsActions.getOne(id, { aggregateWith: 'cardHcd' }));
  }, [dispatch, isActive, id]);
}
