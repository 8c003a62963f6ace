import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import type { TlcStepId } from '@/models/constants/appConstants';

/** The step before stays in sight. */
const SPACE_ABOVE = 64;

/** Brings each step into view that opens after the first one, however small the screen. */
export function useScrollToStep(openStep?: TlcStepId) {
  const scrollView = useRef<ScrollView>(null);
  const shown = useRef(openStep);
  const follow =
    (step: TlcStepId) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      if (step !== openStep || shown.current === step) return;
      shown.current = step;
      scrollView.current?.scrollTo({ y: Math.max(0, nativeEvent.layout.y - SPACE_ABOVE), animated: true });
    };
  return { scrollView, follow };
}
