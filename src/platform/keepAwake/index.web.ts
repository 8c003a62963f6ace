import { useEffect } from 'react';
import type { UseKeepAwake } from './types';

export const useKeepAwake: UseKeepAwake = (isActive = true) => {
  useEffect(() => {
    // Some browsers don't offer it.
    if (!isActive || !('wakeLock' in navigator)) return undefined;
    let isWanted = true;
    let lock: WakeLockSentinel | undefined;
    // A browser takes it back when the page is hidden, and gives it to visible pages only.
    const ask = async () => {
      if (document.visibilityState !== 'visible') return;
      const given = await navigator.wakeLock.request('screen');
      if (isWanted) lock = given;
      else await given.release();
    };
    const askQuietly = () => void ask().catch(() => {});
    askQuietly();
    document.addEventListener('visibilitychange', askQuietly);
    return () => {
      isWanted = false;
      document.removeEventListener('visibilitychange', askQuietly);
      void lock?.release();
    };
  }, [isActive]);
};
