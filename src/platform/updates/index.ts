import { reloadAppAsync } from 'expo';
import { isEnabled, reloadAsync } from 'expo-updates';
import type { Updates } from './types';

export const updates: Updates = {
  restart() {
    // Developer builds have no update service.
    void (isEnabled ? reloadAsync() : reloadAppAsync());
  },
};
