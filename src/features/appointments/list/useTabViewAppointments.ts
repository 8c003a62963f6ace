import { useCallback, useState } from 'react';
import { serialActions } from '@core/serial/serialActions';
import { useAppDispatch } from '@/hooks/store';
import { appointmentsGetList } from '@/models/operations/appointments';

/** [isLoading, load]: it lasts until both lists are asked for; each fills in as its answer comes. */
export function useTabViewAppointments() {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(true);
  const load = useCallback(
    (limit: number) => {
      const steps = [
        () => setIsLoading(true),
        () => appointmentsGetList(false, { limit }),
        () => appointmentsGetList(true),
        () => setIsLoading(false),
      ];
      dispatch(serialActions.serial(steps));
    },
    [dispatch],
  );
  return [isLoading, load] as const;
}
