import { useEffect, useEffectEvent, useRef } from 'react';
import type { AnyRecord } from '@core/types';
import { readList } from '@/services/readList';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useRead } from '@/hooks/useRead';
import type { Appointments } from '@/models/Appointments';
import { patActions } from '@/store/resourceActions';

const { documentsAppointmentActions, documentsReceivedAppointmentActions } = patActions;
const LIMIT = 12;

/**
 * Reads what patient and practitioner have sent each other: at first, whenever the appointment is another one, and once
 * a document has come to the patient's list, for which nobody will press. The documents of the appointment before are
 * taken away at once: they may be another person's.
 */
export function useLoadDocumentAppointment(appointment: Appointments) {
  const dispatch = useAppDispatch();
  const { id } = appointment;
  const known = useAppSelector(({ documents }) => documents.items.length);
  const readId = useRef<string>(undefined);

  const empty = useEffectEvent(() => {
    dispatch(documentsAppointmentActions.setItems([]));
    dispatch(documentsReceivedAppointmentActions.setItems([]));
  });
  // oxlint-disable-next-line react/exhaustive-effect-dependencies -- another appointment has other documents
  useEffect(() => empty(), [id]);

  /** One list may come without the other. */
  const read = async (isCurrent: () => boolean) => {
    const { practitionerId = null, centerId = null, profileId = null } = appointment;
    const options = readId.current === id ? { repeatWhile: isCurrent } : {};
    const readInto = async (actions: typeof documentsAppointmentActions, query: AnyRecord) => {
      const request = actions.getList({ ...query, profileId, limit: LIMIT }, options);
      const items = await readList(dispatch, request);
      if (isCurrent()) dispatch(actions.setItems(items));
    };
    const reads = await Promise.allSettled([
      readInto(documentsAppointmentActions, { practitionerId, centerId }),
      readInto(documentsReceivedAppointmentActions, { appointmentId: id, sourceUserType: 'PRO' }),
    ]);
    const failed = reads.find((one) => one.status === 'rejected');
    if (failed) throw failed.reason;
    readId.current = id;
  };

  const { isLoading, failure, retry } = useRead(String(id), read, known);
  return { documentLoading: isLoading, documentFailure: failure, loadDocument: retry };
}
