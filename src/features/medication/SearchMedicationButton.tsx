import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { normalize, TOUCH_TARGET } from '@/theme/metrics';

interface SearchMedicationButtonProps {
  placeholder: string;
  onPressSearch: () => void;
}

/** Looks like a search field, and opens the screen that has one. */
export const SearchMedicationButton = ({ placeholder, onPressSearch }: SearchMedicationButtonProps) => (
  <TouchableOpacity
    testID="SearchMedicationButton/Input"
    accessibilityRole="button"
    style={styles.row}
    onPress={onPressSearch}
  >
    <View style={styles.field}>
      <Text style={styles.placeholder}>{placeholder}</Text>
    </View>
    <View style={styles.cap}>
      <Icon name="search" size={30} color={colors.trueWhite} />
    </View>
  </TouchableOpacity>
);

const ROUND = 30;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: TOUCH_TARGET + 4 },
  field: {
    flex: 1,
    justifyContent: 'center',
    paddingVertical: 8,
    paddingLeft: 20,
    paddingRight: 8,
    backgroundColor: colors.trueWhite,
    borderTopLeftRadius: ROUND,
    borderBottomLeftRadius: ROUND,
  },
  placeholder: { fontSize: normalize(12), color: colors.grey },
  cap: {
    justifyContent: 'center',
    paddingLeft: 8,
    paddingRight: 12,
    backgroundColor: colors.secondary,
    borderTopRightRadius: ROUND,
    borderBottomRightRadius: ROUND,
  },
});
