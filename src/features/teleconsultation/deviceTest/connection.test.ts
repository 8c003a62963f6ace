import { expect, it, vi } from 'vitest';
import { network } from '@/platform/network';
import { getStatusConection, NO_CONNECTION, speedOf } from './connection';
import { measureConnection } from './measureConnection';

const verdictOf = (speed: number) => {
  const { connectionValue, title, text } = getStatusConection(speed);
  return [connectionValue, title, text];
};

it.each([
  [500, '22.89  Mbps', 'TLC_TEST_GOOD_CO', ''],
  [763, '15.00  Mbps', 'TLC_TEST_GOOD_CO', ''],
  [764, '14.98  Mbps', 'TLC_TEST_MIDDLE_CO', 'TLC_TEST_ADVISE_WIFI'],
  [1000, '11.44  Mbps', 'TLC_TEST_MIDDLE_CO', 'TLC_TEST_ADVISE_WIFI'],
  [3000, '3.81  Mbps', 'TLC_TEST_BAD_CO', 'connection_low_more_info'],
])('judges a file that came in %i ms', (milliseconds, ...verdict) => {
  expect(verdictOf(speedOf(milliseconds))).toEqual(verdict);
});

it('judges no connection, and the slowest that does', () => {
  expect(verdictOf(NO_CONNECTION)).toEqual(['-1  Mbps', 'TLC_TEST_BAD_CO', 'not_connected']);
  expect(verdictOf(5)).toEqual(['5.00  Mbps', 'TLC_TEST_MIDDLE_CO', 'TLC_TEST_ADVISE_WIFI']);
});

it.each([
  ['the login page of a guarded network', 200, 'text/html', true],
  ['an error', 404, 'application/json', true],
  ['the file', 200, 'application/octet-stream', false],
])('takes %s for what it is', async (_, status, type, isNone) => {
  vi.spyOn(network, 'isInternetReachable').mockResolvedValue(true);
  vi.stubGlobal('fetch', async () => new Response('…', { status, headers: { 'content-type': type } }));
  expect((await measureConnection()) === NO_CONNECTION).toBe(isNone);
  vi.unstubAllGlobals();
});
