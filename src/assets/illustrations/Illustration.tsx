import { Svg, type SvgProps } from '@/platform/drawing';

/** A drawing of 320 by 260, scaled to fit its box. It adds nothing to the words beside it: screen readers pass it over. */
export function Illustration(props: SvgProps) {
  return <Svg viewBox="0 0 320 260" width="100%" height="100%" aria-hidden {...props} />;
}
