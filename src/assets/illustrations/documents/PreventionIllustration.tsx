import { Path, type SvgProps } from '@/platform/drawing';
import { ink } from '../palette';
import { CategoryPicture } from './CategoryPicture';

/** A hand that holds a heart. */
export const PreventionIllustration = (props: SvgProps) => (
  <CategoryPicture background="#B794F4" backgroundOpacity={0.15} {...props}>
    <Path
      d="M84 43C68 32 70 15 78 15C82 15 84 18 84 20C84 18 86 15 90 15C98 15 100 32 84 43Z"
      fill={ink.pink}
      stroke={ink.pink}
      strokeWidth={2}
      strokeLinejoin="round"
    />
    <Path
      d="M38 62L54 52C60 48 68 49 74 53H88C93 53 93 60 88 60H79H94L114 49C120 46 124 53 119 57L100 71C96 74 92 75 87 75H66L50 82Z"
      fill={ink.skin}
    />
    <Path
      d="M72 60.5H88C93 60.5 93 53 88 53"
      stroke="#E9AF93"
      strokeWidth={2}
      strokeLinecap="round"
      fill="none"
    />
    <Path d="M34 60L45 56L55 79L44 84Z" fill={ink.teal} />
  </CategoryPicture>
);
