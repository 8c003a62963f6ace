/*
 * Shows the practitioners found for one item around one place, as a list in a sheet that lies over
 * a map. `HcdSearch` turns the route's params into a key, so another search mounts a fresh
 * `PractitionerSearch`, which runs it and keeps its state. The sheet's height determines the tab:
 * the buttons only move the sheet, and its `onChange` then sets `currentTab`. The filters open in
 * a sheet of their own and hand their choices back to the running search.
 */
import { useNavigation as useScreen, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import type { RestingSheetHandle } from '@/components/organisms/RestingSheet';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { useIsNotHuawei } from '@/hooks/googleServices';
import { useAppSelector } from '@/hooks/store';
import type { CardHcd } from '@/models/CardHcd';
import { navigation } from '@/navigation/navigation';
import type { HcdSearchParams, RouteParams } from '@/navigation/routeParams';
import { CITY_SEARCH_MODAL, ENTITY_CARD, HOME } from '@/navigation/routes';
import { openSheet } from '@/services/messages';
import { colors } from '@/theme/colors';
import { touchSquare } from '@/theme/metrics';
import { MapFilter } from '../results/MapFilter';
import { ResultsShell } from '../results/ResultsShell';
import { ButtonFilterFloatting, type ResultsTab } from './ButtonFilterFloatting';
import { countChoices, type Choices } from './filterRows';
import { HcdSearchFilters } from './HcdSearchFilters';
import { PraticianSearchResult } from './PraticianSearchResult';
import { searchedPlace } from './searchPlace';
import { usePractitionerSearch } from './usePractitionerSearch';

/** The heights at which the list lies over the map. */
const TABS: ResultsTab[] = ['map', 'list'];
/** The sheet's handle alone, above the tab bar. */
const LOW_HEIGHT = heightBottomTab + 24;
const SHEET = ['75%'];

/**
 * Hooks must not be called conditionally, so the condition is an argument. The layout effect sets
 * the button before the screen is painted, so the default one is not seen first.
 */
function useBackToHome(isWanted = false) {
  const screen = useScreen();
  useLayoutEffect(() => {
    if (!isWanted) return;
    // The results are left before the home screen is opened, so that they do not remain behind it.
    const backToHome = () => {
      screen.goBack();
      navigation.navigate(HOME);
    };
    screen.setOptions({
      headerLeft: () => (
        <Icon
          name="arrow-back"
          size={24}
          color={colors.textOverPrimary}
          accessibilityLabel="Retour"
          pressContainerStyle={styles.back}
          onPress={backToHome}
        />
      ),
    } as object);
  }, [screen, isWanted]);
}

function PractitionerSearch(params: HcdSearchParams) {
  const { item, isFromPosolex } = params;
  const search = usePractitionerSearch(params);
  const hasMap = useIsNotHuawei();
  const [currentTab, setCurrentTab] = useState<ResultsTab>('list');
  // Its indexes are those of `TABS`: 0 keeps the sheet low and the map in view, 1 raises the list.
  const shell = useRef<RestingSheetHandle>(null);
  useBackToHome(isFromPosolex);

  // Without items there is neither a map nor a button that leads to one, so a sheet left low would
  // have nothing behind it. The effect below therefore raises it, on mount as well.
  const isEmpty = search.items.length === 0;
  useEffect(() => {
    // Why there is nothing stands in the list.
    if (isEmpty) shell.current?.snapToIndex(TABS.indexOf('list'));
  }, [isEmpty]);

  const openCard = (card: CardHcd) =>
    navigation.navigate(ENTITY_CARD, { item: card, url: card.url, centerSelected: card.center.id });

  const handleFilter = () => {
    // `close` is declared further down, but this runs only when the filters are confirmed, and by
    // then it is set.
    const searchWith = (choices: Choices) => {
      close();
      search.searchAnew(choices);
    };
    const close = openSheet({
      content: <HcdSearchFilters initialChoices={search.choices} onValidate={searchWith} />,
      snapPoints: SHEET,
    });
  };

  // The city modal gets the item as `itemFrom`, the name under which `usePlaceChoice` reads it
  // there to start the new search.
  const list = (
    <PraticianSearchResult
      search={search}
      item={item}
      onItemPress={openCard}
      handleChangeCity={() => navigation.navigate(CITY_SEARCH_MODAL, { itemFrom: item })}
    />
  );
  // The buttons follow the shell and are not part of it, so they lie over the sheet and do not
  // move with it. An index outside `TABS` counts as the list.
  return (
    <View style={styles.screen}>
      <ResultsShell
        ref={shell}
        map={hasMap && !isEmpty ? <MapFilter items={search.items} onPress={openCard} /> : undefined}
        lowHeight={LOW_HEIGHT}
        onChange={(index) => setCurrentTab(TABS[index] ?? 'list')}
      >
        {list}
      </ResultsShell>
      <View pointerEvents="box-none" style={styles.buttons}>
        <ButtonFilterFloatting
          number={countChoices(search.choices)}
          currentTab={currentTab}
          onFilter={handleFilter}
          onPress={isEmpty ? undefined : (tab) => shell.current?.snapToIndex(TABS.indexOf(tab))}
        />
      </View>
    </View>
  );
}

/** The results of one search around one place, as a list and on a map. */
export function HcdSearch() {
  const { params } = useRoute<RouteProp<RouteParams, 'pratician_search'>>();
  const { item, city, isVaccine } = params;
  // Reduced to a boolean, so that a change from one known place to another does not by itself
  // render this again.
  const isPlaceKnown = useAppSelector((state) => Boolean(searchedPlace(state, city)));
  // Goes from false to true and never back. Opened without a place, the key ends in `false`; once
  // a place is known it ends in `true`, and a new search is mounted around it. Losing the place
  // later changes nothing. Setting it during render makes React start over before it renders the
  // children.
  const [hadPlace, setHadPlace] = useState(isPlaceKnown);
  // Opened before the device was located, it searches everywhere until then.
  if (isPlaceKnown && !hadPlace) setHadPlace(true);
  // Another search, or another place, has nothing in common with the one before.
  return <PractitionerSearch key={JSON.stringify([item, city, isVaccine, hadPlace])} {...params} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  buttons: { position: 'absolute', right: 0, bottom: heightBottomTab + 30, left: 0 },
  back: touchSquare,
});
