import { useNavigation as useScreen, useRoute, type RouteProp } from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { useIsNotHuawei } from '@/components/entity/page/googleServices';
import type { RestingSheetHandle } from '@/components/organisms/RestingSheet';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { useAppSelector } from '@/hooks/store';
import type { CardHcd } from '@/models/CardHcd';
import { navigation } from '@/navigation/navigation';
import type { HcdSearchParams, RouteParams } from '@/navigation/routeParams';
import { CITY_SEARCH_MODAL, ENTITY_CARD, HOME } from '@/navigation/routes';
import { openSheet } from '@/services/messages';
import type { SearchFilters } from '@/store/slices/mainSearch';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { MapFilter, ResultsShell } from './temporaryShell';
import { ButtonFilterFloatting, type ResultsTab } from './ButtonFilterFloatting';
import { countChoices } from './filterRows';
import { HcdSearchFilters } from './HcdSearchFilters';
import { PraticianSearchResult } from './PraticianSearchResult';
import { usePractitionerSearch } from './usePractitionerSearch';

/** The heights at which the list lies over the map. */
const TABS: ResultsTab[] = ['map', 'list'];
const SHEET = ['90%'];

function useBackToHome(isWanted = false) {
  const screen = useScreen();
  useLayoutEffect(() => {
    if (!isWanted) return;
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
  const number = useAppSelector(({ global }) => countChoices(global));
  const hasMap = useIsNotHuawei();
  const [currentTab, setCurrentTab] = useState<ResultsTab>('list');
  const shell = useRef<RestingSheetHandle>(null);
  useBackToHome(isFromPosolex);

  const openCard = (card: CardHcd) =>
    navigation.navigate(ENTITY_CARD, { item: card, url: card.url, centerSelected: card.center.id });

  const handleFilter = () => {
    const searchWith = (parameters?: Partial<SearchFilters>) => {
      close();
      search.searchAnew(parameters);
    };
    const close = openSheet({
      content: <HcdSearchFilters onValidate={searchWith} onReset={() => searchWith()} />,
      snapPoints: SHEET,
    });
  };

  const list = (
    <PraticianSearchResult
      search={search}
      item={item}
      onItemPress={openCard}
      handleChangeCity={() => navigation.navigate(CITY_SEARCH_MODAL, { itemFrom: item })}
    />
  );
  return (
    <View style={styles.screen}>
      <ResultsShell
        ref={shell}
        map={
          hasMap && search.items.length > 0 ? (
            <MapFilter items={search.items} onPress={openCard} />
          ) : undefined
        }
        lowHeight={heightBottomTab + 40}
        onChange={(index) => setCurrentTab(TABS[index] ?? 'list')}
      >
        {list}
      </ResultsShell>
      <View pointerEvents="box-none" style={styles.buttons}>
        <ButtonFilterFloatting
          number={number}
          currentTab={currentTab}
          onFilter={handleFilter}
          onPress={(tab) => shell.current?.snapToIndex(TABS.indexOf(tab))}
        />
      </View>
    </View>
  );
}

/** The results of one search around one place, as a list and on a map. */
export function HcdSearch() {
  const { params } = useRoute<RouteProp<RouteParams, 'pratician_search'>>();
  const { item, city, isVaccine } = params;
  // Another search, or another place, has nothing in common with the one before.
  return <PractitionerSearch key={JSON.stringify([item, city, isVaccine])} {...params} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  buttons: { position: 'absolute', right: 0, bottom: heightBottomTab + 30, left: 0 },
  back: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});
