/*
 * Keeps the text of the search bar in step with the search behind the results. A picked suggestion
 * that has its own page is opened over the results, and the bar gets the running search's name
 * back; any other suggestion becomes the new search.
 */
import { useStore } from 'react-redux';
import type { AnyRecord } from '@core/types';
import { useAppDispatch } from '@/hooks/store';
import { navigation } from '@/navigation/navigation';
import { ENTITY_CARD } from '@/navigation/routes';
import { searchActions } from '@/store/slices/mainSearch';
import type { RootState } from '@/store/types';
import { hasPage, nameOf } from '../entityKind';
import { searchedEntity } from '../resultsRequest';
import { useFilters } from '../useFilters';

const { entity, hcdItem } = searchActions;

/** Puts the name of the search that the results are about back into the bar. */
export function useRestoredText() {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  // The state is read when the function is called, not when the hook renders, so the name is that
  // of the search at that moment.
  return () => {
    const current = searchedEntity(store.getState().mainSearch);
    dispatch(entity.setInputValue(current ? nameOf(current) : ''));
  };
}

/** A suggestion that was picked above the results of another search. */
export function useResultSearch() {
  const dispatch = useAppDispatch();
  const restoreText = useRestoredText();
  const { handleDeleteFilters } = useFilters();

  const handleNewResearch = (item: AnyRecord) => {
    // Returning here leaves the searched item and the filters untouched, so the results underneath
    // stay as they were.
    if (hasPage(item)) {
      navigation.navigate(ENTITY_CARD, { item, url: item.url, centerSelected: item.center?.id });
      restoreText();
      return;
    }
    // From here on the former search is replaced: its filters are dropped too, and the bar takes
    // the new name and loses focus without waiting for handleDeleteFilters.
    dispatch(hcdItem.setItem(item));
    void handleDeleteFilters();
    dispatch(entity.setInputValue(nameOf(item)));
    dispatch(entity.setFocus(false));
  };
  return [handleNewResearch] as const;
}
