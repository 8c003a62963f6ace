import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { useMaintenanceKelvo } from './useServiceStatus';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const page = { headers: { 'Content-Type': 'text/html; charset=utf-8' } };

it.each<[string, () => Response, boolean, boolean, number]>([
  ['"ok"', () => new Response('ok'), true, true, 2],
  ['"ko"', () => new Response('ko'), false, false, 3],
  ['a failure', () => new Response('<html>', { status: 502, ...page }), false, true, 3],
  ['a refusal', () => new Response('', { status: 429 }), true, true, 2],
  ['the page of a hotel', () => new Response('<html>', page), true, true, 4],
  [
    'no answer',
    () => {
      throw new TypeError('Failed to fetch');
    },
    true,
    true,
    4,
  ],
])('after %s the app is up: %s, and encrypts: %s', async (_, answer, isUp, encryption, requests) => {
  vi.useFakeTimers();
  const request = vi.fn(async () => answer());
  vi.stubGlobal('fetch', request);
  const { getState } = startStore();
  const { result, unmount } = renderHook(() => useMaintenanceKelvo(true), { wrapper: WithStore });
  await act(() => vi.advanceTimersByTimeAsync(100));
  expect([result.current.isOnline, getState().announcements.encryption]).toEqual([isUp, encryption]);

  request.mockImplementation(async () => new Response('ok'));
  await act(() => vi.advanceTimersByTimeAsync(31_000));
  expect(result.current.isOnline).toBe(true);
  expect(request).toHaveBeenCalledTimes(requests);
  unmount();
});
