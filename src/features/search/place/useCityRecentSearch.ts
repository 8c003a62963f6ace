/*
 * Supplies the city picker with its data and handlers. Typing stores the text at once but searches
 * only after a pause. A chosen place is dispatched both to the addresses and to the search's
 * location, then the sheet closes. The changed location is in turn what puts the place among the
 * recent ones, so no handler has to do that.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { addressesActions } from '@core/addresses/addressesActions';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { askToLocate, useGeolocation } from '@/hooks/useGeolocation';
import { refCitySearchBar } from '@/services/handles';
import { searchActions, type SearchedPlace } from '@/store/slices/mainSearch';
import { hideOverlay } from '@/store/slices/overlay';
import { patCityRecentSearchSelector } from '../selectors';
import { choosePlace } from './choosePlace';
import { withPlace } from './recentPlaces';
import { usePatSearchLocation } from './usePatSearchLocation';

const { setFocus, setInputValue, setItems } = searchActions.location;

/**
 * Milliseconds without a keystroke before the search starts: `Lyon` typed quickly causes one
 * search, not four.
 */
const TYPING_PAUSE = 700;

/** Notes every chosen place while the picker is open. */
function useRecentPlaces(): SearchedPlace[] {
  const dispatch = useAppDispatch();
  const recents = useAppSelector(patCityRecentSearchSelector);
  const chosen = useAppSelector(({ mainSearch }) => mainSearch.location.item);

  // As an effect event it sees the latest `recents` without the effect depending on them; as a
  // dependency, each stored list would run the effect again.
  const note = useEffectEvent((place: SearchedPlace) => {
    const next = withPlace(recents, place);
    // For a place without a city `withPlace` returns the very same array, and nothing needs
    // storing.
    if (next !== recents) dispatch(setItems(next));
  });
  // Runs on mount too, so a place that was chosen before the picker opened is noted as well.
  useEffect(() => {
    if (chosen) note(chosen);
  }, [chosen]);
  return recents;
}

/** What the place picker shows and does. `askAgain` opens it once more, when there is no position. */
export function useCityRecentSearch(askAgain: () => void) {
  const dispatch = useAppDispatch();
  const placeSearch = usePatSearchLocation({ isLight: true });
  const recents = useRecentPlaces();
  const geoLocationCity = useAppSelector(({ mainSearch }) => mainSearch.location.geoLocationCity);
  const [handleGetPosition, , isGranted] = useGeolocation();
  const typing = useRef<ReturnType<typeof setTimeout>>(undefined);

  // The waiting search has to be cancelled along with the text, or it would still run for a text
  // that is gone.
  const dropText = () => {
    clearTimeout(typing.current);
    dispatch(setFocus(false));
    dispatch(setInputValue(''));
  };
  const leave = useEffectEvent(dropText);
  // Also when the sheet is dragged shut.
  useEffect(() => () => leave(), []);

  const handleCloseBottomSheet = () => {
    dropText();
    dispatch(hideOverlay('bottomSheetV2'));
  };

  const handleGetUserLocation = () => {
    dispatch(hideOverlay('bottomSheetV2'));
    if (isGranted) {
      // The sheet has closed by then, and another one may be open.
      handleGetPosition((place) => dispatch(addressesActions.setItem(place as object)), askAgain);
      return;
    }
    // The results locate the patient once they may.
    void askToLocate(dispatch);
  };

  const onSearchTextChange = (text: string) => {
    dispatch(setInputValue(text));
    // Each change cancels the search that the previous one had scheduled. Blank text schedules
    // none.
    clearTimeout(typing.current);
    if (text.trim()) typing.current = setTimeout(() => placeSearch.search(text), TYPING_PAUSE);
  };

  const onItemPress = (place: SearchedPlace) => {
    dispatch(addressesActions.setItem(place as object));
    choosePlace(dispatch, place);
    handleCloseBottomSheet();
  };

  return {
    recents,
    geoLocationCity,
    placeSearch,
    handleGetUserLocation,
    handleFocusCityInput: () => void dispatch(setFocus(true)),
    handleOnBlurCityInput: dropText,
    handleResetInputValue: () => {
      // Goes through the typing handler so that a scheduled search is cancelled too.
      onSearchTextChange('');
      refCitySearchBar.current?.focus();
    },
    handleCloseBottomSheet,
    onSearchTextChange,
    onItemPress,
  };
}
