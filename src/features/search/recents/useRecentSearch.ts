import { useEffect, useEffectEvent } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { searchActions, type RecentSearchEntry } from '@/store/slices/mainSearch';
import { patRecentSearchSelector } from '../selectors';
import { withSearch } from './recentSearches';

/** The last searches of this session; notes the current one. */
export function useRecentSearch() {
  const dispatch = useAppDispatch();
  const recents = useAppSelector(patRecentSearchSelector);
  const entity = useAppSelector(({ mainSearch }) => mainSearch.hcdItem.item);
  const addresse = useAppSelector(({ mainSearch }) => mainSearch.location.item);

  const note = useEffectEvent((current: RecentSearchEntry) => {
    const next = withSearch(recents, current);
    if (next !== recents) dispatch(searchActions.recents.setItems(next));
  });
  useEffect(() => {
    if (entity) note({ entity, addresse });
  }, [entity, addresse]);
  return recents;
}
