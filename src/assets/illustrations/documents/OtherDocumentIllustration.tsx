/*
 * Draws a tilted sheet with four grey lines, the last one shorter, on a grey ground at half
 * opacity.
 */
import type { SvgProps } from '@/platform/drawing';
import { CategoryPicture } from './CategoryPicture';
import { Sheet, Writing } from './Sheet';

export const OtherDocumentIllustration = (props: SvgProps) => (
  <CategoryPicture background="#DCDFE2" backgroundOpacity={0.5} {...props}>
    <Sheet>
      <Writing color="#C3CAD0" d="M67 26H101M67 37H101M67 48H101M67 59H86" />
    </Sheet>
  </CategoryPicture>
);
