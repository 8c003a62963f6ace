import { useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';

/** What closes each layer that lies over the page, the newest last. */
const layers: (() => void)[] = [];
let tellHistory = () => {};

/** The browser's history is told of each layer that comes or goes, and hands it the presses of the back button. */
export const openLayers = {
  any: () => layers.length > 0,
  closeNewest: () => layers.at(-1)?.(),
  follow(onChange: () => void) {
    tellHistory = onChange;
    return () => {
      tellHistory = () => {};
    };
  },
};

/**
 * While a layer is open over the page, a browser's back button runs its `onBack` and nothing else: the page below stays.
 * A layer that has to stay too does nothing there.
 */
export function useBrowserBack(isOpen: boolean, onBack: () => void): void {
  const handleBack = useEffectEvent(onBack);
  useEffect(() => {
    if (Platform.OS !== 'web' || !isOpen) return undefined;
    const close = () => handleBack();
    layers.push(close);
    tellHistory();
    return () => {
      layers.splice(layers.indexOf(close), 1);
      tellHistory();
    };
  }, [isOpen]);
}
