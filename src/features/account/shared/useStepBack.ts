import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

/**
 * Gives a function that closes the screen which uses it, at once or after a while.
 * A patient who has gone elsewhere in the meantime is not sent back from there.
 */
export function useStepBack() {
  const navigation = useNavigation();
  return useCallback(
    (delay = 0) => {
      const close = () => {
        if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
      };
      if (delay > 0) setTimeout(close, delay);
      else close();
    },
    [navigation],
  );
}
