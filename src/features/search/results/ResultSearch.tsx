import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, TouchableWithoutFeedback, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useGeolocation } from '@/hooks/useGeolocation';
import type { RouteParams } from '@/navigation/routeParams';
import { refBottomSheet, refListSearchResult, refMapSearchResult } from '@/services/handles';
import { searchActions } from '@/store/slices/mainSearch';
import { colors } from '@/theme/colors';
import { Coverable } from '../Coverable';
import { nameOf } from '../entityKind';
import { closeKeyboard, focusArea } from '../focusArea';
import { CitySearchSheet } from '../place/CitySearchSheet';
import { useRecentSearch } from '../recents/useRecentSearch';
import { patMainSearchSpecialityIsFocusSelctor } from '../selectors';
import { HomeSearchAlgolia } from '../suggestions/HomeSearchAlgolia';
import { useSearchBarHandlers } from '../useSearchBarHandlers';
import { HeaderResultSearch } from './HeaderResultSearch';
import { HomeSearchResult } from './HomeSearchResult';
import { MapUnderResults } from './MapUnderResults';
import { ResultsShell } from './ResultsShell';
import { showSearchSheet } from './searchSheet';
import { useRestoredText, useResultSearch } from './useResultSearch';

const showMap = () => refBottomSheet.current?.snapToIndex(0);
const showList = () => refBottomSheet.current?.snapToIndex(1);
const focusOnMap = (index: number) => refMapSearchResult.current?.handleFocusItemAtIndex(index);
const tellList = (index: number) => refListSearchResult.current?.setCurrentIndex(index);

/** Searches where the patient is, or asks where. An earlier search opens at its own place. */
function useSearchPlace(hasPlace = false): void {
  const [handleGetPosition, , isGranted] = useGeolocation();
  const screen = useNavigation();
  const isPlaced = useRef(hasPlace);
  const askForPlace = () => {
    // The permission may change, or run out, during a booking that lies above the results.
    if (screen.isFocused()) showSearchSheet(<CitySearchSheet />);
  };
  const findPlace = useEffectEvent((canLocate: boolean) => {
    const isKnown = isPlaced.current;
    isPlaced.current = false;
    if (isKnown) return;
    if (!canLocate) askForPlace();
    else if (screen.isFocused()) handleGetPosition(undefined, askForPlace);
  });
  useEffect(() => findPlace(isGranted), [isGranted]);
}

/** What was searched, as a list and on a map. */
export function ResultSearch() {
  const dispatch = useAppDispatch();
  const { params } = useRoute<RouteProp<RouteParams, 'result_search'>>();
  const { top } = useSafeAreaInsets();
  const isTyping = useAppSelector(patMainSearchSpecialityIsFocusSelctor);
  const { handleOnBlur } = useSearchBarHandlers();
  const [handleNewResearch] = useResultSearch();
  const restoreText = useRestoredText();
  useSearchPlace(params?.hasPlace);
  useRecentSearch();

  useEffect(() => {
    if (params) dispatch(searchActions.entity.setInputValue(nameOf(params)));
  }, [dispatch, params]);
  // The system's own way back leaves a search that is being typed, whose suggestions would cover the next results.
  useEffect(() => () => void dispatch(searchActions.entity.setFocus(false)), [dispatch]);

  const leaveBar = () => {
    restoreText();
    handleOnBlur();
  };
  return (
    <LinearGradient
      {...colors.gradientHeader}
      {...focusArea(leaveBar).area}
      style={[styles.page, { paddingTop: top }]}
    >
      <TouchableWithoutFeedback accessible={false} focusable={false} onPress={closeKeyboard}>
        <View style={styles.header}>
          <HeaderResultSearch />
        </View>
      </TouchableWithoutFeedback>
      <View style={styles.body}>
        {isTyping ? <HomeSearchAlgolia onPress={handleNewResearch} /> : null}
        <Coverable isCovered={isTyping}>
          <ResultsShell
            ref={refBottomSheet}
            testID="ResultSearch"
            onChange={tellList}
            map={<MapUnderResults />}
          >
            <HomeSearchResult
              handleToggleBottomSheetDown={showMap}
              handleToggleBottomSheetUp={showList}
              handleFocusCorrespondingItemOnMapFromList={focusOnMap}
            />
          </ResultsShell>
        </Coverable>
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { paddingBottom: 16 },
  body: { flex: 1 },
});
