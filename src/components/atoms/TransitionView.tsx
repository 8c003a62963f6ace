import type { ComponentProps } from 'react';
import Animated, { FadeIn } from 'react-native-reanimated';

export interface TransitionViewProps extends ComponentProps<typeof Animated.View> {
  /** The place in a list: each item begins a fifth of the duration after the one before. */
  index?: number;
  animDuration?: number;
}

export function TransitionView({ index = 0, animDuration = 500, ...rest }: TransitionViewProps) {
  return (
    <Animated.View entering={FadeIn.duration(animDuration).delay((index * animDuration) / 5)} {...rest} />
  );
}
