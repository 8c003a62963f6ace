import { useAppSelector } from '@/hooks/store';
import { isSearchResultSelector, patSearchInputsSelectors } from './selectors';

/** What was typed, what was chosen, and which field has the keyboard. */
export function usePatSearchInputs() {
  const {
    entityValue,
    locationValue,
    entitySelectedItem,
    entitySelectedLocation,
    entityInputIsFocus,
    locationInputIsFocus,
  } = useAppSelector(patSearchInputsSelectors);
  const isSearchResult = useAppSelector(isSearchResultSelector);
  return {
    values: { entityValue, locationValue },
    selectedItem: { entitySelectedItem, entitySelectedLocation },
    focus: { entityInputIsFocus, locationInputIsFocus },
    isSearchResult,
  };
}
