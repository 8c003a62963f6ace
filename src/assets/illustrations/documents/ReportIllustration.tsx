/*
 * Draws a clipboard with a written page, upright and therefore without the tilted Sheet.
 */
import { Path, Rect, type SvgProps } from '@/platform/drawing';
import { ink } from '../palette';
import { CategoryPicture } from './CategoryPicture';
import { Writing } from './Sheet';

/**
 * The clip must follow the page: it reaches down to y 20 and the page starts at 18, so it overlaps
 * the page's upper edge.
 */
export const ReportIllustration = (props: SvgProps) => (
  <CategoryPicture background="#FEE1E1" {...props}>
    <Rect x={55} y={12} width={58} height={72} rx={6} fill="#50B3C8" />
    <Rect x={60} y={18} width={48} height={61} rx={2} fill="#F7F9FA" />
    <Path d="M72 20V14A3 3 0 0 1 75 11H79A5 5 0 0 1 89 11H93A3 3 0 0 1 96 14V20Z" fill={ink.pink} />
    <Writing color="#C3CAD0" d="M67 31H101M67 40H101M67 49H101M67 58H90" />
    <Path d="M67 69H70M75 69H78" stroke={ink.pink} strokeWidth={4} strokeLinecap="round" />
  </CategoryPicture>
);
