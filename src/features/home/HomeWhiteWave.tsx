import { Path, Svg } from '@/platform/drawing';
import { colors } from '@/theme/colors';
import { screenHeight, screenWidth } from '@/theme/metrics';

const HEIGHT = 0.065 * screenHeight;
const BEND = HEIGHT / 4.2;

const wave = [
  'M 0 0',
  `V ${HEIGHT}`,
  `H ${(screenWidth * 4.2) / 4}`,
  `C ${screenWidth - 70} ${-BEND} ${4.7 * BEND} ${5 * BEND} 0 10`,
  'Z',
].join(' ');

/** Joins the coloured header to the white cards below it. */
export const HomeWhiteWave = () => (
  <Svg width={screenWidth} height={HEIGHT} aria-hidden>
    <Path d={wave} fill={colors.white} />
  </Svg>
);
