import { getNetworkStateAsync, NetworkStateType } from 'expo-network';
import type { DeviceNetwork, NetworkType } from './types';

const types: Partial<Record<NetworkStateType, NetworkType>> = {
  [NetworkStateType.WIFI]: 'wifi',
  [NetworkStateType.CELLULAR]: 'cellular',
};

export const network: DeviceNetwork = {
  async getType() {
    const { type, isConnected, isInternetReachable } = await getNetworkStateAsync();
    // Android takes a kind that it can't name for no connection, but still knows that it reaches the internet.
    return (type && types[type]) ?? (isConnected || isInternetReachable ? 'other' : 'none');
  },
  async isInternetReachable() {
    const { isConnected, isInternetReachable } = await getNetworkStateAsync();
    return isConnected === true && isInternetReachable === true;
  },
};
