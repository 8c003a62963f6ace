import { useAppSelector } from '@/hooks/store';
import { patSearchInputsSelectors } from './selectors';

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
  return {
    values: { entityValue, locationValue },
    selectedItem: { entitySelectedItem, entitySelectedLocation },
    focus: { entityInputIsFocus, locationInputIsFocus },
    isSearchResult: Boolean(
      entitySelectedItem && entitySelectedLocation && !entityInputIsFocus && !locationInputIsFocus,
    ),
  };
}
