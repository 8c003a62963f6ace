/*
 * Shows how a place search ended: a failure with a retry, a line saying that nothing was found, or
 * the places as a list. Its props are what `usePatSearchLocation` returns plus the text typed now,
 * and that text decides whether the last answer still counts.
 */
import { FlatList, StyleSheet, View, type FlatListProps } from 'react-native';
import type { AddressRecord } from '@core/addresses/place';
import { Separator } from '@/components/atoms/Separator';
import { Typography } from '@/components/atoms/Typography';
import { FailedRead } from '@/components/molecules/FailedRead';
import { t } from '@/services/translation';
import { ListViewCitySearch } from './ListViewCitySearch';
import type { usePatSearchLocation } from './usePatSearchLocation';

interface PlaceListProps extends ReturnType<typeof usePatSearchLocation> {
  /** What is typed now. */
  text: string;
  disabled?: boolean;
  keyboardDismissMode?: FlatListProps<AddressRecord>['keyboardDismissMode'];
  onPress: (place: AddressRecord) => void;
}

/** The places found for a typed text. Those of the text before stay until it is answered. */
export function PlaceList({
  text,
  places,
  answer,
  search,
  disabled,
  keyboardDismissMode = 'on-drag',
  onPress,
}: PlaceListProps) {
  // With an answer for `Lyo` while `Lyon` is typed, this is undefined: neither the failure nor the
  // empty result of `Lyo` is shown, and the list stays.
  const current = answer?.text === text ? answer : undefined;
  // The retry searches at once, without the pause that typing has. The text is the failed one,
  // since the answer matched it.
  if (current?.failure) return <FailedRead failure={current.failure} onRetry={() => search(text)} />;
  if (current?.isEmpty) {
    return (
      <Typography fontSize={14} style={styles.none}>
        {t('noResult')}
      </Typography>
    );
  }
  return (
    <FlatList
      data={places}
      keyExtractor={({ id, label }) => String(id ?? label)}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={keyboardDismissMode}
      ItemSeparatorComponent={Separator}
      renderItem={({ item }) => (
        <ListViewCitySearch item={item} disabled={disabled} onPress={() => onPress(item)} />
      )}
      ListFooterComponent={<View style={styles.end} />}
    />
  );
}

const styles = StyleSheet.create({ none: { padding: 24, textAlign: 'center' }, end: { height: 150 } });
