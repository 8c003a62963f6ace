/*
 * Draws a telephone with a large practitioner on its screen, a small second portrait in a framed
 * inset, and a speech bubble with a heart. Both people come from Portrait, told apart by its props
 * and placed by a transform.
 */
import { Circle, Path, Rect, type SvgProps } from '@/platform/drawing';
import { Illustration } from './Illustration';
import { ink } from './palette';
import { Portrait } from './Portrait';

/** A practitioner on the telephone's screen, the patient in its corner. */
export function WalkTeleconsultation(props: SvgProps) {
  // The screen lies 7 inside the telephone on its four sides. The bar with three round buttons
  // follows the large portrait, so it covers whatever reaches below y 200; the inset runs to x
  // 254, past the telephone's edge at 222.
  return (
    <Illustration {...props}>
      <Circle cx={160} cy={134} r={118} fill={ink.paper} opacity={0.16} />
      <Rect x={98} y={24} width={124} height={220} rx={22} fill={ink.night} />
      <Rect x={105} y={31} width={110} height={206} rx={16} fill={ink.mist} />
      <Portrait isPractitioner transform="translate(110 90)" />
      <Path d="M105 200H215V221A16 16 0 0 1 199 237H121A16 16 0 0 1 105 221Z" fill={ink.paper} />
      <Circle cx={138} cy={218} r={10} fill={ink.haze} />
      <Circle cx={160} cy={218} r={10} fill={ink.pink} />
      <Circle cx={182} cy={218} r={10} fill={ink.haze} />
      <Rect
        x={192}
        y={48}
        width={62}
        height={70}
        rx={14}
        fill={ink.blush}
        stroke={ink.paper}
        strokeWidth={5}
      />
      <Portrait skin={ink.umber} clothes={ink.teal} transform="translate(200 60) scale(0.46 0.5)" />
      <Path
        d="M52 74H88A14 14 0 0 1 102 88V104A14 14 0 0 1 88 118H78L66 130V118H52A14 14 0 0 1 38 104V88A14 14 0 0 1 52 74Z"
        fill={ink.paper}
      />
      <Path
        d="M70 108C60 101 56 97 56 92C56 86 66 84 70 91C74 84 84 86 84 92C84 97 80 101 70 108Z"
        fill={ink.pink}
      />
    </Illustration>
  );
}
