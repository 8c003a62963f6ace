import { useCallback, useEffect, useRef, useState } from 'react';
import { withDeadline } from '@core/rest/deadline';
import { getEnv } from '@/config/getEnv';

const PERIOD = 5000;
const TIME_OUT = 3500;

/** Failed checks in a row, less one: -1 while all is well. */
export interface FailureCounters {
  /** The platform's API. */
  internal: number;
  /** The internet, asked only when the API doesn't answer. */
  external: number;
  /** The platform's own search. */
  search: number;
}

const ALL_WELL: FailureCounters = { internal: -1, external: -1, search: -1 };

const isReached = (address: string, options?: RequestInit): Promise<boolean> =>
  withDeadline(
    undefined,
    (signal) => fetch(address, { cache: 'no-store', signal, ...options }),
    TIME_OUT,
  ).then(
    // A browser hides the status of sites that are not ours; that it came is enough.
    ({ ok, type }) => ok || type === 'opaque',
    () => false,
  );

/** Checks every few seconds what can be reached, for as long as the component lives. */
export function useConnectivityChecks(onHealthy: () => void) {
  const [counters, setCounters] = useState(ALL_WELL);
  const [isChecking, setIsChecking] = useState(false);
  const isMounted = useRef(false);
  const update = useCallback((change: Partial<FailureCounters>) => {
    if (isMounted.current) setCounters((known) => ({ ...known, ...change }));
  }, []);

  const check = useCallback(
    async (base: FailureCounters) => {
      setIsChecking(true);
      void isReached(`${getEnv('URL_NODE')}/_search?query=g`).then((isUp) =>
        update({ search: isUp ? -1 : base.search + 1 }),
      );
      const isApiUp = await isReached(`${getEnv('URL')}/healthcheck`);
      const isOnline = isApiUp || (await isReached(getEnv('URL_REFERENCE_SITE'), { mode: 'no-cors' }));
      if (isApiUp) onHealthy();
      update({
        internal: isApiUp ? -1 : base.internal + 1,
        external: isOnline ? -1 : base.external + 1,
      });
      if (isMounted.current) setIsChecking(false);
    },
    [onHealthy, update],
  );

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  const { internal, external, search } = counters;
  useEffect(() => {
    if (isChecking) return;
    const timer = setTimeout(() => void check({ internal, external, search }), PERIOD);
    return () => clearTimeout(timer);
  }, [internal, external, search, isChecking, check]);

  const reset = useCallback(() => setCounters(ALL_WELL), []);
  return { counters, reset };
}
