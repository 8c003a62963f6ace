import { useEffect, useRef, useState } from 'react';
import type { AnyRecord } from '@core/types';
import { cancelledText } from '@/components/appointments/changes';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import type { Appointments } from '@/models/Appointments';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { readAppointment } from '@/models/operations/appointments';
import { serverNow } from '@/services/dates';
import { messageSuccess, messageToast } from '@/services/messages';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import { endUnknown } from './unknownOutcome';

const { removeItem, updateItem } = patActions.appointmentsActions;

/** Until then, a slow platform may still make a change whose connection broke. */
const SECOND_LOOK = 10_000;

/** What became of a change of which nobody knew for a while whether it was made. */
function tellOutcome(before: Appointments, appointment: Appointments): void {
  const isMoved = appointment.startDate.getTime() !== before.startDate.getTime();
  endUnknown();
  if (appointment.isCancelled()) {
    const isByPatient = appointment.cancelReason === DataModelConstants.BY_PATIENT;
    if (isByPatient) messageSuccess(t('appointmentCancelled'));
    else messageToast(cancelledText(appointment), {}, 'error');
  } else if (isMoved) messageSuccess(t('appointmentMoved'));
  else messageToast("Votre rendez-vous n'a pas changé", {}, 'error');
}

/**
 * Keeps an open appointment as the platform has it. The home's reload and the live messages renew it in the store. This
 * reads the one that a new list has no more (cancelled elsewhere, or far away), and the one of which a change is
 * unconfirmed.
 */
export function useRenewedAppointment(appointment?: Appointments): void {
  const dispatch = useAppDispatch();
  const items = useAppSelector(({ appointments }) => appointments.items);
  const [firstItems] = useState(items);
  const { id, unconfirmed, endDate } = appointment ?? {};
  const end = endDate?.getTime() ?? 0;
  const isLeftOut = items !== firstItems && items.every((one) => one.id !== id);
  const reason = unconfirmed ?? (isLeftOut && items);

  useEffect(() => {
    // What is over was never in that list.
    if (!id || !reason || end < serverNow()) return undefined;
    let isCurrent = true;
    const read = () =>
      readAppointment(dispatch, id, { repeatWhile: () => isCurrent }).then(
        (record) => void (isCurrent && dispatch(updateItem(record))),
        (failure: AnyRecord) => void (isCurrent && failure.status === 404 && dispatch(removeItem(id))),
      );
    const look = setTimeout(() => void read(), reason === 'early' ? SECOND_LOOK : 0);
    return () => {
      isCurrent = false;
      clearTimeout(look);
    };
  }, [dispatch, id, end, reason]);

  const last = useRef(appointment);
  useEffect(() => {
    const before = last.current;
    last.current = appointment;
    if (before?.unconfirmed && appointment && !appointment.unconfirmed && appointment.id === before.id)
      tellOutcome(before, appointment);
  }, [appointment]);
}
