/*
 * Starts two endless animations when it mounts, one for size and one for angle, and joins them in
 * one transform around its children.
 */
import { useEffect } from 'react';
import type { ViewProps } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

const step = (value: number) => withTiming(value, { duration: 100 });

/** Swells and shakes for as long as it is shown. */
export function Attention({ style, children }: ViewProps) {
  const scale = useSharedValue(1);
  const turn = useSharedValue(0);
  useEffect(() => {
    // Both cycles last 1000 ms, so they stay in step: here 100 + 200 + 700, below ten turns of
    // 100. Each also ends at its starting value, so the repeat shows no jump.
    const swell = withSequence(step(0.9), withDelay(100, step(1.1)), withDelay(600, step(1)));
    const shake = withSequence(...[-3, -3, 3, -3, 3, -3, 3, -3, 0, 0].map(step));
    scale.set(withRepeat(swell, -1));
    turn.set(withRepeat(shake, -1));
  }, [scale, turn]);
  const animation = useAnimatedStyle(() => ({
    transform: [{ scale: scale.get() }, { rotate: `${turn.get()}deg` }],
  }));
  return <Animated.View style={[style, animation]}>{children}</Animated.View>;
}
