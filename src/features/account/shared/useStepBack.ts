import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

/**
 * Gives a function that closes the screen which uses it, after a while.
 * A patient who has left that screen in the meantime is not sent back from another one.
 */
export function useStepBack() {
  const navigation = useNavigation();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return useCallback(
    (delay: number) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        if (navigation.canGoBack()) navigation.goBack();
      }, delay);
    },
    [navigation],
  );
}
