/*
 * Shows a count in a small filled circle that callers can restyle, since their style is applied
 * after its own.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { Text } from './Text';

export interface BadgeNumberProps {
  number?: number | null;
  styles?: StyleProp<ViewStyle>;
}

/** A counter, drawn only when there is something to count. */
export function BadgeNumber({ number, styles: style }: BadgeNumberProps) {
  // Absent, null and zero all count as nothing. From 10 on the figure reads "9+", so it never
  // outgrows the circle's fixed width.
  if (!number || number < 0) return null;
  return (
    <View style={[styles.circle, style]}>
      <Text bold style={styles.figure}>
        {number >= 10 ? '9+' : number}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 25,
    height: 25,
    borderRadius: 12.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.secondary,
  },
  figure: { color: colors.trueWhite, fontSize: 12 },
});
