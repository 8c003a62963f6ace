import { configure, refresh } from '@react-native-community/netinfo';
import { Platform } from 'react-native';
import type { DeviceNetwork } from './types';

// iOS doesn't know whether the internet answers; the library would ask Google, again and again.
configure({ reachabilityShouldRun: () => false });

export const network: DeviceNetwork = {
  async getType() {
    const { type, details, isConnected, isInternetReachable } = await refresh();
    if (type === 'cellular') return details.cellularGeneration === '2g' ? '2g' : 'cellular';
    if (type === 'wifi') return 'wifi';
    // Android takes a kind that it can't name for no connection, but still knows that it reaches the internet.
    return isConnected || isInternetReachable ? 'other' : 'none';
  },
  async isInternetReachable() {
    const { isConnected, isInternetReachable } = await refresh();
    return isConnected === true && (Platform.OS === 'ios' || isInternetReachable === true);
  },
};
