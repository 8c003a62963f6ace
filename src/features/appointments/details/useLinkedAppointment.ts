import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { Id, RequestFailure } from '@core/types';
import { useAppDispatch } from '@/hooks/store';
import { errorCatalog } from '@/services/errorCatalog';
import { ReduxStore } from '@/services/handles';
import { onError } from '@/services/monitoring';
import { patActions } from '@/store/resourceActions';
import { readAppointment } from './readAppointment';

interface Answered {
  request?: string;
  failure?: RequestFailure;
}

const listed = (itemId?: Id) =>
  ReduxStore.current?.getState().appointments.items.find(({ id }) => String(id) === String(itemId));

/**
 * Reads the appointment that the screen was opened for into the store, whatever is held there; one that was opened
 * from its card is there already. One of the list shows at once, and without a network nobody is sent to another
 * one's address. An answer that comes after the patient has left changes nothing.
 */
export function useLinkedAppointment(itemId: Id | undefined, heldId: Id | undefined, canRead: boolean) {
  const dispatch = useAppDispatch();
  const [attempt, setAttempt] = useState(0);
  const [answered, setAnswered] = useState<Answered>({});
  const request = itemId && canRead ? `${itemId}/${attempt}` : undefined;

  useEffect(() => {
    if (!request) return undefined;
    let isCurrent = true;
    const known = listed(itemId);
    if (known) dispatch(patActions.appointmentsActions.setItem(known));
    readAppointment(dispatch, itemId).then(
      (record) => {
        if (!isCurrent) return;
        dispatch(patActions.appointmentsActions.setItem(record));
        setAnswered({ request });
      },
      (failure: RequestFailure) => {
        if (!isCurrent) return;
        // Who has been signed out is told so.
        if (failure.status !== 401) onError(failure, errorCatalog.APPOINTMENT.CANT_GETONE);
        setAnswered({ request, failure });
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [dispatch, itemId, request]);

  const isLoading = answered.request !== request;
  const isOwn = !itemId || String(itemId) === String(heldId);
  const retry = () => setAttempt((last) => last + 1);

  // A screen above may have shown another appointment meanwhile.
  const isFocused = useIsFocused();
  const [wasFocused, setWasFocused] = useState(isFocused);
  if (wasFocused !== isFocused) {
    setWasFocused(isFocused);
    if (isFocused && !isOwn && !isLoading) retry();
  }
  return { isOwn, failure: isLoading ? undefined : answered.failure, retry };
}
