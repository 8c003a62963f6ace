import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { failureKind } from '@core/rest/failureKind';
import type { AnyRecord, Id, RequestFailure } from '@core/types';
import { useAppDispatch } from '@/hooks/store';
import { useRead } from '@/hooks/useRead';
import { useSteadyCallback } from '@/hooks/useSteadyCallback';
import { errorCatalog } from '@/services/errorCatalog';
import { ReduxStore } from '@/services/handles';
import { onError } from '@/services/messages';
import { patActions } from '@/store/resourceActions';
import { readAppointment } from './readAppointment';

const listed = (itemId?: Id) =>
  ReduxStore.current?.getState().appointments.items.find(({ id }) => String(id) === String(itemId));

/**
 * Reads the appointment that the screen was opened for into the store, whatever is held there; one that was opened
 * from its card is there already. One of the list shows at once, and without a network nobody is sent to another
 * one's address. An answer that comes after the patient has left changes nothing.
 */
export function useLinkedAppointment(itemId: Id | undefined, heldId: Id | undefined, canRead: boolean) {
  const dispatch = useAppDispatch();
  const isOwn = !itemId || String(itemId) === String(heldId);
  const isFocused = useIsFocused();
  // Another screen's appointment may be in front by then; this one is read again once it is back.
  const show = useSteadyCallback((record: AnyRecord) => {
    if (isFocused) dispatch(patActions.appointmentsActions.setItem(record));
  });
  const read = async (isCurrent: () => boolean) => {
    // The one that is held may know more than the list: that of a booking has just been made.
    const known = isOwn ? undefined : listed(itemId);
    if (known) dispatch(patActions.appointmentsActions.setItem(known));
    try {
      const record = await readAppointment(dispatch, itemId);
      return () => show(record);
    } catch (reason) {
      const failure = reason as RequestFailure;
      // Who has been signed out is told so, and of an appointment that isn't theirs the page tells.
      const isOutage = !isOwn && failure.status !== 401 && failureKind(failure) !== 'refused';
      if (isCurrent() && isOutage) onError(failure, errorCatalog.APPOINTMENT.CANT_GETONE);
      throw failure;
    }
  };
  const { isLoading, failure, retry } = useRead(itemId && canRead ? String(itemId) : undefined, read);

  // A screen above may have shown another appointment meanwhile.
  const [wasFocused, setWasFocused] = useState(isFocused);
  if (wasFocused !== isFocused) {
    setWasFocused(isFocused);
    if (isFocused && !isOwn && !isLoading) retry();
  }
  return { isOwn, failure, retry };
}
