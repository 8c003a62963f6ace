import type { ReactNode } from 'react';
import { openSheet } from '@/services/messages';

/** Opens one of the search's sheets over the results. */
export const showSearchSheet = (content: ReactNode) =>
  openSheet({
    key: 'bottomSheetStats',
    snapPoints: ['90%'],
    content,
    noTop: true,
    backgroundColor: true,
    noBottom: true,
  });
