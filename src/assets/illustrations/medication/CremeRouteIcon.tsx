/*
 * Draws an open jar of cream from shapes that share the middle line x 57.
 */
import { Path, type SvgProps } from '@/platform/drawing';
import { RouteIcon } from './RouteIcon';

/**
 * Painted from the outside in: body, band, rim, opening, cream. The rim, 66 wide, hides the upper
 * edge of the body, which is 60 wide.
 */
export const CremeRouteIcon = (props: SvgProps) => (
  <RouteIcon {...props}>
    <Path d="M27 54V74C27 84 40 90 57 90S87 84 87 74V54Z" fill="#F68092" />
    <Path d="M27 66C27 76 40 82 57 82S87 76 87 66V72C87 82 74 88 57 88S27 82 27 72Z" fill="#FCD0D0" />
    <Path d="M24 50A33 13 0 0 1 90 50V55A33 13 0 0 1 24 55Z" fill="#B8616F" />
    <Path d="M24 49A33 13 0 0 1 90 49A33 13 0 0 1 24 49Z" fill="#F68092" />
    <Path
      d="M31 49C32 40 44 42 49 35C52 30 58 26 63 28C59 33 66 37 73 40C79 43 83 45 83 49A26 9 0 0 1 31 49Z"
      fill="#C1E9E7"
    />
    <Path d="M42 47C47 46 52 43 54 39" stroke="white" strokeWidth={3} strokeLinecap="round" />
  </RouteIcon>
);
