// Only the gallery uses this file.
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { asyncActions } from '@core/serial/asyncActions';
import type { AnyRecord } from '@core/types';
import { NoResult } from '@/components/molecules/NoResult';
import { useAppDispatch } from '@/hooks/store';
import type { CardHcd } from '@/models/CardHcd';
import { navigation } from '@/navigation/navigation';
import type { RouteParams } from '@/navigation/routeParams';
import { CITY_SEARCH_MODAL, ENTITY_CARD } from '@/navigation/routes';
import { openSheet } from '@/services/messages';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import { screenHeight } from '@/theme/metrics';
import { ButtonFilterFloatting, type ResultsTab } from '../practitioners/ButtonFilterFloatting';
import { countChoices, noChoices, type Choices } from '../practitioners/filterRows';
import { HcdSearchFilters } from '../practitioners/HcdSearchFilters';
import { PraticianSearchResult } from '../practitioners/PraticianSearchResult';
import type { LocalityRecord } from '../practitioners/searchPlace';
import { usePractitionerSearch } from '../practitioners/usePractitionerSearch';
import { MapFilter } from '../results/MapFilter';

/** An earlier form of the practitioner search: the list or the map, and a badge for two of the filters. */
export function PraticianSearch() {
  const { params } = useRoute<RouteProp<RouteParams, 'pratician_search'>>();
  const { item } = params;
  const dispatch = useAppDispatch();
  // Only the chosen view is mounted. The search lives in this component, so its items and choices
  // outlast a change between list and map.
  const [currentTab, setCurrentTab] = useState<ResultsTab>('list');

  // Gives the search the town's record in a list. A place without a `citycode`, such as a mere
  // position, is not asked about, and a refused request is caught here so that it does not stop
  // the search.
  const readTown = async ({ citycode }: AnyRecord = {}) => {
    if (!citycode) return {};
    const request = patActions.localitiesActions.getOne(citycode);
    // Without the town's record, the place itself says where to search.
    const town = await asyncActions<LocalityRecord>(dispatch, request).catch(() => undefined);
    // Without a record `items` is undefined and not a list holding undefined.
    return { items: town && [town] };
  };
  // `isPublic` makes the search go out under the scope `pat-public`, even for a patient who is
  // logged in.
  const search = usePractitionerSearch(params, { readTown, isPublic: true });
  // All of the choices go into the filter sheet, but the badge takes just `tlc` and
  // `availabilities` over `noChoices`. Any other filter shapes the search without raising the
  // number.
  const { choices, items, place } = search;

  // Shared by map and list. The centre goes along because a practitioner can have cards at
  // several.
  const openCard = (card: CardHcd) =>
    navigation.navigate(ENTITY_CARD, { item: card, url: card.url, centerSelected: card.center.id });

  // The sheet starts from the choices in force when it opens, and nothing is searched until they
  // are confirmed.
  const handleFilterPress = () => {
    // Uses `close` before its declaration, which works because it runs on confirmation, after
    // `openSheet` has returned. Calling it while the sheet is still being opened would throw.
    const searchWith = (chosen: Choices) => {
      close();
      search.searchAnew(chosen);
    };
    const close = openSheet({
      content: <HcdSearchFilters initialChoices={choices} onValidate={searchWith} />,
      snapPoints: ['75%'],
    });
  };

  // Fills the message for a place with a `citycode`. Without one, another message is shown that
  // needs no names.
  const names = { specialty: item.name, location: place?.city || '...' };
  return (
    <View style={styles.screen}>
      {currentTab === 'map' ? (
        <MapFilter items={items} onPress={openCard} />
      ) : (
        <PraticianSearchResult
          isInSheet={false}
          search={search}
          item={item}
          onItemPress={openCard}
          handleChangeCity={() => navigation.navigate(CITY_SEARCH_MODAL, { itemFrom: item })}
          noResult={
            <NoResult
              displayMessage={place?.citycode ? t('noResultFound', names) : t('noResultFoundLocation')}
              styleContainer={styles.noResult}
            />
          }
        />
      )}
      <View pointerEvents="box-none" style={styles.buttons}>
        <ButtonFilterFloatting
          number={countChoices({ ...noChoices, tlc: choices.tlc, availabilities: choices.availabilities })}
          currentTab={currentTab}
          onFilter={handleFilterPress}
          onPress={setCurrentTab}
        />
      </View>
    </View>
  );
}

/**
 * The strip with the buttons spans the full width over the results. Its `box-none` lets touches
 * beside the buttons reach the list or map below.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  noResult: { paddingTop: screenHeight / 5 },
  buttons: { position: 'absolute', right: 0, bottom: 30, left: 0 },
});
