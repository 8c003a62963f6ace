import { Circle, ClipPath, Defs, G, Path, Rect, Svg, type SvgProps } from '@/platform/drawing';

/** The product's name; white, as most of its screens are coloured. */
export function ProductWordmark({ color = 'white', ...props }: SvgProps) {
  return (
    <Svg viewBox="0 0 601 196" width={601} height={196} aria-label="Kelvo" {...props}>
      <Defs>
        <ClipPath id="wordmark">
          <Rect width={600} height={195} />
        </ClipPath>
      </Defs>
      <G
        clipPath="url(#wordmark)"
        fill="none"
        stroke={color}
        strokeWidth={26}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        <Path d="M44 30V166" />
        <Path d="M132 166L68 102L104 66" />
        <Path d="M188 124H266A39 39 0 1 0 252 154" />
        <Path d="M326 30V166" />
        <Path d="M380 88L419 166L458 88" />
        <Circle cx={536} cy={127} r={39} />
        <Circle cx={136} cy={34} r={17} fill={color} stroke="none" opacity={0.65} />
      </G>
    </Svg>
  );
}
