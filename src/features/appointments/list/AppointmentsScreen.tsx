// The app doesn't use this file yet.
import { useEffect } from 'react';
import { useAppSelector } from '@/hooks/store';
import { AppConstants } from '@/models/constants/appConstants';
import { AppointmentFlatList } from './AppointmentFlatList';
import { PAGE_LENGTH } from './useFlatListAppointment';
import { useTabViewAppointments } from './useTabViewAppointments';

/** The upcoming or the past appointments alone. */
export function AppointmentsScreen({ direction }: { direction: string }) {
  const isUpcoming = direction === AppConstants.APPOINTMENTS_DIRECTION.RDV;
  const slice = useAppSelector(({ appointments, appointmentsOld }) =>
    isUpcoming ? appointments : appointmentsOld,
  );
  const [, load] = useTabViewAppointments();
  useEffect(() => {
    if (isUpcoming) load(PAGE_LENGTH);
  }, [isUpcoming, load]);
  return <AppointmentFlatList appointments={slice} type={direction} />;
}
