import { G, Path, Rect, Svg, type SvgProps } from '@/platform/drawing';
import { ink } from '@/assets/illustrations/palette';

const days = [0, 1, 2, 3].flatMap((row) =>
  [0, 1, 2, 3].map((column) => ({ x: 41 + column * 15, y: 57 + row * 14 })),
);

/** A calendar page without an entry, and the pencil for the first one. */
export const EmptyAppointmentsIllustration = (props: SvgProps) => (
  <Svg viewBox="0 0 153 151" width={153} height={151} aria-hidden {...props}>
    <Path
      d="M10 80C4 42 38 8 78 10C120 12 150 44 146 84C142 122 108 142 72 140C38 138 15 112 10 80Z"
      fill={ink.blush}
    />
    <Rect x={32} y={34} width={72} height={84} rx={8} fill={ink.teal} />
    <Path d="M32 96H104V110A8 8 0 0 1 96 118H40A8 8 0 0 1 32 110Z" fill={ink.deep} opacity={0.35} />
    {days.map(({ x, y }) => (
      <Rect key={`${x}-${y}`} x={x} y={y} width={10} height={9} rx={2} fill={ink.paper} />
    ))}
    <Path d="M45 28V42M60 28V42M76 28V42M91 28V42" stroke={ink.night} strokeWidth={4} strokeLinecap="round" />
    <G transform="rotate(14 118 80)">
      <Path d="M112 46H124V104L118 116L112 104Z" fill={ink.pink} />
      <Path d="M112 104H124L118 116Z" fill={ink.skin} />
      <Rect x={112} y={42} width={12} height={9} rx={3} fill={ink.night} />
    </G>
  </Svg>
);
