import type { KeyValueStorage } from '@core/types';

export interface Storages {
  /** Credentials and keys: encrypted on phones. */
  secureStorage: KeyValueStorage;
  /** Settings that are no secret. */
  deviceStorage: KeyValueStorage;
  /** The saved state of the store: fast, and encrypted on phones. */
  persistStorage: KeyValueStorage;
}
