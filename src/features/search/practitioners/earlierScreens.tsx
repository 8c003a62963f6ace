// The app doesn't use this file yet.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { suggestionsActions } from '@core/suggestions/suggestionsActions';
import type { AnyRecord } from '@core/types';
import { FlatList } from '@/components/molecules/FlatList';
import { HeaderSearchBar } from '@/components/molecules/HeaderSearchBar';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppDispatch } from '@/hooks/store';
import { navigation } from '@/navigation/navigation';
import { CITY_SEARCH, ENTITY_CARD, TO_TLC_FIND } from '@/navigation/routes';
import { FEATURES, logFirebaseEvent } from '@/services/analytics';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { hasPage, nameOf } from '../entityKind';
import { mainSpecialities } from '../home/shortcuts';
import { RowLabel, SelectList } from '../select/SelectList';
import { MainSearchAlgoliaResults } from '../suggestions/MainSearchAlgoliaResults';

// No route leads to these screens any more.

export { HcdSearch as PraticianSearch } from './HcdSearch';

export const FilterList = () => <FlatList data={[]} renderItem={null} />;

/** Asks what to search, then where. */
export function MainSearch({ defaultValue = '' }: { defaultValue?: string }) {
  const dispatch = useAppDispatch();
  const [text, setText] = useState(defaultValue);

  const pick = (item: AnyRecord) => {
    dispatch(suggestionsActions.setItem(item));
    logFirebaseEvent(FEATURES.PAT.RDV.MAIN_SEARCH);
    if (hasPage(item)) navigation.push(ENTITY_CARD, { item, url: item.url });
    else navigation.navigate(CITY_SEARCH, { item });
  };
  return (
    <View style={styles.screen}>
      <HeaderSearchBar
        testID="MainSearch/HeaderSearchBar"
        placeholder={t('homeInputLabelSearch')}
        value={text}
        onChangeText={setText}
      />
      {text ? (
        <MainSearchAlgoliaResults searchValue={text} onPress={pick} />
      ) : (
        <>
          <Button2 text={t('immediatTlc')} onPress={() => navigation.navigate(TO_TLC_FIND)} />
          <SelectList
            rows={mainSpecialities}
            onPress={pick}
            renderItem={(row) => <RowLabel text={nameOf(row)} />}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.trueWhite } });
