import { useLayoutEffect, useRef } from 'react';

/** As long as a double tap takes. */
export const DOUBLE_TAP = 500;

interface SinglePressOptions {
  /** In milliseconds: also stops the second half of a double tap. */
  pause?: number;
  /** What the press began still runs; once it has ended, the next press counts at once. */
  isBusy?: boolean;
}

/**
 * Lets one press through at a time: two of the same frame would both act on what is drawn, before the screen can show
 * what the first has begun. Without a pause, a new drawing takes the next one.
 */
export function useSinglePress<Event = void>(
  onPress?: (event: Event) => void,
  { pause = 0, isBusy = false }: SinglePressOptions = {},
) {
  const isLocked = useRef(false);
  useLayoutEffect(() => {
    if (pause === 0) isLocked.current = false;
  });
  useLayoutEffect(() => {
    if (!isBusy) isLocked.current = false;
  }, [isBusy]);
  return (event: Event): void => {
    if (isLocked.current) return;
    isLocked.current = true;
    setTimeout(() => {
      isLocked.current = false;
    }, pause);
    onPress?.(event);
  };
}
