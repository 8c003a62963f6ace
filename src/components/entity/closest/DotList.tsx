/*
 * Draws a centred row of dots, one a page, and recolours the one whose index equals the selected
 * page; an index outside the range lights none, and screen readers skip the row.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';

/** Which of several pages is showing. */
export const DotList = ({ number = 0, selected }: { number?: number; selected: number }) => (
  <View aria-hidden style={styles.row}>
    {Array.from({ length: number }, (_, index) => (
      <View key={index} style={[styles.dot, index === selected && styles.selected]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 14, marginTop: 20 },
  dot: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: colors.greyTransparent },
  selected: { backgroundColor: colors.secondary },
});
