import { Circle, Path, Rect, type SvgProps } from '@/platform/drawing';
import { Illustration } from './Illustration';
import { ink } from './palette';
import { Portrait } from './Portrait';

/** A patient's new card, checked. For light screens. */
export function SignUp(props: SvgProps) {
  return (
    <Illustration {...props}>
      <Path
        d="M40 140C30 70 90 24 160 26C240 26 296 76 286 146C278 216 220 238 154 236C92 234 48 204 40 140Z"
        fill={ink.mist}
      />
      <Rect
        x={70}
        y={66}
        width={180}
        height={132}
        rx={20}
        fill={ink.paper}
        stroke={ink.haze}
        strokeWidth={3}
      />
      <Circle cx={120} cy={126} r={32} fill={ink.haze} />
      <Portrait clothes={ink.pink} transform="translate(97 101) scale(0.46)" />
      <Path d="M170 110H228M170 130H214" stroke={ink.haze} strokeWidth={8} strokeLinecap="round" />
      <Path d="M90 176H182" stroke={ink.blush} strokeWidth={8} strokeLinecap="round" />
      <Circle cx={240} cy={186} r={26} fill={ink.teal} />
      <Path
        d="M229 187L237 195L252 178"
        fill="none"
        stroke={ink.paper}
        strokeWidth={6.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Illustration>
  );
}
