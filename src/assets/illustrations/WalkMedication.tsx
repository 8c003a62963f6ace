/*
 * Draws a lidded container with a cross on its label, a written leaflet behind it, and a capsule
 * and a round tablet before it. What is painted later lies nearer to the viewer.
 */
import { Circle, G, Path, Rect, type SvgProps } from '@/platform/drawing';
import { Illustration } from './Illustration';
import { ink } from './palette';

/** A box of medicine with its leaflet, and what is in it. */
export function WalkMedication(props: SvgProps) {
  // The lid runs from x 76 to 184 and the body from 84 to 176, so it overhangs by 8 on both sides.
  // The capsule's halves meet at x 226 and turn in one group, which keeps their seam closed.
  return (
    <Illustration {...props}>
      <Circle cx={160} cy={134} r={118} fill={ink.paper} opacity={0.16} />
      <G transform="rotate(7 208 120)">
        <Rect x={164} y={50} width={92} height={136} rx={10} fill={ink.paper} />
        <Path
          d="M180 76H226M180 94H240M180 112H232M180 130H240"
          stroke={ink.haze}
          strokeWidth={6}
          strokeLinecap="round"
        />
      </G>
      <Rect x={84} y={84} width={92} height={128} rx={16} fill={ink.mist} />
      <Rect x={76} y={58} width={108} height={34} rx={10} fill={ink.deep} />
      <Path d="M84 118H176V182H84Z" fill={ink.paper} />
      <Path d="M130 134V166M114 150H146" stroke={ink.pink} strokeWidth={11} strokeLinecap="round" />
      <G transform="rotate(-28 226 196)">
        <Path d="M226 180H206A16 16 0 0 0 206 212H226Z" fill={ink.pink} />
        <Path d="M226 180H246A16 16 0 0 1 246 212H226Z" fill={ink.blush} />
      </G>
      <Circle cx={196} cy={214} r={12} fill={ink.paper} />
      <Path d="M189 214H203" stroke={ink.haze} strokeWidth={3} strokeLinecap="round" />
    </Illustration>
  );
}
