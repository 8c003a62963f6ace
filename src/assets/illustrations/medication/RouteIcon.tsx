import { Circle, Svg, type SvgProps } from '@/platform/drawing';

/** The white disc on which the pictures of the ways to take a drug lie. The words beside them say the same. */
export const RouteIcon = ({ children, ...props }: SvgProps) => (
  <Svg viewBox="0 0 114 114" width={114} height={114} fill="none" aria-hidden {...props}>
    <Circle cx={57} cy={57} r={57} fill="white" />
    {children}
  </Svg>
);
