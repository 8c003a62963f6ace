/*
 * Lays the signed sheet alone on the same ground as the complementary prescription, without the
 * bottle.
 */
import type { SvgProps } from '@/platform/drawing';
import { ink } from '../palette';
import { CategoryPicture } from './CategoryPicture';
import { SignedSheet } from './Sheet';

export const PrescriptionIllustration = (props: SvgProps) => (
  <CategoryPicture background={ink.mist} {...props}>
    <SignedSheet />
  </CategoryPicture>
);
