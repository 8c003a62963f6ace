import { Circle, G, Path, Rect, type GProps } from '@/platform/drawing';

/** The name of the drug database on two lines beside its sign, a capsule: 300 wide and 150 high. */
export const PosolexLetters = ({ color, ...props }: GProps & { color: string }) => (
  <G fill="none" stroke={color} strokeWidth={12} strokeLinecap="round" strokeLinejoin="round" {...props}>
    <G transform="rotate(30 45 75)">
      <Rect x={24} y={26} width={42} height={98} rx={21} />
      <Path d="M24 75H66M45 50V50.1" />
    </G>
    <Path d="M118 68V14H134A16 16 0 0 1 134 46H118" />
    <Circle cx={184} cy={50} r={18} />
    <Path d="M245 38C240 30 222 30 222 41C222 52 246 48 246 59C246 70 226 71 220 62" />
    <Circle cx={284} cy={50} r={18} />
    <Path d="M118 84V138M144 118H180A18 18 0 1 0 174 133M202 102L232 138M232 102L202 138" />
  </G>
);
