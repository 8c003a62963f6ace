/*
 * Draws an inhaler with its canister on top and its mouthpiece to the left.
 */
import { Path, Rect, type SvgProps } from '@/platform/drawing';
import { RouteIcon } from './RouteIcon';

/**
 * The canister reaches down to y 46 and the body starts at 38, so it seems pushed in.
 */
export const InhalerRouteIcon = (props: SvgProps) => (
  <RouteIcon {...props}>
    <Rect x={50} y={20} width={24} height={26} rx={5} fill="#D2D2D2" />
    <Path d="M46 38H78V84A6 6 0 0 1 72 90H52A6 6 0 0 1 46 84Z" fill="#F68092" />
    <Path d="M68 38H78V84A6 6 0 0 1 72 90H66C68 74 68 54 68 38Z" fill="#D17583" />
    <Path d="M52 66L27 72V91L52 90Z" fill="#B8616F" />
    <Path d="M27 72A4 9.5 0 0 1 27 91A4 9.5 0 0 1 27 72Z" fill="#9D4E5B" />
  </RouteIcon>
);
