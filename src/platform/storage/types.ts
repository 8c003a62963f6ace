import type { KeyValueStorage } from '@core/types';

export interface Storages {
  /** Credentials and keys, encrypted. */
  secureStorage: KeyValueStorage;
  /** Settings that are no secret. */
  deviceStorage: KeyValueStorage;
  /** The saved state of the store: fast, and encrypted too. */
  persistStorage: KeyValueStorage;
}
