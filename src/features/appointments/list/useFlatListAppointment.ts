import { useMemo, useState } from 'react';
import { serialActions } from '@core/serial/serialActions';
import type { CrudSliceState } from '@core/types';
import { useAppDispatch } from '@/hooks/store';
import type { Appointments } from '@/models/Appointments';
import { AppConstants } from '@/models/constants/appConstants';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { appointmentsFilter, appointmentsGetList } from '@/models/operations/appointments';

export const PAGE_LENGTH = 10;

const isCalledOff = ({ appointmentStatus }: Appointments) =>
  appointmentStatus === DataModelConstants.CANCELLED;

/**
 * The page after what is held. It is counted from the records, as the home's reload puts the list back to its first
 * ones; those that were called off come by a request of their own.
 */
function nextPage(held: readonly Appointments[]): number | undefined {
  const count = held.filter((appointment) => !isCalledOff(appointment)).length;
  return Math.floor(count / PAGE_LENGTH) || undefined;
}

/** What is called off while its card is to be seen stays there and says so, in place of vanishing. */
function useRows(items: readonly Appointments[], isUpcoming: boolean): readonly Appointments[] {
  const [seen, setSeen] = useState<readonly unknown[]>([]);
  const rows = useMemo(() => appointmentsFilter(items, !isUpcoming), [items, isUpcoming]);
  const added = isUpcoming ? rows.filter(({ id }) => !seen.includes(id)) : [];
  if (added.length > 0) setSeen([...seen, ...added.map(({ id }) => id)]);

  return useMemo(() => {
    const calledOff = items.filter(
      (appointment) => isCalledOff(appointment) && seen.includes(appointment.id),
    );
    return calledOff.length > 0 ? appointmentsFilter([...rows, ...calledOff]) : rows;
  }, [items, rows, seen]);
}

/** One tab's rows, in their order, and how many records they were taken from. */
export function useFlatListAppointment({ items }: CrudSliceState<Appointments>, type: string) {
  const dispatch = useAppDispatch();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const isUpcoming = type === AppConstants.APPOINTMENTS_DIRECTION.RDV;
  const data = useRows(items, isUpcoming);

  const loadMore = () => {
    const page = isUpcoming ? nextPage(items) : undefined;
    if (page !== undefined) dispatch(appointmentsGetList(false, { limit: PAGE_LENGTH, page }));
  };
  const refresh = () => {
    const steps = [
      () => setIsRefreshing(true),
      () => appointmentsGetList(!isUpcoming, isUpcoming ? { limit: PAGE_LENGTH } : {}),
      () => setIsRefreshing(false),
    ];
    dispatch(serialActions.serial(steps));
  };
  return [data, items.length, loadMore, refresh, isRefreshing] as const;
}
