import { Circle, G, Path, Rect, Svg } from '@/platform/drawing';
import { ink } from '@/assets/illustrations/palette';

/** Two payment cards on a pale disc. */
export const EmptyCardIllustration = () => (
  <Svg width={140} height={140} viewBox="0 0 140 140" aria-hidden>
    <Circle cx={70} cy={70} r={66} fill={ink.mist} />
    <G transform="rotate(-10 70 70)">
      <Rect x={34} y={36} width={76} height={48} rx={7} fill={ink.pink} />
      <Path d="M34 48H110V58H34Z" fill={ink.blush} />
    </G>
    <Rect x={28} y={56} width={80} height={50} rx={7} fill={ink.teal} />
    <Rect x={36} y={66} width={14} height={10} rx={2} fill={ink.blush} />
    <Path d="M36 88H60M66 88H78M36 97H52" stroke={ink.paper} strokeWidth={3} strokeLinecap="round" />
    <Circle cx={90} cy={92} r={6} fill={ink.paper} />
    <Circle cx={97} cy={92} r={6} fill={ink.haze} />
  </Svg>
);
