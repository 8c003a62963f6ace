import { Path, Rect, type SvgProps } from '@/platform/drawing';
import { ink } from '../palette';
import { CategoryPicture } from './CategoryPicture';

/** The bag that a doctor takes to the patient's bed. */
export const SickLeaveIllustration = (props: SvgProps) => (
  <CategoryPicture background="#FDE6E9" {...props}>
    <Path d="M70 27V20A6 6 0 0 1 76 14H92A6 6 0 0 1 98 20V27" stroke={ink.deep} strokeWidth={5} fill="none" />
    <Path d="M49 42H119V72A8 8 0 0 1 111 80H57A8 8 0 0 1 49 72Z" fill={ink.teal} />
    <Path
      d="M55 26H113A8 8 0 0 1 121 34V46A6 6 0 0 1 115 52H53A6 6 0 0 1 47 46V34A8 8 0 0 1 55 26Z"
      fill={ink.deep}
    />
    <Rect x={66} y={23} width={9} height={8} rx={2} fill={ink.night} />
    <Rect x={93} y={23} width={9} height={8} rx={2} fill={ink.night} />
    <Path
      d="M52 47.5H116M54 75.5H114"
      stroke={ink.paper}
      strokeWidth={1.4}
      strokeDasharray="4 3"
      strokeLinecap="round"
    />
    <Rect x={77} y={43} width={14} height={17} rx={6} fill={ink.mist} />
    <Rect x={82.5} y={49} width={3} height={6} rx={1.5} fill={ink.night} />
  </CategoryPicture>
);
