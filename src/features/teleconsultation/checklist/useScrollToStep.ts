import { useRef } from 'react';
import { Platform, type LayoutChangeEvent, type ScrollView, type View } from 'react-native';
import { focusWithin } from '@/forms/scrollToField';
import type { TlcStepId } from '@/models/constants/appConstants';

/** The step before stays in sight. */
const SPACE_ABOVE = 64;
/** What was pressed in the step before has gone by now, or by then if it was in a list. */
const FOCUS_LOST = [300, 1200];

const isFocusLost = () => Platform.OS === 'web' && document.activeElement === document.body;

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
      const { target: row } = nativeEvent as unknown as { target: View };
      for (const delay of FOCUS_LOST) setTimeout(() => isFocusLost() && focusWithin(row), delay);
    };
  return { scrollView, follow };
}
