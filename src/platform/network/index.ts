import {
  addNetworkStateListener,
  getNetworkStateAsync,
  NetworkStateType,
  type NetworkState,
} from 'expo-network';
import type { DeviceNetwork, NetworkType } from './types';

const types: Partial<Record<NetworkStateType, NetworkType>> = {
  [NetworkStateType.WIFI]: 'wifi',
  [NetworkStateType.CELLULAR]: 'cellular',
  [NetworkStateType.NONE]: 'none',
};

const typeOf = ({ type }: NetworkState): NetworkType => (type && types[type]) ?? 'unknown';

export const network: DeviceNetwork = {
  getType: async () => typeOf(await getNetworkStateAsync()),
  async isInternetReachable() {
    const { isConnected, isInternetReachable } = await getNetworkStateAsync();
    return isConnected === true && isInternetReachable === true;
  },
  subscribe(callback) {
    const subscription = addNetworkStateListener((state) => callback(typeOf(state)));
    return () => subscription.remove();
  },
};
