import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { failureKind } from '@core/rest/failureKind';
import type { AnyRecord, Id, RequestFailure } from '@core/types';
import { useAppDispatch } from '@/hooks/store';
import { useRead } from '@/hooks/useRead';
import { useSteadyCallback } from '@/hooks/useSteadyCallback';
import { readAppointment } from '@/models/operations/appointments';
import { errorCatalog } from '@/services/errorCatalog';
import { onError } from '@/services/messages';
import { patActions } from '@/store/resourceActions';

const { removeItem, setItem, updateItem } = patActions.appointmentsActions;

/**
 * Reads the appointment that the screen was opened for into the store; one that was opened from its card is there
 * already. `shownId` is what the screen has meanwhile. An answer that comes after the patient has left changes nothing.
 */
export function useLinkedAppointment(itemId: Id | undefined, shownId: Id | undefined, canRead: boolean) {
  const dispatch = useAppDispatch();
  const isOwn = !itemId || String(itemId) === String(shownId);
  const isFocused = useIsFocused();
  // Another screen's appointment may be in front by then; this one is read again once it is back.
  const show = useSteadyCallback((record: AnyRecord) => {
    if (isOwn) dispatch(updateItem(record));
    else if (isFocused) dispatch(setItem(record));
  });
  const read = async (isCurrent: () => boolean) => {
    try {
      const record = await readAppointment(dispatch, itemId);
      return () => show(record);
    } catch (reason) {
      const failure = reason as RequestFailure;
      // Who has been signed out is told so, and of an appointment that isn't theirs the page tells.
      const isOutage = !isOwn && failure.status !== 401 && failureKind(failure) !== 'refused';
      if (itemId && failure.status === 404) dispatch(removeItem(itemId));
      if (isCurrent() && isOutage) onError(failure, errorCatalog.APPOINTMENT.CANT_GETONE);
      throw failure;
    }
  };
  const { isLoading, failure, retry } = useRead(itemId && canRead ? String(itemId) : undefined, read);

  // Nobody has to press "Réessayer" once the network is back.
  const [overcome, setOvercome] = useState<AnyRecord>();
  useEffect(() => {
    if (!failure || failure.status === 401 || failureKind(failure) === 'refused') return undefined;
    let isCurrent = true;
    const succeed = (record: AnyRecord) => {
      if (!isCurrent) return;
      show(record);
      setOvercome(failure);
    };
    readAppointment(dispatch, itemId, { repeatWhile: () => isCurrent }).then(succeed, () => {});
    return () => {
      isCurrent = false;
    };
  }, [dispatch, failure, itemId, show]);

  // A screen above may have shown another appointment meanwhile.
  const [wasFocused, setWasFocused] = useState(isFocused);
  if (wasFocused !== isFocused) {
    setWasFocused(isFocused);
    if (isFocused && !isOwn && !isLoading) retry();
  }
  return { isOwn, failure: failure === overcome ? undefined : failure, retry };
}
