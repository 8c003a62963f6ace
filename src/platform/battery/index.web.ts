import type { DeviceBattery } from './types';

interface BrowserBattery extends EventTarget {
  level: number;
}

/** Only some browsers tell of it. */
const find = async () =>
  (navigator as Navigator & { getBattery?: () => Promise<BrowserBattery> }).getBattery?.();

export const battery: DeviceBattery = {
  getLevel: async () => (await find())?.level ?? 1,
  subscribe(callback) {
    const end = new AbortController();
    void find().then((found) =>
      found?.addEventListener('levelchange', () => callback(found.level), { signal: end.signal }),
    );
    return () => end.abort();
  },
};
