/*
 * Draws a round flask, partly filled, on a pale green ground.
 */
import { Circle, Path, Rect, type SvgProps } from '@/platform/drawing';
import { ink } from '../palette';
import { CategoryPicture } from './CategoryPicture';

/**
 * The liquid's arcs have a radius of 20 within the glass's 24, which leaves a rim of glass around
 * it. A size passed in props replaces the 168 by 90 of CategoryPicture, and the viewBox scales the
 * drawing.
 */
export const BiologicalAnalysisIllustration = (props: SvgProps) => (
  <CategoryPicture background="#E0F4ED" {...props}>
    <Path d="M77 12H91V32.6A24 24 0 1 1 77 32.6Z" fill={ink.haze} />
    <Path d="M64.4 49H103.6A20 20 0 1 1 64.4 49Z" fill={ink.teal} />
    <Path d="M64.8 61C76 55 90 68 103.2 61A20 20 0 0 1 64.8 61Z" fill="#50B3C8" />
    <Rect x={74} y={9} width={20} height={6} rx={3} fill={ink.deep} />
    <Rect x={77} y={24} width={14} height={5} fill={ink.deep} />
    <Path
      d="M68 44A19 19 0 0 1 74 37.5"
      stroke={ink.paper}
      strokeWidth={3}
      strokeLinecap="round"
      fill="none"
    />
    <Circle cx={93} cy={57} r={2.6} fill={ink.paper} />
  </CategoryPicture>
);
