import type { ActionOptions } from '@core/actions/actionsGeneratorV2';
import { serialActions, type SerialFlow } from '@core/serial/serialActions';
import type { AnyRecord, CrudAction, RequestFailure } from '@core/types';
import type { Appointments } from '@/models/Appointments';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { crashReporter } from '@/platform/crashReporter';
import { serverNow, startOfDay } from '@/services/dates';
import { getApplicationTypeForBackend } from '@/services/device';
import { errorCatalog } from '@/services/errorCatalog';
import { ReduxStore } from '@/services/handles';
import { onError } from '@/services/monitoring';
import { patActions } from '@/store/resourceActions';
import { resetTunnel } from '@/store/slices/tunnelActions';

const {
  ACTIVE,
  BY_PRACTITIONER,
  BY_PRACTITIONER_FOR_PATIENT,
  CANCELLED,
  COMPLETED,
  DELETED,
  DIRECT_TELECONSULTATION,
  FINISHED,
  IN_PROGRESS,
  MISSED,
  NONE,
  PATIENT_CANCELLED,
  PATIENT_FINISHED,
  PHYSICAL,
  TELECONSULTATION,
} = DataModelConstants;

const withCard = { aggregateWith: 'cardHcd' };
const sessionOver: readonly unknown[] = [FINISHED, PATIENT_FINISHED, PATIENT_CANCELLED, MISSED];

export const isVideoSessionDone = (status: unknown): boolean => sessionOver.includes(status);

/** Whether a booked teleconsultation is over. */
export const isTLCPassed = (
  { type, appointmentStatus }: Pick<Appointments, 'type' | 'appointmentStatus'>,
  videoSessionStatus?: unknown,
): boolean =>
  type === TELECONSULTATION && (appointmentStatus === COMPLETED || isVideoSessionDone(videoSessionStatus));

interface ListOptions {
  limit?: number;
  page?: number;
  /** Called once everything is loaded. */
  onEnd?: () => void;
  /** For a list that nobody pressed for, see `CrudAction`. */
  repeatWhile?: CrudAction['repeatWhile'];
}

/** Loads one page of the upcoming or of the past appointments. */
export function appointmentsGetList(
  isPast: boolean,
  { limit = 40, page = 0, onEnd, repeatWhile }: ListOptions = {},
): SerialFlow {
  const query = { ...withCard, isActive: true, status: [DELETED, ACTIVE], limit, page, order: 'startDate' };
  const isReplace = page === 0;
  const end = () => {
    onEnd?.();
  };

  if (isPast) {
    const past = {
      ...query,
      direction: 'DESC',
      types: [PHYSICAL, TELECONSULTATION, DIRECT_TELECONSULTATION],
      to: new Date(serverNow()).toISOString(),
    };
    return serialActions.serial([() => patActions.appointmentsOldActions.getList(past, { isReplace }), end]);
  }

  const upcoming = {
    ...query,
    direction: 'ASC',
    types: [PHYSICAL, TELECONSULTATION],
    from: startOfDay(serverNow()),
  };
  const active = { ...upcoming, appointmentStatuses: [NONE, COMPLETED, IN_PROGRESS] };
  // The patient shall see what the practitioner called off, but not what the patient did.
  const calledOff = {
    ...upcoming,
    appointmentStatuses: [CANCELLED],
    cancelReasons: [BY_PRACTITIONER, BY_PRACTITIONER_FOR_PATIENT],
  };
  return serialActions.serial([
    () => patActions.appointmentsActions.getList(active, { isReplace, repeatWhile }),
    () => patActions.appointmentsActions.getList(calledOff, { isReplace: false }),
    end,
  ]);
}

/** What the list of upcoming or of past appointments shows, in its order. */
export function appointmentsFilter<List extends readonly Appointments[] | null | undefined>(
  appointments: List,
  isPast?: boolean,
): List | Appointments[] {
  if (!appointments) return appointments;
  const isShown = (appointment: Appointments) => {
    const { type, appointmentStatus, videoSessionInformation } = appointment;
    const status = videoSessionInformation?.currentStatus;
    if (isPast) return appointmentStatus !== NONE || isTLCPassed(appointment, status);
    if (isPast === undefined) return true;
    return (
      type !== DIRECT_TELECONSULTATION && appointmentStatus !== CANCELLED && !isTLCPassed(appointment, status)
    );
  };
  const direction = isPast ? -1 : 1;
  return appointments
    .filter(isShown)
    .toSorted((a, b) => direction * (a.startDate.getTime() - b.startDate.getTime()));
}

/** Reads one appointment into the slice. `params` are the query; other options lie on the action. */
export const appointmentGetOne = (id: string | undefined, options?: ActionOptions): CrudAction => ({
  ...patActions.appointmentsActions.getOne(id, options),
  onError: (failure) => onError(failure, errorCatalog.APPOINTMENT.CANT_GETONE),
});

interface BookingOptions {
  withoutTunnelReset?: boolean;
}

/** What follows a booking, also one that was found to be made after its answer was lost. */
export function finishBooking(
  created: AnyRecord,
  onOk?: (created: AnyRecord) => void,
  { withoutTunnelReset = false }: BookingOptions = {},
): void {
  const store = ReduxStore.current;
  if (!withoutTunnelReset) store?.dispatch(resetTunnel());
  try {
    onOk?.(created);
  } catch (error) {
    crashReporter.reportError(error);
  }
  store?.dispatch(appointmentsGetList(false));
}

/** Books. The failure stays in the slice, for the booking tunnel to explain it. */
export function apiAppointmentCreate(
  appointment: AnyRecord,
  onOk?: (created: AnyRecord) => void,
  onKo?: () => void,
  options: BookingOptions = {},
): void {
  const body = { ...appointment, applicationType: getApplicationTypeForBackend() };
  const action = patActions.appointmentsActions.create(body, {
    params: withCard,
    onError: () => onKo?.(),
    onSuccess: (created) => finishBooking(created, onOk, options),
  });
  ReduxStore.current?.dispatch(action);
}

/** Saves the whole appointment, moved to another date. */
export function apiPatUpdateAppointment(
  appointment: AnyRecord,
  _id?: unknown,
  onDone?: () => void,
  onFailed?: (failure: RequestFailure) => void,
): void {
  const action = patActions.appointmentsActions.patchOne(appointment, {
    params: withCard,
    onError: onFailed,
  });
  const end = () => {
    onDone?.();
  };
  ReduxStore.current?.dispatch(serialActions.serial([() => action, end]));
}
