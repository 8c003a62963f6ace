import { useEffect, useEffectEvent, useState } from 'react';
import type { AnyRecord } from '@core/types';
import { readList } from '@/services/readList';
import { useAppDispatch } from '@/hooks/store';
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
  const [attempt, setAttempt] = useState(0);
  const [answered, setAnswered] = useState<{ request?: string; failure?: AnyRecord }>({});
  const request = `${id}/${attempt}`;

  const empty = useEffectEvent(() => {
    dispatch(documentsAppointmentActions.setItems([]));
    dispatch(documentsReceivedAppointmentActions.setItems([]));
  });
  // oxlint-disable-next-line react/exhaustive-effect-dependencies -- another appointment has other documents
  useEffect(() => empty(), [id]);

  /** One list may come without the other. */
  const load = useEffectEvent(async (isCurrent: () => boolean) => {
    const { practitionerId = null, centerId = null, profileId = null } = appointment;
    const read = async (actions: typeof documentsAppointmentActions, query: AnyRecord) => {
      const items = await readList(dispatch, actions.getList({ ...query, profileId, limit: LIMIT }));
      if (isCurrent()) dispatch(actions.setItems(items));
    };
    const reads = await Promise.allSettled([
      read(documentsAppointmentActions, { practitionerId, centerId }),
      read(documentsReceivedAppointmentActions, { appointmentId: id, sourceUserType: 'PRO' }),
    ]);
    return reads.find((one) => one.status === 'rejected')?.reason as AnyRecord | undefined;
  });
  useEffect(() => {
    let isCurrent = true;
    void load(() => isCurrent).then((failure) => isCurrent && setAnswered({ request, failure }));
    return () => {
      isCurrent = false;
    };
  }, [request]);

  const documentLoading = answered.request !== request;
  return {
    documentLoading,
    documentFailure: documentLoading ? undefined : answered.failure,
    loadDocument: () => setAttempt(attempt + 1),
  };
}
