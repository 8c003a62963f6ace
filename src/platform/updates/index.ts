import { reloadAppAsync } from 'expo';
import { checkForUpdateAsync, fetchUpdateAsync, isEnabled, reloadAsync } from 'expo-updates';
import type { Updates } from './types';

export const updates: Updates = {
  async fetch() {
    // Developer builds, and those without an update service.
    if (!isEnabled) return false;
    const { isAvailable } = await checkForUpdateAsync();
    return isAvailable && (await fetchUpdateAsync()).isNew;
  },
  restart() {
    void (isEnabled ? reloadAsync() : reloadAppAsync());
  },
};
