// Only the gallery uses this file.
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';

export interface StepDotProgressProps {
  /**
   * Number of dots drawn, and the upper end of the range told to screen readers.
   */
  total: number;
  /** How many dots are filled. */
  step: number;
  styleContainer?: StyleProp<ViewStyle>;
}

/**
 * `step` is a count, not an index: with a total of 5 and a step of 2, dots 0 and 1 are full and
 * the other three are faded to 0.22. A step above the total fills the whole row, and the announced
 * value is held at the total.
 */
export function StepDotProgress({ total, step, styleContainer }: StepDotProgressProps) {
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemin={0}
      aria-valuemax={total}
      aria-valuenow={Math.min(step, total)}
      style={[styles.row, styleContainer]}
    >
      {Array.from({ length: total }, (_, index) => (
        <View key={index} style={[styles.dot, index >= step && { opacity: 0.22 }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', height: 30, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  dot: { width: 13, height: 13, borderRadius: 6.5, marginHorizontal: 5, backgroundColor: colors.primary },
});
