/*
 * Locks the screen upright and reports its orientation, with the first answer and the later
 * changes going through the same `nameOf`.
 */
import * as Screen from 'expo-screen-orientation';
import type { ScreenOrientation } from './types';

const { LANDSCAPE_LEFT, LANDSCAPE_RIGHT } = Screen.Orientation;

/**
 * Whatever isn't landscape counts as portrait, an unknown orientation included.
 */
const nameOf = (orientation: Screen.Orientation) =>
  orientation === LANDSCAPE_LEFT || orientation === LANDSCAPE_RIGHT ? 'LANDSCAPE' : 'PORTRAIT';

export const screenOrientation: ScreenOrientation = {
  lockToPortrait() {
    Screen.lockAsync(Screen.OrientationLock.PORTRAIT_UP).catch(() => {});
  },
  listen(callback) {
    // The first answer arrives later; this keeps it from a listener that has stopped by then.
    let isListening = true;
    Screen.getOrientationAsync()
      .then((orientation) => isListening && callback(nameOf(orientation)))
      .catch(() => {});
    const subscription = Screen.addOrientationChangeListener(({ orientationInfo }) =>
      callback(nameOf(orientationInfo.orientation)),
    );
    return () => {
      isListening = false;
      subscription.remove();
    };
  },
};
