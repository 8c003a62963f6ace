import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '@/theme/colors';

function Dot({ delay }: { delay: number }) {
  const strength = useSharedValue(0.3);
  const style = useAnimatedStyle(() => ({
    opacity: strength.get(),
    transform: [{ scale: 0.7 + 0.3 * strength.get() }],
  }));
  useEffect(() => {
    strength.set(withDelay(delay, withRepeat(withTiming(1, { duration: 500 }), -1, true)));
  }, [delay, strength]);
  return <Animated.View style={[styles.dot, style]} />;
}

/** Three dots that say that something is on its way. */
export function PulsingDots() {
  return (
    <View style={styles.row} accessibilityRole="progressbar" accessibilityLabel="Chargement en cours">
      {[0, 180, 360].map((delay) => (
        <Dot key={delay} delay={delay} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  dot: { width: 13, height: 13, borderRadius: 6.5, marginHorizontal: 4, backgroundColor: colors.primary },
});
