import { Circle, G, Path, Rect, type SvgProps } from '@/platform/drawing';
import { Illustration } from './Illustration';
import { ink } from './palette';

const days = [0, 1, 2, 3].flatMap((column) =>
  [0, 1, 2].map((row) => ({ x: 92 + column * 34, y: 108 + row * 32 })),
);

/** A calendar with a chosen day, and the hour beside it. */
export function WalkAppointment(props: SvgProps) {
  return (
    <Illustration {...props}>
      <Circle cx={160} cy={134} r={118} fill={ink.paper} opacity={0.16} />
      <Rect x={72} y={48} width={164} height={160} rx={20} fill={ink.paper} />
      <Path d="M72 68A20 20 0 0 1 92 48H216A20 20 0 0 1 236 68V88H72Z" fill={ink.pink} />
      <Path d="M112 36V60M196 36V60" stroke={ink.night} strokeWidth={8} strokeLinecap="round" />
      {days.map(({ x, y }) => (
        <Rect key={`${x}-${y}`} x={x} y={y} width={24} height={22} rx={7} fill={ink.mist} />
      ))}
      <Rect x={126} y={140} width={24} height={22} rx={7} fill={ink.teal} />
      <Path
        d="M132 151L137 156L145 147"
        fill="none"
        stroke={ink.paper}
        strokeWidth={3.4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <G>
        <Circle cx={232} cy={188} r={40} fill={ink.mist} />
        <Circle cx={232} cy={188} r={31} fill={ink.paper} />
        <Path
          d="M232 170V188L244 196"
          fill="none"
          stroke={ink.deep}
          strokeWidth={6}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </G>
    </Illustration>
  );
}
