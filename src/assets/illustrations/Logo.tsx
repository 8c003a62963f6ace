// Only the gallery uses this file.
import { Circle, Path, Rect, Svg, type SvgProps } from '@/platform/drawing';
import { ink } from './palette';

/** The sign of the brand: a K whose raised arm is a person's greeting. */
export function Logo(props: SvgProps) {
  return (
    <Svg viewBox="0 0 96 96" width={96} height={96} aria-label="Kelvo" {...props}>
      <Rect width={96} height={96} rx={24} fill={ink.teal} />
      <Path d="M33 26V70" stroke={ink.paper} strokeWidth={11} strokeLinecap="round" />
      <Path
        d="M62 70L43 50L55 38"
        fill="none"
        stroke={ink.paper}
        strokeWidth={11}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Circle cx={65} cy={27} r={6.5} fill={ink.blush} />
    </Svg>
  );
}
