import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV, type MMKV } from 'react-native-mmkv';
import { randomBytes } from 'react-native-quick-crypto';
import { toHex } from '@core/crypto/bytes';
import type { KeyValueStorage } from '@core/types';
import { withSpareMemory } from './spareMemory';
import type { Storages } from './types';

/** The longest key that the store's AES-256 takes, in characters. */
const STORE_KEY_LENGTH = 32;

const makeStoreKey = () => toHex(new Uint8Array(randomBytes(STORE_KEY_LENGTH / 2)));

/**
 * A store file whose key lies in the phone's credential storage.
 * The values themselves don't: that storage is slow and takes only about 2 KB each.
 */
const encryptedStore = (id: string): KeyValueStorage => {
  let opening: Promise<MMKV> | undefined;

  const open = async () => {
    const name = `kelvo.${id}.key`;
    const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };
    let encryptionKey = await SecureStore.getItemAsync(name, options);
    if (!encryptionKey) {
      // A restored backup brings the file without its key: it can never be read again.
      deleteMMKV(`kelvo.${id}`);
      encryptionKey = makeStoreKey();
      await SecureStore.setItemAsync(name, encryptionKey, options);
    }
    return createMMKV({ id: `kelvo.${id}`, encryptionKey, encryptionType: 'AES-256' });
  };

  /** One opening for all callers, so that two first ones cannot make two keys. A failed one is tried again. */
  const store = () =>
    (opening ??= open().catch((error: unknown) => {
      opening = undefined;
      throw error;
    }));

  return {
    getItem: async (key) => (await store()).getString(key) ?? null,
    setItem: async (key, value) => (await store()).set(key, value),
    removeItem: async (key) => void (await store()).remove(key),
  };
};

const storages: Storages = {
  secureStorage: withSpareMemory(encryptedStore('secure')),
  deviceStorage: AsyncStorage,
  persistStorage: encryptedStore('persist'),
};

export const { secureStorage, deviceStorage, persistStorage } = storages;
