import { useCallback, useState } from 'react';
import { serialActions } from '@core/serial/serialActions';
import { useAppDispatch } from '@/hooks/store';
import { appointmentsGetList } from '@/models/operations/appointments';

/**
 * [isLoading, load]: it lasts until both lists are asked for; each fills in as its answer comes. `load` gives what ends
 * the further tries.
 */
export function useTabViewAppointments() {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(true);
  const load = useCallback(
    (limit: number) => {
      let isCurrent = true;
      const repeatWhile = () => isCurrent;
      const steps = [
        () => setIsLoading(true),
        () => appointmentsGetList(false, { limit, repeatWhile }),
        () => appointmentsGetList(true, { repeatWhile }),
        () => setIsLoading(false),
      ];
      dispatch(serialActions.serial(steps));
      return () => {
        isCurrent = false;
      };
    },
    [dispatch],
  );
  return [isLoading, load] as const;
}
