/*
 * Builds a pharmacist before two shelves from one flat list of shapes, which carry a path, a
 * horizontal span and a tone. Small functions turn a left edge, a floor and a tone into a bottle,
 * a jar or a tub, and the table of shelves says which stands where. The component walks the list
 * twice, first to define a gradient for each shape and then to fill the path with it. The order of
 * the list is the order of painting, so the pharmacist comes last and covers the shelves.
 */
import { Defs, LinearGradient, Path, Stop, Svg, type SvgProps } from '@/platform/drawing';

/** Each hue from its shadow to its light. */
const tones = {
  pink: ['#EF8093', '#F68092', '#F9D0D7'],
  rose: ['#F4A5B2', '#F9D0D7'],
  peach: ['#F2BBA8', '#FACDBC', '#FDE3D9'],
  skin: ['#E8B3A3', '#FACDBC'],
  teal: ['#42AAC2', '#6AC2BE'],
  deep: ['#2C9BB7', '#42AAC2', '#6AC2BE'],
  white: ['#E3EBEE', '#FFFFFF', '#FFFFFF', '#EDF3F5'],
  sleeve: ['#D5DFE4', '#F4F8F9'],
  grey: ['#B3BCC2', '#D6DDE1'],
  hair: ['#33505B', '#4C6B78'],
};
/**
 * A tone needs at least two colours: the stops lie at stop / (length - 1), so three colours give
 * 0, 0.5 and 1, while a single one would give 0 / 0.
 */
type Tone = keyof typeof tones;

/**
 * Path and span share the units of the viewBox, since the gradients use userSpaceOnUse. Nothing
 * derives x from the path, so a shape that moves needs both changed.
 */
interface Shape {
  path: string;
  /** Where its light begins and ends, from left to right. */
  x: [from: number, to: number];
  tone: Tone;
}

/**
 * A rounded rectangle, drawn clockwise from the end of its upper left corner. The radius may be at
 * most half the shorter side, or the straight parts turn negative: 4 by 10 with a radius of 2
 * leaves 0 across and 6 down.
 */
const block = (x: number, y: number, width: number, height: number, r: number, tone: Tone): Shape => ({
  path:
    `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}` +
    `h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}Z`,
  x: [x, x + width],
  tone,
});

/**
 * Here x and y are the middle, unlike in block: the arms reach 9 to each side and are 6 thick.
 */
const cross = (x: number, y: number): Shape => ({
  path: `M${x - 3} ${y - 9}h6v6h6v6h-6v6h-6v-6h-6v-6h6Z`,
  x: [x - 9, x + 9],
  tone: 'teal',
});

/**
 * Takes the left edge and the y of the board it stands on, and returns its shapes from back to
 * front. The tone colours the body; caps, labels and highlights keep their own.
 */
type Ware = (x: number, floor: number, tone: Tone) => Shape[];

/**
 * Cap, neck and body stack without a gap, from 98 to 83, 79 and 0 above the floor. The label spans
 * 44 to 14, which puts the cross's middle at 29.
 */
const bottle: Ware = (x, floor, tone) => [
  block(x + 12, floor - 98, 22, 15, 3, 'white'),
  block(x + 15, floor - 83, 16, 4, 1, 'grey'),
  {
    path: `M${x + 15} ${floor - 79}h16c0 10 15 12 15 26v45a8 8 0 0 1 -8 8h-30a8 8 0 0 1 -8 -8v-45c0 -14 15 -16 15 -26Z`,
    x: [x, x + 46],
    tone,
  },
  block(x + 6, floor - 58, 4, 10, 2, 'white'),
  block(x, floor - 44, 46, 30, 1, 'white'),
  cross(x + 23, floor - 29),
  block(x + 8, floor - 8, 30, 3, 1, 'white'),
];

/**
 * The label starts at x + 13 and is 26 wide, so the cross sits at x + 26 and not at the jar's own
 * middle.
 */
const jar: Ware = (x, floor, tone) => [
  block(x, floor - 60, 46, 60, 9, tone),
  block(x - 2, floor - 70, 50, 16, 5, 'white'),
  block(x + 2, floor - 54, 42, 3, 1, 'grey'),
  block(x + 5, floor - 46, 4, 34, 2, 'white'),
  block(x + 13, floor - 44, 26, 30, 4, 'white'),
  cross(x + 26, floor - 29),
];

/**
 * The lowest ware, 42 high with its lid against 70 for the jar, with a plain strip for a label.
 */
const tub: Ware = (x, floor, tone) => [
  block(x, floor - 34, 46, 34, 7, tone),
  block(x - 2, floor - 42, 50, 12, 4, 'white'),
  block(x + 5, floor - 25, 4, 18, 2, 'white'),
  block(x + 14, floor - 19, 26, 5, 2, 'white'),
];

/**
 * The upper shelf comes first. Thirteen wares fill a row: the last starts at 852, and one more
 * would start at 908 in a picture 909 wide.
 */
