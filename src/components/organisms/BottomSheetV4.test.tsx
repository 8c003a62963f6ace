/*
 * Checks the back key against a real store, with the sheet library replaced by a component that
 * draws nothing. The mocked hook hands the sheet's handler to the test, which then plays the part
 * of the key.
 */
import { act, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { showOverlay } from '@/store/slices/overlay';
import { BottomSheetV4 } from './BottomSheetV4';

/** Whether the sheet keeps a press of Android's back key from the page below. */
let pressBack: () => boolean;
vi.mock('@/hooks/useBackKey', () => ({
  useBackKey: (onBack: typeof pressBack) => {
    // Replaced at each render, so the test calls the handler that knows the current state.
    pressBack = onBack;
  },
}));
vi.mock('@gorhom/bottom-sheet', () => ({ default: () => null, KEYBOARD_STATUS: {} }));
vi.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));

const isKept = () => {
  let answer;
  act(() => {
    answer = pressBack();
  });
  return answer;
};

it('closes at one press of the back key, and leaves the page to the next', () => {
  const { dispatch, getState } = startStore();
  render(<BottomSheetV4 />, { wrapper: WithStore });
  expect(isKept()).toBe(false);
  act(() => void dispatch(showOverlay('bottomSheetV2', { content: 'Patients' })));
  expect(isKept()).toBe(true);
  // The entry is still there, marked as closing: its removal waits for a timer.
  expect(getState().overlay.bottomSheetV2).toMatchObject({ triggerOpen: false });
  expect(isKept()).toBe(false);
});
