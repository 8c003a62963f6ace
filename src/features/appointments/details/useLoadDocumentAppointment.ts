import { useEffect, useEffectEvent } from 'react';
import type { AnyRecord } from '@core/types';
import { readList } from '@/services/readList';
import { useAppDispatch } from '@/hooks/store';
import { useRead } from '@/hooks/useRead';
import type { Appointments } from '@/models/Appointments';
import { patActions } from '@/store/resourceActions';

const { documentsAppointmentActions, documentsReceivedAppointmentActions } = patActions;
const LIMIT = 12;

/**
 * Reads what patient and practitioner have sent each other, at first and whenever the appointment is another one. The
 * documents of the one before are taken away at once: they may be another person's.
 */
export function useLoadDocumentAppointment(appointment: Appointments) {
  const dispatch = useAppDispatch();
  const { id } = appointment;

  const empty = useEffectEvent(() => {
    dispatch(documentsAppointmentActions.setItems([]));
    dispatch(documentsReceivedAppointmentActions.setItems([]));
  });
  // oxlint-disable-next-line react/exhaustive-effect-dependencies -- another appointment has other documents
  useEffect(() => empty(), [id]);

  /** One list may come without the other. */
  const read = async (isCurrent: () => boolean) => {
    const { practitionerId = null, centerId = null, profileId = null } = appointment;
    const readInto = async (actions: typeof documentsAppointmentActions, query: AnyRecord) => {
      const items = await readList(dispatch, actions.getList({ ...query, profileId, limit: LIMIT }));
      if (isCurrent()) dispatch(actions.setItems(items));
    };
    const reads = await Promise.allSettled([
      readInto(documentsAppointmentActions, { practitionerId, centerId }),
      readInto(documentsReceivedAppointmentActions, { appointmentId: id, sourceUserType: 'PRO' }),
    ]);
    const failed = reads.find((one) => one.status === 'rejected');
    if (failed) throw failed.reason;
  };

  const { isLoading, failure, retry } = useRead(String(id), read);
  return { documentLoading: isLoading, documentFailure: failure, loadDocument: retry };
}
