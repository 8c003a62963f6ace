import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';
import type { SearchSuggestion } from '@core/suggestions/suggestionsSlice';
import { Typography } from '@/components/atoms/Typography';
import { FailedRead } from '@/components/molecules/FailedRead';
import { FlatList } from '@/components/molecules/FlatList';
import { t } from '@/services/translation';
import { ListViewSearch } from './ListViewSearch';
import { usePatSearchAlgolia } from './usePatSearchAlgolia';

/** How much of the screen the keyboard covers. */
function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', (event) => setHeight(event.endCoordinates.height));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setHeight(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return height;
}

interface MainSearchAlgoliaResultsProps {
  onPress?: (item: SearchSuggestion) => void;
  searchValue?: string;
}

export function MainSearchAlgoliaResults({
  onPress = () => {},
  searchValue = '',
}: MainSearchAlgoliaResultsProps) {
  const { searchResults, handleSearchAlgolia, cardsHcdConsolidatedDatas, answer } = usePatSearchAlgolia();
  const keyboardHeight = useKeyboardHeight();
  const isFocused = useIsFocused();

  const search = useEffectEvent(handleSearchAlgolia);
  useEffect(() => {
    // The home's list stays under the results, whose own list searches for the same text.
    if (isFocused) search(searchValue);
  }, [searchValue, isFocused]);

  const isAnswered = answer?.text === searchValue;
  return (
    <FlatList
      simple
      onRefresh={null}
      keyboardShouldPersistTaps="never"
      data={searchValue.trim() ? searchResults : []}
      extraData={cardsHcdConsolidatedDatas}
      keyExtractor={({ id }, index) => id ?? String(index)}
      headerComponent={
        isAnswered && answer.failure ? (
          <FailedRead failure={answer.failure} onRetry={() => handleSearchAlgolia(searchValue)} />
        ) : null
      }
      renderListEmptyComponent={
        isAnswered && !answer.failure ? (
          <Typography fontSize={14} style={{ padding: 24, textAlign: 'center' }}>
            {t('noResult')}
          </Typography>
        ) : null
      }
      renderItem={({ item }) => (
        <ListViewSearch
          item={item}
          cardHcd={cardsHcdConsolidatedDatas[item.id ?? '']}
          onPress={onPress}
          testID={`MainSearch/List/Item/${item.id}`}
          analyticsID={`PerformSearch/${item.objectType}`}
        />
      )}
      contentContainerStyle={{ paddingBottom: keyboardHeight + 60 }}
    />
  );
}
