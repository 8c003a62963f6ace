import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { serialActions } from '@core/serial/serialActions';
import type { SearchSuggestion } from '@core/suggestions/suggestionsSlice';
import { TabNavigationSpace } from '@/components/entity/page/TabNavigationSpace';
import { useAppDispatch } from '@/hooks/store';
import { PatHeaderMainSearchInputConsultationReason } from '@/services/handles';
import { searchActions } from '@/store/slices/mainSearch';
import { hasPage } from '../entityKind';
import { usePatSearchInputs } from '../usePatSearchInputs';
import { MainSearchAlgoliaResults } from './MainSearchAlgoliaResults';

/** The results' map waits until the screen has come in. */
const MAP_DELAY = 2000;

/** The suggestions for the typed text, over everything below the search bar. */
export const HomeSearchAlgolia = memo(function HomeSearchAlgolia({
  onPress,
}: {
  /** Opens what was picked. */
  onPress: (item: SearchSuggestion) => void;
}) {
  const dispatch = useAppDispatch();
  const { entityValue } = usePatSearchInputs().values;

  const pick = (item: SearchSuggestion) => {
    const steps = [
      () => searchActions.entity.setFocus(false),
      () => void onPress(item),
      () => PatHeaderMainSearchInputConsultationReason.current?.blur(),
      // Whoever has a page of their own is opened, and not searched.
      () => (hasPage(item) ? undefined : searchActions.hcdItem.setItem(item)),
      () => void setTimeout(() => dispatch(searchActions.map.setShowMap(true)), MAP_DELAY),
    ];
    dispatch(serialActions.serial(steps));
  };
  return (
    <View style={styles.overlay}>
      <MainSearchAlgoliaResults onPress={pick} searchValue={entityValue} />
      <TabNavigationSpace />
    </View>
  );
});

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: 'white' },
});
