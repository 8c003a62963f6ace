import { useEffect, useRef, useState } from 'react';
import { useAppSelector } from './store';

/** An absence this long makes what a screen shows out of date. */
const LONG_ABSENCE = 30_000;

/**
 * Whether the app is in front. `isNowActive` is true for one drawing only, when the user is back after a long absence.
 */
export function useAppState() {
  const appState: string = useAppSelector((state) => state.global.appState);
  const [isNowActive, setNowActive] = useState(false);
  const previousState = useRef<string>(undefined);
  const leftAt = useRef(0);

  useEffect(() => {
    const before = previousState.current;
    previousState.current = appState;
    if (before === undefined || (before === 'active' && appState !== 'active')) leftAt.current = Date.now();
    const isBack = appState === 'active' && before !== undefined && before !== 'active';
    setNowActive(!isNowActive && isBack && Date.now() - leftAt.current > LONG_ABSENCE);
  }, [appState, isNowActive]);

  const isActive = appState === 'active';
  return { isNowActive, isActive, appState, shouldRefreshData: isNowActive || isActive };
}
