import { G, Path, Rect, Svg, type SvgProps } from '@/platform/drawing';
import { ink } from '../palette';
import { Film } from './Film';
import { Writing } from './Sheet';

/** Papers that could be kept here. */
export const EmptyDocumentsIllustration = (props: SvgProps) => (
  <Svg viewBox="0 0 89 80" width={89} height={80} aria-hidden {...props}>
    <G transform="rotate(-9 32 40) translate(8 6)">
      <Rect width={46} height={62} rx={4} fill="#D3EBF5" />
      <Writing d="M8 11H36M8 20H36M8 29H22" />
      <Path
        d="M8 52C10 45 13 44 13 48C13 53 11 53 13 50C16 47 17 49 18 50"
        stroke={ink.deep}
        strokeWidth={1.6}
        strokeLinecap="round"
        fill="none"
      />
    </G>
    <Film transform="rotate(9 62 44) translate(38 13) scale(0.88)" />
  </Svg>
);
