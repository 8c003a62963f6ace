// Only the gallery uses this file.
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { suggestionsActions } from '@core/suggestions/suggestionsActions';
import type { AnyRecord } from '@core/types';
import { Separator } from '@/components/atoms/Separator';
import { FailedRead } from '@/components/molecules/FailedRead';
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
import { ListViewSearch } from '../suggestions/ListViewSearch';
import { usePatSearchAlgolia } from '../suggestions/usePatSearchAlgolia';

/** The screen has come in by then. */
const DEFAULT_DELAY = 300;
/**
 * Hands the text over unchanged, so "Été" is searched with its accent and capital. Defined outside
 * the component, it stays the same function on every render.
 */
const asTyped = (text: string) => text;

/** Asks what to search, then where. */
export function MainSearch({ defaultValue = '' }: { defaultValue?: string }) {
  const dispatch = useAppDispatch();
  // Half of it becomes blank space below the results: with a height of 800 the footer takes 400,
  // so the last row can be scrolled well up from the lower edge.
  const { height } = useWindowDimensions();
  // Decides which half of the screen shows: the shortcuts while it is empty, the results as soon
  // as it holds anything, even a blank.
  const [text, setText] = useState('');
  const { searchResults, handleSearchAlgolia, cardsHcdConsolidatedDatas, answer } =
    usePatSearchAlgolia(asTyped);

  // Serves the field, the default text and the retry after a failure. `trim` only decides whether
  // to search; the text itself is sent with its blanks.
  const type = (typed: string) => {
    setText(typed);
    // What was found stays while blanks are typed.
    if (typed.trim()) handleSearchAlgolia(typed);
  };
  // Sees the text as it is when the timer fires, so what the patient typed in the meantime is not
  // overwritten. As an effect event it is no dependency, and typing does not restart the timer.
  const typeDefault = useEffectEvent(() => {
    if (!text) type(defaultValue);
  });
  useEffect(() => {
    if (!defaultValue) return undefined;
    // Cleared when the screen goes away or another default arrives, so that an outdated text is
    // never typed.
    const timer = setTimeout(typeDefault, DEFAULT_DELAY);
    return () => clearTimeout(timer);
  }, [defaultValue]);

  // Takes found rows and shortcuts alike. A record with a page of its own opens it; another, such
  // as a speciality, still needs a place and goes to the city search.
  const pick = (item: AnyRecord) => {
    Keyboard.dismiss();
    dispatch(suggestionsActions.setItem(item));
    logFirebaseEvent(FEATURES.PAT.RDV.MAIN_SEARCH);
    if (hasPage(item)) navigation.push(ENTITY_CARD, { item, url: item.url });
    else navigation.navigate(CITY_SEARCH, { item });
  };
  // An answer counts only for the exact text in the field. After "car" has become "card", the
  // answer to "car" shows neither its failure nor the message that nothing was found, though its
  // rows may stay until the next answer.
  const isAnswered = answer?.text === text;
  const failure = isAnswered ? answer.failure : undefined;
  return (
    <View style={styles.screen}>
      <HeaderSearchBar
        testID="MainSearch/HeaderSearchBar"
        placeholder={t('homeInputLabelSearch')}
        value={text}
        onChangeText={type}
      />
      {text ? (
        <FlatList
          simple
          style={styles.found}
          withEmptyMessage={isAnswered && !failure}
          onRefresh={null}
          onScrollBeginDrag={Keyboard.dismiss}
          data={searchResults}
          extraData={cardsHcdConsolidatedDatas}
          keyExtractor={({ id }, index) => id ?? String(index)}
          ItemSeparatorComponent={Separator}
          headerComponent={failure ? <FailedRead failure={failure} onRetry={() => type(text)} /> : null}
          renderItem={({ item }) => (
            <ListViewSearch
              item={item}
              cardHcd={cardsHcdConsolidatedDatas[item.id ?? '']}
              onPress={pick}
              testID={`MainSearch/List/Item/${item.id}`}
            />
          )}
          ListFooterComponent={<View style={{ height: height / 2 }} />}
        />
      ) : (
        <>
          <Button2
            testID="MainSearch/immediatTlc"
            text={t('immediatTlc')}
            style={styles.immediate}
            onPress={() => navigation.navigate(TO_TLC_FIND)}
          />
          <View style={styles.shortcuts}>
            <SelectList
              rows={mainSpecialities}
              onPress={pick}
              renderItem={(row) => <RowLabel text={nameOf(row)} />}
            />
          </View>
        </>
      )}
    </View>
  );
}

/**
 * `overflow` is needed for the rounded corners, as the rows of the list would otherwise be drawn
 * over them.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  found: { backgroundColor: colors.trueWhite },
  immediate: { margin: 16 },
  shortcuts: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: colors.trueWhite,
  },
});
