/*
 * Draws a two-coloured capsule lying aslant.
 */
import { G, Path, type SvgProps } from '@/platform/drawing';
import { RouteIcon } from './RouteIcon';

/**
 * Drawn level, with the halves meeting at x 57, then turned about the disc's middle as one.
 */
export const PillRouteIcon = (props: SvgProps) => (
  <RouteIcon {...props}>
    <G transform="rotate(-45 57 57)">
      <Path d="M57 41H38A16 16 0 0 0 38 73H57Z" fill="#F68092" />
      <Path d="M57 41H76A16 16 0 0 1 76 73H57Z" fill="#64C9C3" opacity={0.4} />
      <Path d="M35 49H48" stroke="white" strokeWidth={4} strokeLinecap="round" />
    </G>
  </RouteIcon>
);
