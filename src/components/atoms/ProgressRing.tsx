import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '@/theme/colors';

export interface ProgressRingProps {
  size: number;
  color?: string;
  thickness?: number;
}

/** A ring that turns for as long as it is shown. */
export function ProgressRing({ size, color = colors.primary, thickness = 2 }: ProgressRingProps) {
  const angle = useSharedValue(0);
  const style = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));
  useEffect(() => {
    angle.set(withRepeat(withTiming(360, { duration: 1000, easing: Easing.linear }), -1));
  }, [angle]);
  return (
    <Animated.View
      style={[
        {
          position: 'absolute',
          width: size,
          height: size,
          borderRadius: size / 2,
          borderWidth: thickness,
          borderColor: color,
          borderRightColor: 'transparent',
        },
        style,
      ]}
    />
  );
}
