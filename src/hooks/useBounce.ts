import { useCallback } from 'react';
import {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

/** A short swell that draws the eye: the style for an animated view, and the function that plays it. */
export function useBounce() {
  const scale = useSharedValue(1);
  const style = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const play = useCallback(() => {
    scale.set(withSequence(withTiming(1.3, { duration: 150 }), withSpring(1, { damping: 8 })));
  }, [scale]);
  return { style, play };
}
