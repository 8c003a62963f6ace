import { useEffect, useEffectEvent } from 'react';
import { useAppState } from './useAppState';

/** Runs `refresh` when the user is back in the app after a long absence. */
export function useReturn(refresh: () => void): void {
  const { isNowActive } = useAppState();
  const run = useEffectEvent(refresh);
  useEffect(() => {
    if (isNowActive) run();
  }, [isNowActive]);
}
