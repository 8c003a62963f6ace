import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { startTracking, trackEvent } from './analytics';

const settings: Record<string, string> = {};
vi.mock('@/config/getEnv', () => ({ getEnv: (name: string) => settings[name] ?? '' }));

const send = vi.fn(async (_address: string, _request: RequestInit) => new Response());
const hits = () =>
  send.mock.calls.map(([address, { body }]) => [
    address,
    Object.fromEntries(new URLSearchParams(String(body))),
  ]);

beforeEach(() => {
  Object.assign(settings, { ANALYTICS_URL: 'https://stats.example/', ANALYTICS_APP_ID: '12' });
  vi.stubGlobal('fetch', send);
});
afterEach(() => {
  vi.unstubAllGlobals();
  send.mockClear();
});

it('reports the start and the controls of its table, and nothing else', () => {
  startTracking();
  trackEvent('PerformSearch/speciality');
  trackEvent('PerformSearch/disease');
  trackEvent('toString');
  trackEvent(undefined);
  expect(hits()).toEqual([
    [
      'https://stats.example/matomo.php',
      expect.objectContaining({ idsite: '12', rec: '1', action_name: 'App / start' }),
    ],
    [
      'https://stats.example/matomo.php',
      expect.objectContaining({ e_c: 'SEARCH', e_a: '_PerformSearch', e_n: 'speciality' }),
    ],
  ]);
});

it.each([{ ANALYTICS_URL: '' }, { ANALYTICS_APP_ID: '' }, { ANALYTICS_APP_ID: 'patient' }])(
  'is off with the setting %o',
  (setting) => {
    Object.assign(settings, setting);
    startTracking();
    expect(send).not.toHaveBeenCalled();
  },
);
