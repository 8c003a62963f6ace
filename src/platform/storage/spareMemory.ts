import type { KeyValueStorage } from '@core/types';

/**
 * What a full device refuses to store lasts until the app is closed: its patient can sign in all the same.
 * Once there is room it is stored after all, oldest first. The name that the platform gave to a key must never lie there
 * without the key. `setItem` gives false for what waits.
 */
export function withSpareMemory(storage: KeyValueStorage): KeyValueStorage {
  const waiting = new Map<string, string>();
  const store = async () => {
    for (const [key, value] of waiting) {
      await storage.setItem(key, value);
      if (waiting.get(key) === value) waiting.delete(key);
    }
  };
  return {
    getItem: async (key) => waiting.get(key) ?? storage.getItem(key),
    setItem: (key, value) => {
      waiting.set(key, value);
      return store().catch(() => false);
    },
    removeItem: (key) => {
      waiting.delete(key);
      return storage.removeItem(key);
    },
  };
}
