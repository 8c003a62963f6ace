import { StyleSheet } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { directions, type Direction } from './directions';
import { SheetChoice } from './SheetChoice';

interface DocumentFiltersProps {
  handleFilterDocumentPress: (direction: Direction) => void;
  /** The text of the direction in force. */
  typeFilter: string;
}

export const DocumentFilters = ({ handleFilterDocumentPress, typeFilter }: DocumentFiltersProps) => (
  <ScrollView accessibilityRole="radiogroup" contentContainerStyle={styles.rows}>
    {directions.map(({ value, text }) => (
      <SheetChoice
        key={value}
        testID={`DocumentFilters/${value}`}
        text={text}
        isSelected={text === typeFilter}
        onPress={() => handleFilterDocumentPress(value)}
      />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({ rows: { gap: 12, paddingHorizontal: 20, paddingVertical: 8 } });
