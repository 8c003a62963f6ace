import { useWindowDimensions } from 'react-native';
import { Path, Svg } from '@/platform/drawing';
import { colors } from '@/theme/colors';

/** The height of the drawing on a window 896 points high; it shrinks with the window. */
const HEIGHT = 100 / 896;

/** The upper edge of the white section of the login screens. */
export function WaveTopLogin({ width }: { width?: number }) {
  const screen = useWindowDimensions();
  return (
    <Svg
      width={width ?? screen.width + 10}
      height={HEIGHT * screen.height}
      viewBox="0 0 400 100"
      preserveAspectRatio="none"
      aria-hidden
    >
      <Path fill={colors.trueWhite} d="M0 62C70 8 136 4 210 42C282 80 342 84 400 36V101H0Z" />
    </Svg>
  );
}
