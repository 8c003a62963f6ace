import { StyleSheet } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { sheetCard } from '@/components/documents/sheetCard';
import { colors } from '@/theme/colors';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';

interface SheetChoiceProps {
  text: string;
  isSelected: boolean;
  onPress: () => void;
  testID: string;
}

/** One row of a filter's sheet. */
export const SheetChoice = ({ text, isSelected, onPress, testID }: SheetChoiceProps) => (
  <TouchableOpacity
    testID={testID}
    accessibilityRole="radio"
    accessibilityLabel={text}
    aria-checked={isSelected}
    onPress={onPress}
    style={[sheetCard, styles.row, isSelected && styles.selected]}
  >
    <Text center style={styles.text}>
      {text}
    </Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: { justifyContent: 'center', minHeight: TOUCH_TARGET, borderWidth: 2, borderColor: colors.trueWhite },
  selected: { borderColor: colors.primary },
  text: { fontSize: sizes.smallFont, color: 'black' },
});