const shelves: [ware: Ware, tone: Tone][][] = [
  [
    [jar, 'pink'],
    [bottle, 'teal'],
    [bottle, 'pink'],
    [tub, 'peach'],
    [jar, 'teal'],
    [bottle, 'peach'],
    [tub, 'pink'],
    [bottle, 'deep'],
    [jar, 'rose'],
    [tub, 'white'],
    [bottle, 'pink'],
    [jar, 'peach'],
    [tub, 'teal'],
  ],
  [
    [bottle, 'peach'],
    [tub, 'pink'],
    [jar, 'deep'],
    [tub, 'rose'],
    [bottle, 'teal'],
    [jar, 'peach'],
    [bottle, 'pink'],
    [tub, 'teal'],
    [jar, 'white'],
    [bottle, 'rose'],
    [jar, 'pink'],
    [tub, 'peach'],
    [bottle, 'deep'],
  ],
];
/**
 * One floor for each row of shelves, in the same order. The boards are drawn 2 lower, so that
 * their line runs just under the wares.
 */
const FLOORS = [248, 498];
/** The pharmacist stands before the third and fourth place. */
const placeOf = (index: number) => 12 + 56 * (index < 2 ? index : index + 3);

/**
 * The deep jar, third in the second row, has index 2 and so stands at 12 + 56 * 5 = 292 on floor
 * 498.
 */
const wares = shelves.flatMap((row, shelf) =>
  row.flatMap(([ware, tone], index) => ware(placeOf(index), FLOORS[shelf]!, tone)),
);

/**
 * From back to front: hair before face, coat before sleeve. The bottle stands between the two
 * shapes of the hand, so the fingers close over it.
 */
const pharmacist: Shape[] = [
  { path: 'M150 470H198L194 674H158Z', x: [150, 198], tone: 'deep' },
  { path: 'M202 470H250L246 674H210Z', x: [202, 250], tone: 'deep' },
  { path: 'M154 668H196V692H138C138 678 146 670 154 668Z', x: [138, 196], tone: 'grey' },
  { path: 'M208 668H250V692H194C194 678 200 670 208 668Z', x: [194, 250], tone: 'grey' },
  { path: 'M178 190H220V250H178Z', x: [178, 220], tone: 'skin' },
  {
    path: 'M142 252C160 234 176 232 198 232C222 232 242 240 252 262L262 520H132Z',
    x: [132, 262],
    tone: 'white',
  },
  { path: 'M176 232L199 290L222 232Z', x: [176, 222], tone: 'teal' },
  { path: 'M176 232L199 290L186 300L160 240Z', x: [160, 199], tone: 'white' },
  { path: 'M222 232L199 290L212 300L238 240Z', x: [199, 238], tone: 'white' },
  {
    path: 'M160 128C156 84 186 70 206 72C236 74 248 98 240 128L238 160H166Z',
    x: [158, 242],
    tone: 'hair',
  },
  {
    path: 'M172 128C196 130 214 120 222 108C232 122 236 140 234 160C232 190 216 204 202 204C184 204 170 186 170 160Z',
    x: [170, 235],
    tone: 'skin',
  },
  { path: 'M172 146a9 11 0 0 0 0 22Z', x: [162, 172], tone: 'skin' },
  { path: 'M202 152a4 4 0 0 1 8 0a4 4 0 0 1 -8 0Z', x: [202, 210], tone: 'hair' },
  { path: 'M222 152a4 4 0 0 1 8 0a4 4 0 0 1 -8 0Z', x: [222, 230], tone: 'hair' },
  { path: 'M205 177C212 183 220 183 227 177C222 190 210 190 205 177Z', x: [205, 227], tone: 'pink' },
  {
    path: 'M138 292C142 372 196 412 256 394L338 368L326 326L246 350C208 356 186 332 182 288A22 22 0 0 0 138 292Z',
    x: [138, 338],
    tone: 'sleeve',
  },
  { path: 'M326 326L344 320L357 362L338 368Z', x: [326, 357], tone: 'teal' },
  { path: 'M346 334a20 20 0 0 1 40 0a20 20 0 0 1 -40 0Z', x: [346, 386], tone: 'skin' },
  ...bottle(352, 356, 'pink'),
  { path: 'M348 326C362 334 384 334 396 326L399 338C384 348 362 348 346 340Z', x: [346, 399], tone: 'skin' },
];

const drawing = [...wares, ...pharmacist];
/**
 * The index is what ties a gradient to its path, so both passes must walk the same list in the
 * same order.
 */
const lightOf = (index: number) => `medication-light-${index}`;

/** A pharmacist before the shelves. For coloured pages. */
export const MedicationHomeIllustration = (props: SvgProps) => (
  <Svg viewBox="0 0 909 712" width={909} height={712} fill="none" aria-hidden {...props}>
    <Defs>
      {drawing.map(({ x: [from, to], tone }, index) => (
        <LinearGradient
          key={index}
          id={lightOf(index)}
          gradientUnits="userSpaceOnUse"
          x1={from}
          x2={to}
          y1={0}
          y2={0}
        >
          {tones[tone].map((color, stop, { length }) => (
            <Stop key={stop} offset={stop / (length - 1)} stopColor={color} />
          ))}
        </LinearGradient>
      ))}
    </Defs>
    {FLOORS.map((floor) => (
      <Path
        key={floor}
        d={`M2 ${floor + 2}H907`}
        stroke="#42AAC2"
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    ))}
    {drawing.map(({ path }, index) => (
      <Path key={index} d={path} fill={`url(#${lightOf(index)})`} />
    ))}
    <Path d="M199 300V520M222 440H250" stroke="#B3B2B2" strokeWidth={3} strokeLinecap="round" />
  </Svg>
);
