import { actionsGeneratorV2, type ActionOptions } from '@core/actions/actionsGeneratorV2';
import { serialActions, type SerialFlow } from '@core/serial/serialActions';
import type { AnyRecord, CrudAction, Id, RequestFailure } from '@core/types';
import { errorCatalog, type ErrorCatalogEntry } from '@/services/errorCatalog';
import { onError } from '@/services/messages';
import type { DocumentShareBody } from './documents';

// What practitioners ask of the platform. The models are shared with their app; no screen of this one comes here.

const set = (resource: string, chunkUrlResource = resource) =>
  actionsGeneratorV2({ resource, chunkUrlResource });

export const practitionerActions = {
  appointments: set('appointmentsPro', 'appointments'),
  absences: set('agendaAbsences', 'appointments'),
  patientAppointments: set('appointments'),
  deleteAppointments: set('deleteAppointments', 'delete-appointments'),
  updateAppointments: set('updateAppointments', 'update-appointments'),
  agendaSettings: set('agendaSettings'),
  payments: set('payments'),
  usersPatch: set('usersPatch', 'users'),
  notificationCenters: set('notificationCenter', 'notification-centers'),
  documents: set('documents'),
  shareDocuments: set('shareDocuments', 'share-documents'),
};

type Callback = () => void;

const { APPOINTMENT } = errorCatalog;

const withMessage = (action: CrudAction, entry: ErrorCatalogEntry, onSuccess?: Callback): CrudAction => ({
  ...action,
  onSuccess,
  onError: (failure) => onError(failure, entry),
});

export function apiProAppointmentCreate(
  payload: AnyRecord,
  onDone?: Callback,
  onFailed?: (failure: RequestFailure) => void,
): SerialFlow {
  const { resetError, create } = practitionerActions.appointments;
  return serialActions.serial([
    resetError,
    () => create(payload, { onError: onFailed }),
    () => void onDone?.(),
  ]);
}

export function appointmentsProGetList(
  query: AnyRecord,
  { noError, ...options }: ActionOptions = {},
  onFailed?: Callback,
): CrudAction {
  const showFailure = (failure: RequestFailure) => {
    onFailed?.();
    onError(failure, APPOINTMENT.CANT_GETONE);
  };
  const action = practitionerActions.appointments.getList(query, options);
  return noError ? action : { ...action, onError: showFailure };
}

export const appointmentUpdateOne = (appointment: AnyRecord): CrudAction =>
  withMessage(practitionerActions.patientAppointments.updateOne(appointment), APPOINTMENT.CANT_CREATE);

export function apiAppointmentProDelete(id: Id, { isAbsence = false } = {}): CrudAction {
  const actions = isAbsence ? practitionerActions.absences : practitionerActions.appointments;
  return withMessage(actions.delete(id), APPOINTMENT.CANT_DELETE);
}

export const apiAppointmentsProDelete = (payload: AnyRecord, onDone?: Callback): CrudAction =>
  withMessage(practitionerActions.deleteAppointments.create(payload), APPOINTMENT.CANT_DELETE, onDone);

export const apiAppointmentProUpdate = (appointment: AnyRecord): CrudAction =>
  withMessage(practitionerActions.appointments.updateOne(appointment), APPOINTMENT.CANT_UPDATE);

export const apiAppointmentsProUpdate = (payload: AnyRecord, onDone?: Callback): CrudAction =>
  withMessage(practitionerActions.updateAppointments.create(payload), APPOINTMENT.CANT_UPDATE, onDone);

export const apiProDocumentsGetOne = (id: Id): CrudAction => practitionerActions.documents.getOne(id);

export const apiDocumentProShare = (body: DocumentShareBody): CrudAction =>
  practitionerActions.shareDocuments.create(body);
