import type { KeyValueStorage } from '@core/types';
import type { Storages } from './types';

/** Private windows may refuse storage, and tools that run outside a page have none: the session then lives in memory. */
const browserStorage = (): Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> => {
  try {
    if (globalThis.localStorage) return globalThis.localStorage;
  } catch {
    // Reading the property itself throws where the patient blocks site data.
  }
  const memory = new Map<string, string>();
  return {
    getItem: (key) => memory.get(key) ?? null,
    setItem: (key, value) => void memory.set(key, value),
    removeItem: (key) => void memory.delete(key),
  };
};

const storage = browserStorage();

/** A full storage rejects the write that met it, as on phones. */
const under = (prefix: string): KeyValueStorage => ({
  getItem: async (key) => storage.getItem(prefix + key),
  setItem: async (key, value) => storage.setItem(prefix + key, value),
  removeItem: async (key) => storage.removeItem(prefix + key),
});

const storages: Storages = {
  secureStorage: under('kelvo.secure.'),
  deviceStorage: under('kelvo.device.'),
  persistStorage: under('kelvo.persist.'),
};

export const { secureStorage, deviceStorage, persistStorage } = storages;
