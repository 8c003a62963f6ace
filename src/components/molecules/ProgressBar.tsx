// Only the gallery uses this file.
import { useEffect } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

export interface ProgressBarProps {
  /**
   * Either number may be missing and then counts as 0.
   */
  progression?: { completed?: number; total?: number };
  /** The track's colour. */
  backColor?: string;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Draws a bar that glides to its new share, with the plain count written over it.
 */
export function ProgressBar({
  progression: { completed = 0, total = 0 } = {},
  backColor = colors.trueWhite,
  color = colors.secondary,
  containerStyle,
}: ProgressBarProps) {
  // Rounded up, so that 1 of 1000 already shows as 1 %, and held between 0 and 100. A total of 0
  // gives an empty bar instead of a division by zero.
  const percentage = total ? Math.min(100, Math.max(0, Math.ceil((completed / total) * 100))) : 0;
  // Starts at 0, so the bar also grows into place when it first appears.
  const width = useSharedValue(0);
  const bar = useAnimatedStyle(() => ({ width: `${width.get()}%` }));
  useEffect(() => {
    width.set(withTiming(percentage, { duration: 300 }));
  }, [percentage, width]);

  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemin={0}
      aria-valuemax={total}
      aria-valuenow={completed}
      style={[styles.track, { backgroundColor: backColor }, containerStyle]}
    >
      <Animated.View style={[styles.bar, { backgroundColor: color }, bar]} />
      <Text style={styles.label}>{`${completed} / ${total}`}</Text>
    </View>
  );
}

/**
 * The label is taken out of the layout, so the bar's height of 17 gives the track its height.
 */
const styles = StyleSheet.create({
  track: { width: '100%', justifyContent: 'center', borderRadius: 8.5, overflow: 'hidden' },
  bar: { height: 17, borderRadius: 8.5 },
  label: { position: 'absolute', right: 8, color: colors.txtBlack, fontSize: sizes.extraSmall },
});
