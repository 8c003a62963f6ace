import { createElement, useCallback, useEffect } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/hooks/store';
import type { VideoSession } from '@/models/VideoSession';
import { hideOverlay, showOverlay } from '@/store/slices/overlay';
import type { RootState } from '@/store/types';
import { TeleconsultationEndBottomSheet } from './TeleconsultationEndBottomSheet';

const KEY = 'bottomSheetTlcPaymentAndDocs';

export const showSummarySheet = (videoSession: VideoSession) =>
  showOverlay('bottomSheet', {
    key: KEY,
    transparent: true,
    scrollable: false,
    content: createElement(TeleconsultationEndBottomSheet, { videoSession }),
  });

const selectIsOpen = ({ overlay }: RootState) =>
  Boolean(overlay.bottomSheet && overlay.bottomSheet.key === KEY);

/** Whether the sheet with the session's documents is open. It closes with the call. */
export function useSummarySheet(): boolean {
  const store = useStore<RootState>();
  const close = useCallback(() => {
    if (selectIsOpen(store.getState())) store.dispatch(hideOverlay('bottomSheet'));
  }, [store]);
  useEffect(() => close, [close]);
  return useAppSelector(selectIsOpen);
}
