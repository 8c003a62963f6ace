import { memo } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewToken } from 'react-native';
import { useStore } from 'react-redux';
import { Text } from '@/components/atoms/Text';
import { FailedRead } from '@/components/molecules/FailedRead';
import { NewFlatListEntities } from '@/components/entity/list/NewFlatListEntities';
import { SheetFlatList } from '@/components/organisms/RestingSheet';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { homeSearchResultCurrentVisibleItem, homeSearchResultRef } from '@/services/handles';
import { t } from '@/services/translation';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { resultsRequest } from '../resultsRequest';
import { DynamicButton } from './filters/DynamicButton';
import { EntityCardFlatListFilters } from './filters/EntityCardFlatListFilters';
import { useHomeResult } from './useHomeResult';

interface HomeSearchResultProps {
  handleToggleBottomSheetDown: () => void;
  handleToggleBottomSheetUp: () => void;
  handleFocusCorrespondingItemOnMapFromList: (index: number) => void;
}

/** The results in their sheet: downwards over the whole page, or one beside the other below the map. */
export const HomeSearchResult = memo(function HomeSearchResult({
  handleToggleBottomSheetDown,
  handleToggleBottomSheetUp,
  handleFocusCorrespondingItemOnMapFromList,
}: HomeSearchResultProps) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const { items, isLoading, sheetIndex, firstCard, handleNextPage } = useHomeResult();
  const isFirstPage = useAppSelector(({ mainSearch }) => mainSearch.results.page === 0);
  const failure = useAppSelector(({ hcd }) => hcd.error);

  const hasResults = items.length > 0;
  const isSideways = hasResults && sheetIndex === 0;
  const failed =
    failure && !isLoading ? (
      <FailedRead failure={failure} onRetry={() => dispatch(resultsRequest(store.getState()))} />
    ) : null;
  const waiting = isLoading ? (
    <ActivityIndicator accessibilityLabel="Chargement en cours" color={colors.primary} />
  ) : null;

  const handleViewableItemsChanged = ({ viewableItems }: { viewableItems: ViewToken[] }) => {
    const index = viewableItems[0]?.index;
    if (typeof index !== 'number') return;
    homeSearchResultCurrentVisibleItem.current = index;
    // Under the high sheet nobody sees the map.
    if (isSideways) handleFocusCorrespondingItemOnMapFromList(index);
  };
  return (
    <View style={styles.content}>
      {isSideways ? (
        <View style={styles.head}>
          <Text bold accessibilityRole="header" style={styles.title}>
            {t('HOME_SEARCH_RESULTS')}
          </Text>
          <DynamicButton
            testID="HomeSearchResult/list"
            title={t('list')}
            iconRight={{ name: 'list', size: 18 }}
            onPress={handleToggleBottomSheetUp}
          />
        </View>
      ) : null}
      <NewFlatListEntities
        data={items}
        isLoading={isLoading}
        ListComponent={SheetFlatList}
        headerComponent={
          <View>
            <EntityCardFlatListFilters />
            {isFirstPage && hasResults ? (failed ?? <View style={styles.renewing}>{waiting}</View>) : null}
          </View>
        }
        emptyComponent={failed ?? undefined}
        propsFlatList={{
          ref: (list) => {
            homeSearchResultRef.current = list;
          },
          horizontal: isSideways,
          pagingEnabled: isSideways,
          nestedScrollEnabled: true,
          initialScrollIndex: firstCard,
          onEndReached: handleNextPage,
          onViewableItemsChanged: handleViewableItemsChanged,
          ListFooterComponent: isSideways ? null : (
            <View style={styles.end}>{isFirstPage ? null : (failed ?? waiting)}</View>
          ),
        }}
      />
      {hasResults && !isSideways ? (
        <View pointerEvents="box-none" style={styles.floating}>
          <DynamicButton
            testID="HomeSearchResult/HandleToggleBottomSheetDown"
            title={t('HOME_SEARCH_MAP')}
            active
            iconRight={{ type: 'MaterialIcons', name: 'location-pin', size: 18 }}
            onPress={handleToggleBottomSheetDown}
            customStyle={styles.mapButton}
          />
        </View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  content: { flex: 1 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
  },
  title: { flexShrink: 1, fontSize: 16, color: colors.txtBlack },
  renewing: { position: 'absolute', right: 16, bottom: 0 },
  floating: {
    position: 'absolute',
    right: 0,
    bottom: heightBottomTab + 16,
    left: 0,
    alignItems: 'center',
  },
  // The last card, or a button, stays clear of the one that floats.
  end: { paddingBottom: 40 },
  mapButton: { ...colors.shadow, paddingHorizontal: 20 },
});
