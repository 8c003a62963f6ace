import { Path, Rect, type SvgProps } from '@/platform/drawing';
import { ink } from '../palette';
import { CategoryPicture } from './CategoryPicture';
import { SignedSheet } from './Sheet';

/** The prescription, and a bottle of what it prescribes. */
export const ComplementaryPrescriptionIllustration = (props: SvgProps) => (
  <CategoryPicture background={ink.mist} {...props}>
    <SignedSheet />
    <Rect x={43} y={47} width={28} height={36} rx={6} fill={ink.teal} opacity={0.75} />
    <Path d="M46 58H68V77A3 3 0 0 1 65 80H49A3 3 0 0 1 46 77Z" fill={ink.pink} />
    <Rect x={44} y={38} width={26} height={10} rx={3} fill="#A9D8EC" />
    <Rect x={46} y={60} width={22} height={14} fill={ink.paper} />
    <Path d="M57 63.5V70.5M53.5 67H60.5" stroke="#50B3C8" strokeWidth={2.4} strokeLinecap="round" />
  </CategoryPicture>
);
