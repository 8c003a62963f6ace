// Only the gallery uses this file.
import {
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { screenHeight } from '@/theme/metrics';

/** By then the header has faded. */
const HEADER_END = screenHeight / 5;
const DEMO_END = 300;
/** How far the page moves while the second search field comes in. */
const FIELD_WAY = 40;

const falling = (offset: number, end: number) => {
  'worklet';
  return interpolate(offset, [0, end], [1, 0], Extrapolation.CLAMP);
};

/**
 * Takes a patient's home apart while it scrolls. Nothing of it runs on the app's own thread, nor moves the page's layout.
 * `fieldEnd` is the offset at which the search field has left; the second one, so high, has taken its place by then.
 */
export function useHomePatAnimation(isLoggedIn: boolean, fieldEnd: number, fieldHeight: number) {
  const scrolled = useSharedValue(0);
  const scrollHandler = useAnimatedScrollHandler(({ contentOffset }) => {
    if (isLoggedIn) scrolled.set(contentOffset.y);
  });
  return {
    scrollHandler,
    animatedOpacityStyles: useAnimatedStyle(() => ({ opacity: falling(scrolled.get(), HEADER_END) })),
    /** Of the wave, which sinks into the page below it. */
    animatedHeightStyles: useAnimatedStyle(() => ({
      transform: [{ scaleY: falling(scrolled.get(), HEADER_END) }],
    })),
    demoContainer: useAnimatedStyle(() => ({ opacity: falling(scrolled.get(), DEMO_END) })),
    inputContainer: useAnimatedStyle(() => ({
      transform: [{ translateY: -fieldHeight * falling(scrolled.get() - fieldEnd + FIELD_WAY, FIELD_WAY) }],
    })),
  };
}
