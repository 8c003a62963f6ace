import type { KeyValueStorage } from '@core/types';

/** Several tabs of a browser write to the same one. */
export interface SharedStorage extends KeyValueStorage {
  /** Gives false, and writes nothing, when another tab has written since this one last read or wrote. */
  setItem(key: string, value: string): Promise<unknown>;
  /** Whether another tab has written since this one last read or wrote. Absent where there are no others. */
  isChangedByOthers?(key: string): boolean;
}

export interface Storages {
  /** Credentials and keys, encrypted. What a full device can't store is there until the app is closed: `setItem` gives false. */
  secureStorage: KeyValueStorage;
  /** Settings that are no secret. */
  deviceStorage: KeyValueStorage;
  /** The saved state of the store: fast, and encrypted too. */
  persistStorage: SharedStorage;
}
