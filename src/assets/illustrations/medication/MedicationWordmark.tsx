import { Circle, ClipPath, Defs, G, Path, Rect, Svg, type SvgProps } from '@/platform/drawing';
import { PosolexLetters } from './PosolexLetters';

/** The product's name and that of its drug database. For coloured pages. */
export const MedicationWordmark = (props: SvgProps) => (
  <Svg viewBox="0 0 1136 174" width={1136} height={174} fill="none" aria-label="Kelvo & Posolex" {...props}>
    <Defs>
      <ClipPath id="medication-kelvo">
        <Rect width={560} height={174} />
      </ClipPath>
      <ClipPath id="medication-posolex">
        <Rect x={800} width={336} height={174} />
      </ClipPath>
    </Defs>
    <G clipPath="url(#medication-kelvo)">
      <G
        transform="translate(30 1) scale(0.88)"
        stroke="white"
        strokeWidth={26}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        <Path d="M44 30V166M132 166L68 102L104 66M188 124H266A39 39 0 1 0 252 154M326 30V166M380 88L419 166L458 88" />
        <Circle cx={536} cy={127} r={39} />
      </G>
      <Circle cx={149.7} cy={30.9} r={15} fill="white" />
    </G>
    <Path
      d="M728 140L672 76C656 56 668 34 688 34C708 34 718 56 700 70L676 86C650 104 658 140 690 140C712 140 728 124 732 102"
      stroke="white"
      strokeWidth={14}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <G clipPath="url(#medication-posolex)">
      <PosolexLetters color="white" transform="translate(812 11)" />
    </G>
  </Svg>
);
