/*
 * Draws a box seen from a corner, with a cross on its right face.
 */
import { Path, type SvgProps } from '@/platform/drawing';
import { RouteIcon } from './RouteIcon';

/**
 * The three faces meet at (52, 54); move that point in all of them or gaps open.
 */
export const MedKitRouteIcon = (props: SvgProps) => (
  <RouteIcon {...props}>
    <Path d="M26 43L64 30L90 40L52 54Z" fill="#C9F4F2" />
    <Path d="M26 43L52 54V88L26 76Z" fill="#AED8D6" />
    <Path d="M52 54L90 40V73L52 88Z" fill="#C1E9E7" />
    <Path d="M52 54V87" stroke="white" strokeWidth={2} strokeLinecap="round" />
    <Path d="M67 56L75 53V61L82 58V66L75 69V77L67 80V72L60 75V67L67 64Z" fill="#F68092" />
  </RouteIcon>
);
