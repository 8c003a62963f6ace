import type { ReactNode } from 'react';
import { showOverlay } from '@/store/slices/overlay';

/** Opens one of the search's sheets over the results. */
export const showSearchSheet = (content: ReactNode) =>
  showOverlay('bottomSheetV2', {
    key: 'bottomSheetStats',
    snapPoints: ['90%'],
    content,
    noTop: true,
    backgroundColor: true,
    noBottom: true,
  });
