import {
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { isIphoneX } from '@/theme/metrics';

export const HEADER_HEIGHT = isIphoneX() ? 120 : 100;

/** Between these offsets of the page the bar comes. */
const START = 60;
const END = 100;

/** Slides the bar in from above while the large header leaves. Nothing of it runs on the app's own thread. */
export function usePatHeaderSheetAnimation() {
  const transY = useSharedValue(0);
  const handleScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    transY.set(contentOffset.y);
  });
  const content = useAnimatedStyle(() => ({
    transform: [
      { translateY: interpolate(transY.get(), [START, END], [-HEADER_HEIGHT, 0], Extrapolation.CLAMP) },
    ],
  }));
  return [handleScroll, content] as const;
}
