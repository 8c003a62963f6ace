import { G, Path, Rect, type GProps } from '@/platform/drawing';
import { ink } from '../palette';

/** An X-ray of a knee on its film, of 52 by 66. */
export const Film = (props: GProps) => (
  <G {...props}>
    <Rect width={52} height={66} rx={4} fill={ink.night} />
    <Path
      d="M15 8H22V22C22 26 25 26 25 29C25 32 12 32 12 29C12 26 15 26 15 22ZM15 58H22V43C22 39 25 39 25 36C25 33 12 33 12 36C12 39 15 39 15 43Z"
      fill="#BFE9F2"
    />
    <Path
      d="M30 8H37V22C37 26 40 26 40 29C40 32 27 32 27 29C27 26 30 26 30 22ZM30 58H37V43C37 39 40 39 40 36C40 33 27 33 27 36C27 39 30 39 30 43Z"
      fill="#BFE9F2"
    />
  </G>
);
