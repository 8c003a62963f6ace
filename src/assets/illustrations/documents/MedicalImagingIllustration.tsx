/*
 * Centres the film: moved by 58 and 12, its 52 by 66 has its middle at (84, 45).
 */
import type { SvgProps } from '@/platform/drawing';
import { CategoryPicture } from './CategoryPicture';
import { Film } from './Film';

export const MedicalImagingIllustration = (props: SvgProps) => (
  <CategoryPicture background="#E0EFF7" {...props}>
    <Film transform="rotate(6 84 45) translate(58 12)" />
  </CategoryPicture>
);
