import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { appointmentsGetList } from '@/models/operations/appointments';
import type { RootState } from '@/store/types';

/** Gives what reads the next appointments again. */
export function useUpdateAppointments() {
  const store = useStore<RootState>();
  const updateAppointments = useCallback(() => {
    // At least as many as are held: a shorter list would take rows from under a patient's eyes.
    const limit = Math.max(10, store.getState().appointments.items.length);
    store.dispatch(appointmentsGetList(false, { limit }));
  }, [store]);
  return { updateAppointments };
}
