import { useEffect, useState } from 'react';
import { useWindowDimensions, type LayoutChangeEvent } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** What a sheet as high as the screen leaves free above it; it reaches as far below the lower edge. */
export const TOP_MARGIN = 30;
const CLOSING_VELOCITY = 150;
const timing = { duration: 200 };

/** The motion of a sheet that is as high as its content: it rises, follows the finger, and sinks. */
export function useBottomSheetAnimation(
  hasContent: boolean,
  isClosing: boolean,
  close: () => void,
  isDraggable: boolean,
) {
  const lowestEdge = useWindowDimensions().height - TOP_MARGIN;
  const [height, setHeight] = useState(0);
  /** How far the sheet has come up, from 0 to its height. */
  const rise = useSharedValue(0);
  const fade = useSharedValue(0);
  const riseAtStart = useSharedValue(0);
  const isTall = height >= lowestEdge;

  useEffect(() => {
    for (const value of [rise, fade]) {
      if (!hasContent) value.set(0);
      else if (isClosing || height) value.set(withTiming(isClosing ? 0 : height, timing));
    }
  }, [hasContent, isClosing, height, rise, fade]);

  const makeGesture = () =>
    Gesture.Pan()
      .onStart(() => {
        riseAtStart.set(rise.get());
      })
      .onUpdate(({ translationY }) => {
        rise.set(riseAtStart.get() - translationY);
      })
      .onEnd(({ translationY, velocityY, absoluteY }) => {
        if (rise.get() > height) rise.set(withTiming(height, timing));
        if (translationY > 0 && (absoluteY > lowestEdge || velocityY > CLOSING_VELOCITY)) scheduleOnRN(close);
      });

  const bottomsheet = useAnimatedStyle(() => {
    const hiddenBy = interpolate(
      rise.get(),
      [0, height || 1],
      [height, isTall ? TOP_MARGIN : 0],
      Extrapolation.CLAMP,
    );
    return { transform: [{ translateY: hiddenBy }] };
  });
  const background = useAnimatedStyle(() => ({
    opacity: height ? interpolate(fade.get(), [0, height], [0, 1], Extrapolation.CLAMP) : 0,
  }));

  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    setHeight(Math.min(nativeEvent.layout.height, lowestEdge));

  /** A tall sheet's content needs the finger to scroll, so that only its grip moves the sheet. */
  const gesture = makeGesture().enabled(isDraggable && !isTall);
  const gripGesture = makeGesture().enabled(isDraggable && isTall);

  return { gesture, gripGesture, measure, bottomsheet, background, isTall };
}
