import { useWindowDimensions } from 'react-native';
import { Path, Svg } from '@/platform/drawing';
import { colors } from '@/theme/colors';

/** The lower edge of the white section of the login screen. */
export function WaveBottomLogin({ width }: { width?: number }) {
  const screen = useWindowDimensions();
  return (
    <Svg
      width={width ?? screen.width}
      height={100}
      viewBox="0 0 400 100"
      preserveAspectRatio="none"
      aria-hidden
    >
      <Path fill={colors.trueWhite} d="M0 -1H400V44C334 96 268 92 196 56C122 20 62 26 0 78Z" />
    </Svg>
  );
}
