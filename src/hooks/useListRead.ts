import { useEffect, useEffectEvent, useState } from 'react';
import type { LegacyActionSet } from '@core/actions/actionsGenerator';
import type { AnyRecord } from '@core/types';
import { useAppDispatch } from '@/hooks/store';
import { readList } from '@/services/readList';

interface Answered {
  /** The query whose list the slice holds, or that failed. */
  query?: string;
  failure?: AnyRecord;
}

/**
 * Reads a list into its slice, at first and whenever the query changes; without a query it reads nothing.
 * While `isLoading`, the slice may hold the list of another place. A new `refresh` reads the same list again behind the one on show.
 */
export function useListRead(actions: LegacyActionSet, query: AnyRecord | undefined, refresh?: unknown) {
  const dispatch = useAppDispatch();
  const [attempt, setAttempt] = useState(0);
  const [answered, setAnswered] = useState<Answered>({});
  const wanted = query && JSON.stringify(query);

  const read = useEffectEvent(async () => query && readList(dispatch, actions.getList(query)));
  useEffect(() => {
    let isCurrent = true;
    read().then(
      (items) => {
        if (!isCurrent || !items) return;
        dispatch(actions.setItems(items));
        setAnswered({ query: wanted });
      },
      (failure: AnyRecord) => {
        if (!isCurrent) return;
        setAnswered((last) => (last.query === wanted && !last.failure ? last : { query: wanted, failure }));
      },
    );
    return () => {
      isCurrent = false;
    };
    // `refresh` and `attempt` are there to read anew.
    // oxlint-disable-next-line react/exhaustive-effect-dependencies
  }, [dispatch, actions, wanted, refresh, attempt]);

  const retry = () => {
    setAnswered({});
    setAttempt(attempt + 1);
  };
  const isLoading = answered.query !== wanted;
  return { isLoading, failure: isLoading ? undefined : answered.failure, retry };
}
