import { useEffect, useEffectEvent } from 'react';
import { BackHandler, Platform } from 'react-native';

/**
 * Listens to the back key for an overlay; true from `onBack` keeps the press from the screen below.
 * A browser's back button reaches that screen in any case, so the overlay goes with it.
 * The last listener is asked first: each change of `opening` puts this one before those of the screens opened since.
 */
export function useBackKey(onBack: () => boolean, opening: unknown): void {
  const handleBack = useEffectEvent(onBack);
  useEffect(() => {
    if (Platform.OS === 'web') {
      const goWithPage = () => void handleBack();
      window.addEventListener('popstate', goWithPage);
      return () => window.removeEventListener('popstate', goWithPage);
    }
    const listener = BackHandler.addEventListener('hardwareBackPress', () => handleBack());
    return () => listener.remove();
    // `opening` is there to listen anew.
    // oxlint-disable-next-line react/exhaustive-effect-dependencies
  }, [opening]);
}
