/*
 * Runs the banner with its real connectivity hook, on fake timers and a fake `fetch` whose targets
 * can be switched off one by one. The store is a stand-alone reducer that gathers the payloads of
 * dispatched actions into `flags`. Each test lets some rounds of checks pass, then compares the
 * banner's text with those flags, because the flags change at the first failure and the banner
 * only at the fourth.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { getEnv } from '@/config/getEnv';
import { HeaderOfflineBanner } from './HeaderOfflineBanner';

// The other exports stay real, because the banner reads `FEATURES` from this module as soon as it
// is loaded.
vi.mock('@/services/analytics', async (original) => ({
  ...(await original<object>()),
  trackEvent: () => {},
  logFirebaseEvent: () => {},
}));

const reachable = { api: false, search: false, internet: true };
let flags: Record<string, boolean>;

beforeEach(() => {
  vi.useFakeTimers();
  Object.assign(reachable, { api: false, search: false, internet: true });
  vi.stubGlobal('fetch', async (address: string) => {
    // The search is recognised first, by its path; what is neither search nor the configured
    // address counts as the internet.
    const target = address.includes('_search')
      ? 'search'
      : address.startsWith(getEnv('URL'))
        ? 'api'
        : 'internet';
    // `fetch` rejects with a TypeError when the network fails, whereas an error status would still
    // resolve.
    if (!reachable[target]) throw new TypeError('Network request failed');
    return new Response('');
  });
  flags = {};
  const store = createStore((state = {}, action: { type: string; payload?: Record<string, boolean> }) => {
    // Merged, so a flag keeps its last value when a later action leaves it out. The state itself
    // never changes.
    flags = { ...flags, ...action.payload };
    return state;
  });
  render(
    <Provider store={store}>
      <HeaderOfflineBanner />
    </Provider>,
  );
});
afterEach(() => vi.useRealTimers());

const checks = async (count: number) => {
  // The async form lets the promises of one round settle before the next begins, and act draws the
  // outcome.
  for (let index = 0; index < count; index += 1) await act(() => vi.advanceTimersByTimeAsync(5001));
};
const banner = () => screen.queryByRole('alert')?.textContent ?? '';

it.each([
  { internet: true, text: /maintenance/ },
  { internet: false, text: /pas connecté à internet/ },
])('speaks at the fourth failure, internet: $internet', async ({ internet, text }) => {
  reachable.internet = internet;
  expect(flags).toEqual({ internal: true, external: true, nodeAlgolia: true });
  await checks(1);
  expect(flags).toEqual({ internal: false, external: internet, nodeAlgolia: false });
  // Three failures in a row by now, which the counter holds as 2, one short of the limit.
  await checks(2);
  expect(banner()).toBe('');
  await checks(1);
  expect(banner()).toMatch(text);
  reachable.api = true;
  await checks(1);
  expect(banner()).toBe('');
  // `external` is true even in the row where the internet address still fails: an answer from the
  // platform is enough.
  expect(flags).toMatchObject({ internal: true, external: true });
});

it('says nothing of a search that is down', async () => {
  reachable.api = true;
  await checks(5);
  expect(banner()).toBe('');
  expect(flags).toMatchObject({ internal: true, nodeAlgolia: false });
});

it('goes at a tap, and comes back after four more failures', async () => {
  await checks(4);
  fireEvent.click(screen.getByRole('button'));
  expect(banner()).toBe('');
  // The tap reports everything as reachable though nothing has answered yet. Counting starts over,
  // so three more failures stay silent and the fourth speaks.
  expect(flags).toEqual({ internal: true, external: true, nodeAlgolia: true, sslPinningValid: true });
  await checks(3);
  expect(banner()).toBe('');
  await checks(1);
  expect(banner()).not.toBe('');
});
