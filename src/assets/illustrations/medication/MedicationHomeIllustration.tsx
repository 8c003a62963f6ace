import { Circle, G, Path, Rect, Svg, type GProps, type SvgProps } from '@/platform/drawing';
import { ink } from '../palette';

interface Ware extends GProps {
  /** Its place on the shelf. */
  at: [x: number, y: number];
  color: string;
}

const Cross = ({ at: [x, y] }: Pick<Ware, 'at'>) => (
  <Path
    d={`M${x} ${y - 12}V${y + 12}M${x - 12} ${y}H${x + 12}`}
    stroke={ink.teal}
    strokeWidth={8}
    strokeLinecap="round"
  />
);

const Bottle = ({ at: [x, y], color }: Ware) => (
  <G transform={`translate(${x} ${y})`}>
    <Rect x={16} y={-132} width={32} height={26} rx={6} fill={ink.mist} />
    <Path
      d="M20 -108H44C44 -92 64 -92 64 -72V-10A10 10 0 0 1 54 0H10A10 10 0 0 1 0 -10V-72C0 -92 20 -92 20 -108Z"
      fill={color}
    />
    <Rect y={-66} width={64} height={44} fill={ink.paper} />
    <Cross at={[32, -44]} />
  </G>
);

const Jar = ({ at: [x, y], color }: Ware) => (
  <G transform={`translate(${x} ${y})`}>
    <Rect width={84} height={70} y={-70} rx={12} fill={color} />
    <Rect x={-4} y={-88} width={92} height={24} rx={8} fill={ink.paper} />
    <Path d="M20 -34H64" stroke={ink.paper} strokeWidth={8} strokeLinecap="round" />
  </G>
);

const Box = ({ at: [x, y], color }: Ware) => (
  <G transform={`translate(${x} ${y})`}>
    <Rect width={70} height={104} y={-104} rx={6} fill={ink.paper} />
    <Path d="M0 -30H70V-6A6 6 0 0 1 64 0H6A6 6 0 0 1 0 -6Z" fill={color} />
    <Cross at={[35, -66]} />
  </G>
);

const PEACH = '#FACDBC';

const Pharmacist = () => (
  <G>
    <Path d="M150 470H196L192 672H158ZM204 470H250L246 672H212Z" fill={ink.deep} />
    <Path
      d="M152 668H196V692H136C136 678 144 672 152 668ZM208 668H250V692H192C192 678 200 672 208 668Z"
      fill="#8F9BA3"
    />
    <Path d="M178 190H220V246H178Z" fill={ink.skin} />
    <Path d="M142 252C160 234 176 232 198 232C222 232 242 240 252 262L262 520H132Z" fill={ink.paper} />
    <Path d="M176 232L199 290L222 232Z" fill={ink.teal} />
    <Path d="M199 290V520M222 420H250" stroke="#B3B2B2" strokeWidth={3} strokeLinecap="round" />
    <Path d="M160 128C156 84 186 70 206 72C236 74 248 98 240 128L238 160H166Z" fill={ink.night} />
    <Path
      d="M172 128C196 130 214 120 222 108C232 122 236 140 234 160C232 190 216 204 202 204C184 204 170 186 170 160Z"
      fill={ink.skin}
    />
    <Circle cx={206} cy={152} r={4} fill={ink.night} />
    <Circle cx={228} cy={152} r={4} fill={ink.night} />
    <Path d="M206 178C212 184 220 184 226 178" stroke={ink.night} strokeWidth={4} strokeLinecap="round" />
    <Path
      d="M160 290C168 350 200 380 250 372L344 342"
      stroke="#E6EEF1"
      strokeWidth={44}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Circle cx={372} cy={334} r={20} fill={ink.skin} />
    <G transform="translate(358 356) scale(0.8)">
      <Bottle at={[0, 0]} color={ink.pink} />
    </G>
    <Path d="M352 338C364 344 378 344 390 336" stroke={ink.skin} strokeWidth={14} strokeLinecap="round" />
  </G>
);

/** A pharmacist before the shelves. For coloured pages. */
export const MedicationHomeIllustration = (props: SvgProps) => (
  <Svg viewBox="0 0 909 712" width={909} height={712} fill="none" aria-hidden {...props}>
    <Path
      d="M2 250H907M2 500H907"
      stroke="#42AAC2"
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Jar at={[30, 248]} color={ink.pink} />
    <Box at={[318, 248]} color={ink.pink} />
    <Bottle at={[412, 248]} color={PEACH} />
    <Jar at={[504, 248]} color={ink.teal} />
    <Bottle at={[618, 248]} color={ink.pink} />
    <Bottle at={[696, 248]} color={ink.deep} />
    <Box at={[786, 248]} color={ink.teal} />
    <Bottle at={[40, 498]} color={ink.teal} />
    <Jar at={[452, 498]} color={PEACH} />
    <Bottle at={[562, 498]} color={ink.deep} />
    <Box at={[648, 498]} color={PEACH} />
    <Jar at={[742, 498]} color={ink.pink} />
    <Pharmacist />
  </Svg>
);
