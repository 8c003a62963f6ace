import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import type { AnyRecord } from '@core/types';
import { t } from '@/services/translation';
import type { RecentSearchEntry, SearchedPlace } from '@/store/slices/mainSearch';
import { normalize } from '@/theme/metrics';
import { RecentCitySearchItem, RecentSearchItem } from './RecentItems';

type Entry = RecentSearchEntry | SearchedPlace;
const isPlace = (entry: Entry): entry is SearchedPlace => 'city' in entry && Boolean(entry.city);

export interface RecentSearchFlatListProps {
  recentSearch: readonly Entry[];
  /** Is given the place, or what was searched. */
  navigate: (entry: AnyRecord) => void;
}

/** The last searches, or the last places: three at most. */
export const RecentSearchFlatList = memo(function RecentSearchFlatList({
  recentSearch,
  navigate,
}: RecentSearchFlatListProps) {
  if (recentSearch.length === 0) return null;
  return (
    <View style={styles.list}>
      <Text bold accessibilityRole="header" style={styles.title}>
        {t('RECENT_SEARCH')}
      </Text>
      {recentSearch.map((entry, index) =>
        isPlace(entry) ? (
          <RecentCitySearchItem key={index} item={entry} navigate={navigate} />
        ) : (
          <RecentSearchItem key={index} item={entry as RecentSearchEntry} navigate={navigate} />
        ),
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  list: { gap: 16, paddingVertical: 16 },
  title: { marginLeft: 32, fontSize: normalize(13) },
});
