import { useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { useEffect } from 'react';
import { Keyboard, Platform } from 'react-native';

/**
 * The sheet makes way for the keyboard only when a text field of its own kind asks for it. The sheets' forms are those
 * of the pages, so this asks for them: while a sheet is open, no field outside it can have the focus.
 */
export function SheetKeyboard() {
  const { animatedKeyboardState } = useBottomSheetInternal();
  useEffect(() => {
    if (Platform.OS === 'web') return;
    const isIos = Platform.OS === 'ios';
    const setTarget = (target?: number) => () => animatedKeyboardState.set((state) => ({ ...state, target }));
    const shown = Keyboard.addListener(isIos ? 'keyboardWillShow' : 'keyboardDidShow', setTarget(1));
    const hidden = Keyboard.addListener(isIos ? 'keyboardWillHide' : 'keyboardDidHide', setTarget());
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, [animatedKeyboardState]);
  return null;
}
