import { useCallback, useEffect, useRef } from 'react';

/**
 * The same function for as long as the component lives, for those whom another one would make start anew. A call runs
 * the newest `callback`.
 */
export function useSteadyCallback<Args extends unknown[], Result>(callback: (...args: Args) => Result) {
  const newest = useRef(callback);
  useEffect(() => {
    newest.current = callback;
  });
  return useCallback((...args: Args) => newest.current(...args), []);
}
