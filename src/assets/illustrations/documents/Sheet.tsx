import { G, Path, Rect, type GProps } from '@/platform/drawing';
import { ink } from '../palette';

/** What is written on a sheet, as strokes. */
export const Writing = ({ d, color = ink.teal }: { d: string; color?: string }) => (
  <Path d={d} stroke={color} strokeWidth={3.4} strokeLinecap="round" fill="none" />
);

/** A sheet of paper of 52 by 66 around the middle of a category's picture, a little tilted. */
export const Sheet = ({ children, ...props }: GProps) => (
  <G transform="rotate(6 84 45)" {...props}>
    <Rect x={58} y={12} width={52} height={66} rx={4} fill={ink.paper} />
    <Path d="M62 12H72L58 60V16A4 4 0 0 1 62 12Z" fill="#E8ECEF" />
    {children}
  </G>
);

/** The same, written and signed by a doctor. */
export const SignedSheet = (props: GProps) => (
  <Sheet {...props}>
    <Writing d="M67 24H101M67 33H101M67 42H86" />
    <Path
      d="M84 68C86 60 90 58 90 63C90 68 87 69 90 66C93 62 94 63 94 66C95 68 98 66 101 64"
      stroke={ink.deep}
      strokeWidth={1.8}
      strokeLinecap="round"
      fill="none"
    />
  </Sheet>
);
