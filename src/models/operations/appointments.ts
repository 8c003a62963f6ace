import type { ActionOptions } from '@core/actions/actionsGeneratorV2';
import { unexplained } from '@core/rest/httpError';
import { asyncActions } from '@core/serial/asyncActions';
import { serialActions, type SerialFlow, type SerialStep } from '@core/serial/serialActions';
import type { AnyAction, AnyRecord, CrudAction, Id, RequestFailure } from '@core/types';
import type { Appointments } from '@/models/Appointments';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { crashReporter } from '@/platform/crashReporter';
import { serverNow, startOfDay } from '@/services/dates';
import { getApplicationTypeForBackend } from '@/services/device';
import { errorCatalog } from '@/services/errorCatalog';
import { ReduxStore } from '@/services/handles';
import { onError } from '@/services/messages';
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
  PENDING,
  PHYSICAL,
  TELECONSULTATION,
} = DataModelConstants;

const withCard = { aggregateWith: 'cardHcd' };
const sessionOver: readonly unknown[] = [FINISHED, PATIENT_FINISHED, PATIENT_CANCELLED, MISSED];
const MINUTE = 60_000;

export const isVideoSessionDone = (status: unknown): boolean => sessionOver.includes(status);

/** Whether the time that was booked has gone by, with the delay that was announced; without a known end, an hour. */
export const isSlotOver = (appointment: Appointments, now = serverNow()): boolean =>
  Math.trunc((appointment.startDate.getTime() - now) / MINUTE) <
  -((appointment.getDuration() || 60) + (appointment.proDelay || 0));

/** Whether a booked teleconsultation is over. */
export function isTLCPassed(appointment: Appointments, videoSessionStatus?: unknown, now?: number): boolean {
  const { type, appointmentStatus } = appointment;
  // Who has left the waiting room can come back while the slot lasts.
  const mayReturn = videoSessionStatus === PATIENT_CANCELLED && !isSlotOver(appointment, now);
  const isDone = isVideoSessionDone(videoSessionStatus) && !mayReturn;
  return type === TELECONSULTATION && (appointmentStatus === COMPLETED || isDone);
}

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
    return serialActions.serial([
      () => patActions.appointmentsOldActions.getList(past, { isReplace, repeatWhile }),
      end,
    ]);
  }

  const upcoming = {
    ...query,
    direction: 'ASC',
    types: [PHYSICAL, TELECONSULTATION],
    from: startOfDay(serverNow()),
  };
  const active = { ...upcoming, appointmentStatuses: [NONE, PENDING, COMPLETED, IN_PROGRESS] };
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
  // A live message brings the records of older ones, too.
  const today = new Date(startOfDay(serverNow()));
  const isShown = (appointment: Appointments) => {
    const { type, appointmentStatus, startDate, videoSessionInformation } = appointment;
    const status = videoSessionInformation?.currentStatus;
    if (isPast) return appointmentStatus !== NONE || isTLCPassed(appointment, status);
    if (isPast === undefined) return true;
    if (type === DIRECT_TELECONSULTATION || appointmentStatus === CANCELLED) return false;
    return startDate >= today && !isTLCPassed(appointment, status);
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

/** An appointment as the platform has it now, also a cancelled one. The store isn't changed. */
export async function readAppointment(
  dispatch: (action: AnyAction) => unknown,
  id: Id | undefined,
  options?: Pick<CrudAction, 'repeatWhile'>,
): Promise<AnyRecord> {
  const params = { ...withCard, status: [ACTIVE, DELETED] };
  const record = await asyncActions<AnyRecord>(
    dispatch,
    patActions.appointmentsActions.getOne(id, { ...options, params }),
  );
  // A page of a public network is an answer too.
  if (!record?.id) throw unexplained();
  return record;
}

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

/**
 * Books. A failure stays in the slice, for the booking tunnel to explain it. An answer that holds no appointment counts
 * as a failure, too.
 */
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
    onSuccess: (created) => (created.id ? finishBooking(created, onOk, options) : onKo?.()),
  });
  ReduxStore.current?.dispatch(action);
}

/** Saves the whole appointment, moved to another date. */
export function apiPatUpdateAppointment(
  appointment: AnyRecord,
  _id?: unknown,
  onDone?: (saved: AnyRecord[string]) => void,
  onFailed?: (failure: RequestFailure) => void,
): void {
  const action = patActions.appointmentsActions.patchOne(appointment, {
    params: withCard,
    onError: onFailed,
  });
  const end: SerialStep = (_state, { prevData }) => {
    onDone?.(prevData);
  };
  ReduxStore.current?.dispatch(serialActions.serial([() => action, end]));
}
