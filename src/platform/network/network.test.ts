import { getNetworkStateAsync, NetworkStateType, type NetworkState } from 'expo-network';
import { expect, it, vi } from 'vitest';
import { network } from './index.js';

vi.mock('expo-network', async (original) => ({
  ...(await original<object>()),
  getNetworkStateAsync: vi.fn(),
}));

const connected = { isConnected: true, isInternetReachable: true };
const away = { isConnected: false, isInternetReachable: false };

it.each<[string, NetworkState, string]>([
  ['an iPhone over a VPN', { type: NetworkStateType.UNKNOWN, ...connected }, 'other'],
  [
    'an Android that connects by satellite',
    { type: NetworkStateType.UNKNOWN, ...connected, isConnected: false },
    'other',
  ],
  ['a phone at home', { type: NetworkStateType.WIFI, ...connected }, 'wifi'],
  ['a phone in flight mode', { type: NetworkStateType.NONE, ...away }, 'none'],
  ['a phone between two networks', { type: NetworkStateType.UNKNOWN, ...away }, 'none'],
])('knows how %s is connected', async (_, state, type) => {
  vi.mocked(getNetworkStateAsync).mockResolvedValue(state);
  expect(await network.getType()).toBe(type);
});
