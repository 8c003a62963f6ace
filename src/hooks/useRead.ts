import { useEffect, useEffectEvent, useState } from 'react';
import type { AnyRecord } from '@core/types';

interface Ended {
  turn?: string;
  failure?: AnyRecord;
}

/**
 * Runs `read` at first, for each other `request`, and again by `retry`; without a request there is nothing to read.
 * It gives what stores its answer, which is done while the answer is still wanted; whoever stores more on the way asks
 * `isCurrent` first. A new `refresh` runs it behind what is on show, which a failure then leaves as it is.
 */
export function useRead(
  request: string | undefined,
  read: (isCurrent: () => boolean) => Promise<(() => void) | void>,
  refresh?: unknown,
) {
  const [attempt, setAttempt] = useState(0);
  const [ended, setEnded] = useState<Ended>({});
  const turn = request === undefined ? undefined : `${request}/${attempt}`;

  const run = useEffectEvent(read);
  useEffect(() => {
    if (turn === undefined) return undefined;
    let isCurrent = true;
    run(() => isCurrent).then(
      (store) => {
        if (!isCurrent) return;
        store?.();
        setEnded({ turn });
      },
      (failure: AnyRecord) => {
        if (!isCurrent) return;
        setEnded((last) => (last.turn === turn && !last.failure ? last : { turn, failure }));
      },
    );
    return () => {
      isCurrent = false;
    };
    // oxlint-disable-next-line react/exhaustive-effect-dependencies -- `refresh` is there to read anew
  }, [turn, refresh]);

  const isLoading = ended.turn !== turn;
  return {
    isLoading,
    failure: isLoading ? undefined : ended.failure,
    retry: () => setAttempt((last) => last + 1),
  };
}
