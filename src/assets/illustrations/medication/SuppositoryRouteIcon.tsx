/*
 * Draws a suppository with a shaded right edge and a highlight.
 */
import { G, Path, type SvgProps } from '@/platform/drawing';
import { RouteIcon } from './RouteIcon';

/**
 * Drawn upright around x 57; shade and highlight sit in the same group, so they turn with the
 * body.
 */
export const SuppositoryRouteIcon = (props: SvgProps) => (
  <RouteIcon {...props}>
    <G transform="rotate(35 57 57)">
      <Path
        d="M57 22C68 32 74 46 74 60V82A8 8 0 0 1 66 90H48A8 8 0 0 1 40 82V60C40 46 46 32 57 22Z"
        fill="#C1E9E7"
      />
      <Path d="M57 22C68 32 74 46 74 60V82A8 8 0 0 1 66 90H58C64 76 66 44 57 22Z" fill="#ACDDDA" />
      <Path d="M46 62C44 54 47 44 51 40C55 42 53 58 50 63C49 65 47 65 46 62Z" fill="white" />
    </G>
  </RouteIcon>
);
