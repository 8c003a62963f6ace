import type { LegacyActionSet } from '@core/actions/actionsGenerator';
import type { AnyRecord } from '@core/types';
import { useAppDispatch } from '@/hooks/store';
import { readList } from '@/services/readList';
import { useRead } from './useRead';

/**
 * Reads a list into its slice, see `useRead`; without a query it reads nothing.
 * While `isLoading`, the slice may hold the list of another place.
 */
export function useListRead(actions: LegacyActionSet, query: AnyRecord | undefined, refresh?: unknown) {
  const dispatch = useAppDispatch();
  const read = async () => {
    const items = await readList(dispatch, actions.getList(query));
    return () => void dispatch(actions.setItems(items));
  };
  return useRead(query && JSON.stringify(query), read, refresh);
}
