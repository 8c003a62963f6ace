import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { asyncActions } from '@core/serial/asyncActions';
import type { AnyRecord } from '@core/types';
import { useAppSelector } from '@/hooks/store';
import { videoSessionGetListAction } from '@/models/operations/videoSessions';
import { patActions } from '@/store/resourceActions';
import type { RootState } from '@/store/types';

const { setItem, setItems } = patActions.videoSessionsActions;

/** After a restart of the app only the platform knows of a teleconsultation that still runs. */
export function useRunningTlc(): void {
  const { getState, dispatch } = useStore<RootState>();
  const userId = useAppSelector(({ users }) => (users.item?.isLoggedIn() ? users.item.id : undefined));
  useEffect(() => {
    if (!userId) return;
    let isCurrent = true;
    // The practitioner may be waiting in the call.
    const question = { ...videoSessionGetListAction(), repeatWhile: () => isCurrent };
    const look = async () => {
      const { items = [] } = await asyncActions<{ items?: AnyRecord[] }>(dispatch, question);
      // A teleconsultation that was started or left meanwhile is newer than this answer.
      if (!isCurrent || !items[0] || getState().videoSessions.item) return;
      dispatch(setItem(items[0]));
      dispatch(setItems(items));
    };
    look().catch(() => {});
    return () => {
      isCurrent = false;
    };
  }, [userId, getState, dispatch]);
}
