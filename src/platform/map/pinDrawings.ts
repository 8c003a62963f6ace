import { colors } from '@/theme/colors';
import type { MapMarker } from './types';

const SIGNS = {
  practitioner: {
    color: colors.blue,
    path: 'M25 10a5 5 0 1 1 0 10a5 5 0 1 1 0-10M15.5 29a9.5 7.5 0 0 1 19 0z',
  },
  pharmacy: { color: colors.greenKelvo, path: 'M22 11h6v6h6v6h-6v6h-6v-6h-6v-6h6z' },
};

/** A chosen pin fills its 50 by 50 points; all stand on the middle of their lower edge. */
const draw = ({ color, path }: { color: string; path: string }, scale: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="50" height="50" viewBox="0 0 50 50">
    <g transform="translate(25 50) scale(${scale}) translate(-25 -50)">
      <path d="M25 49C14 36 6 30 6 20a19 19 0 0 1 38 0c0 10-8 16-19 29z" fill="${color}" stroke="white" stroke-width="2"/>
      <path d="${path}" fill="white"/>
    </g>
  </svg>`;

const SMALL = 0.72;

/** The phones' pictures in `pins/` are these, as pixels. */
export const pinOf = ({ kind, isSelected }: Pick<MapMarker, 'kind' | 'isSelected'>): string =>
  `data:image/svg+xml,${encodeURIComponent(draw(SIGNS[kind], isSelected ? 1 : SMALL))}`;
