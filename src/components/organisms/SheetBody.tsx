import {
  KEYBOARD_STATUS,
  useBottomSheetInternal,
  type BottomSheetBackgroundProps,
} from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

/**
 * The library lays a sheet's content out for its greatest height: what lies below the screen's edge could not be
 * scrolled to. This is as high as what shows, also while the sheet moves.
 */
export function SheetBody({ children }: { children?: ReactNode }) {
  const { animatedPosition, animatedLayoutState, animatedKeyboardState } = useBottomSheetInternal();
  const visible = useAnimatedStyle(() => {
    const { containerHeight, handleHeight } = animatedLayoutState.get();
    const { status, heightWithinContainer } = animatedKeyboardState.get();
    const keyboard = status === KEYBOARD_STATUS.SHOWN ? heightWithinContainer : 0;
    return { height: Math.max(0, containerHeight - animatedPosition.get() - handleHeight - keyboard) };
  });
  return <Animated.View style={[styles.body, visible]}>{children}</Animated.View>;
}

/** The library's own one names itself to screen readers, in English. */
export const SheetBackground = ({ pointerEvents, style }: BottomSheetBackgroundProps) => (
  <View pointerEvents={pointerEvents} style={[styles.background, style]} />
);

const styles = StyleSheet.create({
  // A browser scrolls whatever clips an element that gets the focus: this, and not the sheet itself.
  body: Platform.select({ web: { overflow: 'hidden' }, default: {} }),
  background: { borderRadius: 15 },
});
