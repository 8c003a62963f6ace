// Only the gallery uses this file.
import type { ReactNode } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

/** A pinch stretches the children in height, and they stay so. */
export function ViewPinchable({ children }: { children?: ReactNode }) {
  const committed = useSharedValue(1);
  const pinch = useSharedValue(1);
  const style = useAnimatedStyle(() => ({ transform: [{ scaleY: committed.get() * pinch.get() }] }));

  const gesture = Gesture.Pinch()
    .onUpdate(({ scale }) => {
      pinch.set(scale);
    })
    .onEnd(({ scale }) => {
      committed.set(committed.get() * scale);
      pinch.set(1);
    });
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View style={style}>{children}</Animated.View>
    </GestureDetector>
  );
}
