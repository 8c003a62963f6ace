import {
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';

/** The offset at which the header has become as small as it gets. */
const ANIMATION_SCALE = 100;
export const IMG_SIZE_BIG = 130;
const IMG_SIZE_SMALL = 50;

const between = (offset: number, offsets: number[], values: number[]) => {
  'worklet';
  return interpolate(offset, offsets, values, Extrapolation.CLAMP);
};

const along = (offset: number, from: number, to: number) => {
  'worklet';
  return between(offset, [0, ANIMATION_SCALE], [from, to]);
};

/**
 * Shrinks the sheet's header while the sheet scrolls. Nothing of it runs on the app's own thread.
 * By its `surplus` the header is too high to stay: that much of it leaves with the page.
 */
export function useMedicationHeaderAnimation(surplus: number) {
  const scrolled = useSharedValue(0);
  const handleScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrolled.set(contentOffset.y);
  });

  // The value stands in each style itself: one that only a function of theirs reads wouldn't move them.
  const title = useAnimatedStyle(() => ({
    paddingTop: along(scrolled.get(), 30, 5),
    paddingLeft: along(scrolled.get(), 0, 10),
  }));
  /** Of the lines that leave first. */
  const subtitle = useAnimatedStyle(() => ({
    fontSize: between(scrolled.get(), [0, 50], [13, 1]),
    opacity: between(scrolled.get(), [0, 10], [1, 0]),
  }));
  const subtitle3 = useAnimatedStyle(() => ({
    marginTop: along(scrolled.get(), 10, 0),
    paddingLeft: along(scrolled.get(), 0, 10),
  }));
  const imageContainer = useAnimatedStyle(() => ({
    height: along(scrolled.get(), IMG_SIZE_BIG, IMG_SIZE_SMALL),
    width: along(scrolled.get(), IMG_SIZE_BIG, IMG_SIZE_SMALL),
    marginLeft: along(scrolled.get(), -30, 5),
    paddingTop: along(scrolled.get(), 30, 5),
  }));
  const header = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.min(Math.max(scrolled.get(), 0), surplus) }],
  }));
  return [handleScroll, { header, title, subtitle, subtitle3, imageContainer }] as const;
}

export type MedicationHeaderStyles = ReturnType<typeof useMedicationHeaderAnimation>[1];
