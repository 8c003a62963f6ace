/*
 * Checks how `getType` turns the network library's answer into one of our own types. The library
 * is mocked, so each row supplies what `refresh` resolves to and the type expected from it.
 */
import { refresh, type NetInfoState } from '@react-native-community/netinfo';
import { expect, it, vi } from 'vitest';
import { network } from './index.js';

// Vitest lifts this above the imports. `configure` has to be there too, because the tested module
// calls it while it loads.
vi.mock('@react-native-community/netinfo', () => ({ configure: vi.fn(), refresh: vi.fn() }));

const connected = { isConnected: true, isInternetReachable: true };
const away = { isConnected: false, isInternetReachable: false };
const cellular = (cellularGeneration: string | null) => ({
  type: 'cellular',
  details: { cellularGeneration },
  ...connected,
});

// In the satellite row, `isConnected: false` comes after the spread and overrides it, so that
// reachability alone has to give "other".
it.each<[string, object, string]>([
  ['a phone at home', { type: 'wifi', ...connected }, 'wifi'],
  ['a phone over a VPN', { type: 'vpn', ...connected }, 'other'],
  ['an Android that connects by satellite', { type: 'unknown', ...connected, isConnected: false }, 'other'],
  ['a phone in the country', cellular('2g'), '2g'],
  ['a phone in town', cellular('5g'), 'cellular'],
  ['a phone that keeps the generation to itself', cellular(null), 'cellular'],
  ['a phone in flight mode', { type: 'none', details: null, ...away }, 'none'],
  ['a phone between two networks', { type: 'unknown', details: null, ...away }, 'none'],
])('knows how %s is connected', async (_, state, type) => {
  vi.mocked(refresh).mockResolvedValue(state as NetInfoState);
  expect(await network.getType()).toBe(type);
});
