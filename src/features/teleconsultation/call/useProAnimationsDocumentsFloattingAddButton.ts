import {
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { sizes } from '@/theme/metrics';

export const tile = {
  width: 90,
  height: 1993 / 14,
  border: 2,
  radius: 6,
  /** Where the shrunk tile stays. */
  left: -(sizes.appPadding + 12),
};
const small = { width: 60, height: 40, radius: 30 };

/** The tile that adds a document becomes a small button while the documents pass under it. */
export function useProAnimationsDocumentsFloattingAddButton() {
  const offset = useSharedValue(0);
  const handleScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    offset.set(contentOffset.x);
  });
  const shape = useAnimatedStyle(() => {
    const between = (from: number, to: number) =>
      interpolate(offset.get(), [0, tile.width / 2], [from, to], Extrapolation.CLAMP);
    return {
      width: between(tile.width, small.width),
      height: between(tile.height, small.height),
      top: between(0, tile.height / 3),
      left: between(0, tile.left),
      borderRadius: between(tile.radius, small.radius),
    };
  });
  const dashes = useAnimatedStyle(() => ({ opacity: offset.get() > 0 ? 0 : 1 }));
  return { handleScroll, shape, dashes };
}
