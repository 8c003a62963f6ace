import { Circle, Path, Rect, type SvgProps } from '@/platform/drawing';
import { Illustration } from './Illustration';
import { ink } from './palette';

/** A search that found nothing. For light screens. */
export function EmptyResult(props: SvgProps) {
  return (
    <Illustration {...props}>
      <Path
        d="M40 140C30 70 90 24 160 26C240 26 296 76 286 146C278 216 220 238 154 236C92 234 48 204 40 140Z"
        fill={ink.mist}
      />
      <Rect x={78} y={62} width={132} height={40} rx={12} fill={ink.paper} />
      <Rect x={78} y={114} width={132} height={40} rx={12} fill={ink.paper} />
      <Rect x={78} y={166} width={132} height={40} rx={12} fill={ink.paper} />
      <Path d="M122 82H188M122 134H176M122 186H188" stroke={ink.haze} strokeWidth={7} strokeLinecap="round" />
      <Path d="M92 82H106M92 134H106M92 186H106" stroke={ink.blush} strokeWidth={14} strokeLinecap="round" />
      <Path d="M232 176L256 202" stroke={ink.night} strokeWidth={14} strokeLinecap="round" />
      <Circle cx={204} cy={146} r={42} fill={ink.paper} stroke={ink.deep} strokeWidth={9} />
      <Circle cx={191} cy={140} r={4} fill={ink.night} />
      <Circle cx={217} cy={140} r={4} fill={ink.night} />
      <Path
        d="M193 161C199 155 209 155 215 161"
        fill="none"
        stroke={ink.night}
        strokeWidth={4}
        strokeLinecap="round"
      />
    </Illustration>
  );
}
