/*
 * Draws two tilted sheets standing in a folder with a padlock on its front, on a faint disc. Its
 * colours come from the shared ink palette, and whatever the caller passes goes on to
 * Illustration.
 */
import { Circle, G, Path, Rect, type SvgProps } from '@/platform/drawing';
import { Illustration } from './Illustration';
import { ink } from './palette';

/** Health papers in a folder that only their owner opens. */
export function WalkDocuments(props: SvgProps) {
  // The order of the shapes is the depth: back of the folder, sheets, front, lock. Before they are
  // turned the sheets end at y 170 and 168, while the front starts at 120, so their lower ends
  // vanish behind it.
  return (
    <Illustration {...props}>
      <Circle cx={160} cy={134} r={118} fill={ink.paper} opacity={0.16} />
      <Path
        d="M66 92A16 16 0 0 1 82 76H128L144 92H238A16 16 0 0 1 254 108V196A16 16 0 0 1 238 212H82A16 16 0 0 1 66 196Z"
        fill={ink.deep}
      />
      <G transform="rotate(-5 128 110)">
        <Rect x={88} y={44} width={92} height={126} rx={10} fill={ink.blush} />
        <Path d="M104 70H150M104 86H164" stroke={ink.pink} strokeWidth={6} strokeLinecap="round" />
      </G>
      <G transform="rotate(4 186 110)">
        <Rect x={140} y={38} width={92} height={130} rx={10} fill={ink.paper} />
        <Path d="M186 54V74M176 64H196" stroke={ink.pink} strokeWidth={7} strokeLinecap="round" />
        <Path d="M156 92H216M156 106H204" stroke={ink.haze} strokeWidth={6} strokeLinecap="round" />
      </G>
      <Path
        d="M58 134A14 14 0 0 1 72 120H248A14 14 0 0 1 262 136L252 202A14 14 0 0 1 238 214H82A14 14 0 0 1 68 202Z"
        fill={ink.mist}
      />
      <Path d="M150 160V152A10 10 0 0 1 170 152V160" fill="none" stroke={ink.deep} strokeWidth={6} />
      <Rect x={141} y={159} width={38} height={31} rx={8} fill={ink.deep} />
      <Circle cx={160} cy={174} r={4.5} fill={ink.paper} />
    </Illustration>
  );
}
