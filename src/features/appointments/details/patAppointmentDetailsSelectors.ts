import type { RootState } from '@/store/types';

/**
 * [appointment on show, its instructions, documents sent and received, signed-in user]
 * To be compared entry by entry (`shallowEqual`): the screen isn't drawn again for what it doesn't show.
 */
export const patAppointmentDetailsSelectors = (state: RootState) =>
  [
    // A slice that held nothing has an empty record after the next list.
    state.appointments.item?.id ? state.appointments.item : undefined,
    state.instructions.items,
    state.documentsAppointment.items,
    state.documentsReceivedAppointment.items,
    state.users.item,
  ] as const;
