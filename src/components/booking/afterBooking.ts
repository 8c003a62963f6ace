import type { AnyRecord, Id } from '@core/types';
import { appointmentsGetList } from '@/models/operations/appointments';
import { navigation } from '@/navigation/navigation';
import { APPOINTMENTS_DETAILS, APPOINTMENT_TUNNEL } from '@/navigation/routes';
import { ReduxStore } from '@/services/handles';
import { patActions } from '@/store/resourceActions';

export const handleRefreshHomeAppointments = (): void =>
  void ReduxStore.current?.dispatch(appointmentsGetList(false));

/** Shows the changed appointment wherever the upcoming ones are listed. */
export function updateAppointmentReducer(appointment: AnyRecord): void {
  const store = ReduxStore.current;
  if (!store) return;
  const items = store.getState().appointments.items ?? [];
  const changed = items.map((item) => (item.id === appointment.id ? appointment : item));
  store.dispatch(patActions.appointmentsActions.setItems(changed));
}

/** Goes home out of a booking that is done. Its screen closes too: in another tab's stack it would wait, empty. */
export function leaveBooking(): void {
  if (navigation.getRouteName() === APPOINTMENT_TUNNEL) navigation.pop();
  navigation.backToHome();
}

/** Goes home and opens the booked appointment; without an id, the one that the booking of a series began with. */
export function navigateToAppointmentSheetAfterBooking(itemId: Id | false): void {
  const { createdAppointment } = ReduxStore.current?.getState().tunnel ?? {};
  const id = itemId || (createdAppointment && createdAppointment.id);
  leaveBooking();
  if (id) navigation.navigate(APPOINTMENTS_DETAILS, { itemId: id });
  handleRefreshHomeAppointments();
}
