/*
 * Draws a tilted sheet with a pink cross and lines of writing.
 */
import { Path, type SvgProps } from '@/platform/drawing';
import { ink } from '../palette';
import { CategoryPicture } from './CategoryPicture';
import { Sheet, Writing } from './Sheet';

/**
 * Cross and writing are children of Sheet, so they tilt with it. The cross's stroke in its own
 * colour rounds its corners.
 */
export const MedicalCertificateIllustration = (props: SvgProps) => (
  <CategoryPicture background="#FEE7D5" {...props}>
    <Sheet>
      <Path
        d="M70 19H76V24H81V30H76V35H70V30H65V24H70Z"
        fill={ink.pink}
        stroke={ink.pink}
        strokeWidth={1.5}
        strokeLinejoin="round"
      />
      <Writing d="M88 23H101M88 31H97M67 46H101M67 55H101M67 64H101" />
    </Sheet>
  </CategoryPicture>
);
