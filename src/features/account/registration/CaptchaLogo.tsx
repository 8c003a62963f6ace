import { G, Path, Rect, Svg, type SvgProps } from '@/platform/drawing';

const STEP = 4;
const blue = [0, 116, 191] as const;
const teal = [0, 188, 182] as const;

/** Squares on a grid without its corners, from blue at the top left to teal at the bottom right. */
const squares = Array.from({ length: 49 }, (_, index) => ({ column: index % 7, row: Math.floor(index / 7) }))
  .filter(({ column, row }) => Math.abs(column - 3) + Math.abs(row - 3) < 6)
  .map(({ column, row }) => {
    const share = (column + row) / 12;
    const shade = blue.map((from, channel) => Math.round(from + ((teal[channel] ?? 0) - from) * share));
    return { x: 4.5 + column * STEP, y: 1 + row * STEP, fill: `rgb(${shade.join(',')})` };
  });

/** The mark of the captcha service. */
export function CaptchaLogo(props: SvgProps) {
  return (
    <Svg width={37} height={40} viewBox="0 0 37 40" aria-label="hCaptcha" {...props}>
      {squares.map((square) => (
        <Rect key={`${square.x} ${square.y}`} width={3.6} height={3.6} rx={0.5} {...square} />
      ))}
      <Path
        fill="white"
        d="M12 14l1.4-4.4c.3-1 1.9-.6 1.6.5l-.9 3.2h8c1.8 0 2.9 1.2 2.9 2.9v3.400c0 2.900-2.200 4.900-5.100 4.900h-2.800c-2.300 0-4.100-1.400-4.800-3.500z"
      />
      <G fill="none" stroke="#555555" strokeWidth={0.9} strokeLinecap="round" strokeLinejoin="round">
        <Path d="M3 32.500v5M3 35.600c0-1.300 2.300-1.300 2.300 0v1.900" />
        <Path d="M10.600 33.600c-1.100-1.200-3-.4-3 1.500s1.900 2.700 3 1.500" />
        <Path d="M15 34.600v2.900M15 36c0 2-2.600 2-2.600 0s2.600-2 2.600 0" />
        <Path d="M17 34.600v4.600M17 36c0-2 2.600-2 2.600 0s-2.600 2-2.600 0" />
        <Path d="M21.900 33.200v3.500c0 .6.400.9 1 .8M21.100 34.700h1.700" />
        <Path d="M26.600 35.200c-.800-1-2.300-.4-2.300.8s1.500 1.800 2.300.8" />
        <Path d="M28.300 32.500v5M28.300 35.600c0-1.300 2.100-1.300 2.100 0v1.900" />
        <Path d="M34.500 34.600v2.900M34.500 36c0 2-2.600 2-2.600 0s2.600-2 2.600 0" />
      </G>
    </Svg>
  );
}
