import { useState } from 'react';
import { useAppDispatch } from '@/hooks/store';
import type { VideoSession } from '@/models/VideoSession';
import { errorCatalog } from '@/services/errorCatalog';
import { onError } from '@/services/messages';
import { patActions } from '@/store/resourceActions';
import type { RootState } from '@/store/types';
import { serialActions } from '@core/serial/serialActions';

/** Gives up on a practitioner who does not answer. It may be tried again: without a network nothing changes. */
export function useExpiry({ id }: VideoSession) {
  const dispatch = useAppDispatch();
  const [endedId, setEndedId] = useState<string>();
  const expire = () => {
    setEndedId(id);
    const read = patActions.videoSessionsActions.getOne(id, { aggregateWith: 'cardHcd' });
    const steps = [
      // The practitioner may have come while the phone slept.
      () => ({ ...read, onError: (failure: object) => onError(failure, errorCatalog.TLC.CANT_UPDATE) }),
      ({ videoSessions: { item } }: RootState) => {
        if (item?.id === id && item?.isVideoSessionPending()) item.expireTlc();
      },
    ];
    dispatch(serialActions.serial(steps));
  };
  return { isTimeOver: endedId === id, expire };
}

export type Expiry = ReturnType<typeof useExpiry>;
