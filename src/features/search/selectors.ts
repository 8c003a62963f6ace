import { shallowEqual } from 'react-redux';
import type { RootState } from '@/store/types';

/** Gives the record of before while nothing in it has changed, so that nobody draws it again. */
function memoised<Result extends object>(read: (state: RootState) => Result) {
  let last: Result | undefined;
  return (state: RootState): Result => {
    const next = read(state);
    if (!last || !shallowEqual(last, next)) last = next;
    return last;
  };
}

/** The place of the search is being looked up: until then there is nothing to search, nor to show. */
export const isLocatingSelector = ({ mainSearch }: RootState) => mainSearch.location.isLoading;

const none: never[] = [];
export const patSearchResultSelector = (state: RootState) =>
  isLocatingSelector(state) ? none : state.hcd.items;
export const patSearchLoadingSelector = (state: RootState) =>
  isLocatingSelector(state) || state.hcd.isLoading;
export const patRecentSearchSelector = ({ mainSearch }: RootState) => mainSearch.recents.items;
export const patCityRecentSearchSelector = ({ mainSearch }: RootState) => mainSearch.location.items;
export const patMainSearchLocationIsFocusSelctor = ({ mainSearch }: RootState) => mainSearch.location.isFocus;
export const patMainSearchSpecialityIsFocusSelctor = ({ mainSearch }: RootState) => mainSearch.entity.isFocus;
export const patSearchFiltersSelectors = ({ hcd }: RootState) => hcd;

/** A search and its place are chosen, and nobody types another one. */
export const isSearchResultSelector = ({ mainSearch: { entity, location, hcdItem } }: RootState): boolean =>
  Boolean(hcdItem.item && location.item && !entity.isFocus && !location.isFocus);

export const patSearchInputsSelectors = memoised(({ mainSearch: { entity, location, hcdItem } }) => ({
  entityValue: entity.inputValue,
  locationValue: location.inputValue,
  entitySelectedItem: hcdItem.item,
  entitySelectedLocation: location.item,
  displayLocation: location.display,
  displayEntity: entity.display,
  entityInputIsFocus: entity.isFocus,
  locationInputIsFocus: location.isFocus,
}));

export const patFiltersSelectors = memoised(({ global }) => ({
  tlc: global.tlc,
  availabilities: global.availabilities,
  patient: global.patient,
  honorary: global.honorary,
  language: global.language,
  thirdPartyFilter: global.thirdPartyFilter,
}));
