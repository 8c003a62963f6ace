import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';

/** Divides the rows of a section, from their texts on. */
export const SeparatorMenuPat = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  line: { height: StyleSheet.hairlineWidth, marginLeft: 62, backgroundColor: colors.greySeparator },
});
