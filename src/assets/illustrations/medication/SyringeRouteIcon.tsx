/*
 * Draws a syringe aslant, its needle towards the lower left.
 */
import { G, Path, Rect, type SvgProps } from '@/platform/drawing';
import { RouteIcon } from './RouteIcon';

/**
 * Drawn upright along x 57 and then turned, which keeps the coordinates simple. The needle is two
 * strokes, 1.5 wide down to y 98 and 0.25 from there, so it ends in a point.
 */
export const SyringeRouteIcon = (props: SvgProps) => (
  <RouteIcon {...props}>
    <G transform="rotate(45 57 57)">
      <Rect x={44} y={36} width={26} height={40} rx={4} fill="#B1E4E1" />
      <Path d="M57 14V52M47 52H67M57 76V84" stroke="#439FB2" strokeWidth={5} strokeLinecap="round" />
      <Path d="M62 58H69M62 64H69M62 70H69" stroke="#439FB2" strokeWidth={2} />
      <Path d="M57 84V98" stroke="#439FB2" strokeWidth={1.5} />
      <Path d="M57 98V106" stroke="#439FB2" strokeWidth={0.25} />
      <Path d="M40 36H74" stroke="#439FB2" strokeWidth={5} strokeLinecap="round" />
      <Path d="M45 13A12 4 0 0 1 69 13A12 4 0 0 1 45 13Z" fill="#439FB2" />
    </G>
  </RouteIcon>
);
