import { Svg, type SvgProps } from '@/platform/drawing';
import { PosolexLetters } from './PosolexLetters';

/** Names the source of what stands above it. */
export const PosolexLogo = (props: SvgProps) => (
  <Svg viewBox="0 0 310 152" width={310} height={152} aria-label="Posolex" {...props}>
    <PosolexLetters color="#42AAC2" />
  </Svg>
);
