import { useEffect, useEffectEvent } from 'react';
import { BackHandler, Platform } from 'react-native';

/**
 * Listens to Android's back key for an overlay; true from `onBack` keeps the press from the screen below.
 * The last listener is asked first: each change of `opening` puts this one before those of the screens opened since.
 * For a browser's back button see `useBrowserBack`.
 */
export function useBackKey(onBack: () => boolean, opening: unknown): void {
  const handleBack = useEffectEvent(onBack);
  useEffect(() => {
    if (Platform.OS === 'web') return undefined;
    const listener = BackHandler.addEventListener('hardwareBackPress', () => handleBack());
    return () => listener.remove();
    // `opening` is there to listen anew.
    // oxlint-disable-next-line react/exhaustive-effect-dependencies
  }, [opening]);
}
