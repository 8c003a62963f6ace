import { useWindowDimensions } from 'react-native';
import { Path, Svg } from '@/platform/drawing';
import { colors } from '@/theme/colors';
import { screenHeight } from '@/theme/metrics';

const HEIGHT = 0.065 * screenHeight;
const BEND = HEIGHT / 4.2;

const waveOf = (width: number) =>
  [
    'M 0 0',
    `V ${HEIGHT}`,
    `H ${(width * 4.2) / 4}`,
    `C ${width - 70} ${-BEND} ${4.7 * BEND} ${5 * BEND} 0 10`,
    'Z',
  ].join(' ');

/** Joins the coloured header to the white cards below it. */
export function HomeWhiteWave() {
  const { width } = useWindowDimensions();
  return (
    <Svg width={width} height={HEIGHT} aria-hidden>
      <Path d={waveOf(width)} fill={colors.white} />
    </Svg>
  );
}
