import { beforeEach, expect, it, vi } from 'vitest';

const settings = vi.hoisted((): Record<string, string> => ({}));
vi.mock('@/platform/buildSettings', () => ({ buildSettings: settings }));

/** The modules read the build's settings when they load, as the app does. */
async function build(own: Record<string, string>) {
  vi.resetModules();
  for (const name of Object.keys(settings)) delete settings[name];
  Object.assign(settings, { ENV_APP: 'pat' }, own);
  const { getEnv } = await import('./getEnv');
  const { LocalStaticDevStorage } = await import('./localStaticDevStorage');
  return { getEnv, LocalStaticDevStorage };
}

beforeEach(() => {
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

it.each([
  ['a name that nothing holds', { ENV_TYPE: 'prod' }, 'NOTHING_HOLDS_IT', ''],
  ['the process environment comes first', { ENV_TYPE: 'prod' }, 'FROM_PROCESS', 'process'],
  ['a build setting replaces it', { ENV_TYPE: 'prod', FROM_PROCESS: 'build' }, 'FROM_PROCESS', 'build'],
  ['even an empty one', { ENV_TYPE: 'prod', FROM_PROCESS: '' }, 'FROM_PROCESS', ''],
  [
    'the shared table replaces a build setting',
    { ENV_TYPE: 'prod', NEXMO_TIMEOUT: '1' },
    'NEXMO_TIMEOUT',
    30000,
  ],
  ['the environment replaces the shared table', { ENV_TYPE: 'test' }, 'NEXMO_TIMEOUT', 10000],
  ['a deployment names its own hosts', { ENV_TYPE: 'prod', URL_PROD: 'https://a.fr' }, 'URL', 'https://a.fr'],
  ['an unknown environment', { ENV_TYPE: 'elsewhere' }, 'URL', 'http://localhost:8080'],
  ['the sandbox', { ENV_TYPE: 'localhost' }, 'WEBSOCKET_URI', 'http://localhost:8100'],
])('resolves a setting: %s', async (_case, own, name, value) => {
  vi.stubEnv('FROM_PROCESS', 'process');
  const { getEnv } = await build(own);
  expect(getEnv(name)).toBe(value);
});

it('lets only developer and test builds choose their environment', async () => {
  const choose = async (own: Record<string, string>) => {
    const { getEnv, LocalStaticDevStorage } = await build({ ENV_TYPE: 'prod', ...own });
    LocalStaticDevStorage.set('ENV', 'staging');
    return getEnv('ENV');
  };
  expect(await choose({})).toBe('prod');
  expect(await choose({ IS_DEV: 'false' })).toBe('staging');
  expect(await choose({ IS_TEST_APP: 'true' })).toBe('staging');
});

it('keeps the choice over a restart', async () => {
  const page = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => page.get(key) ?? null,
    setItem: (key: string, value: string) => page.set(key, value),
  });
  const before = await build({ ENV_TYPE: 'prod', IS_DEV: '1' });
  before.LocalStaticDevStorage.set('ENV', 'f3');

  const after = await build({ ENV_TYPE: 'prod', IS_DEV: '1' });
  expect(after.getEnv('ENV')).toBe('prod');
  await after.LocalStaticDevStorage.init('App');
  expect(after.getEnv('ENV')).toBe('f3');
});

it('takes the address of a sandbox on another port from the page, for the sandbox alone', async () => {
  vi.stubGlobal('KELVO_PLATFORM_URL', 'http://localhost:4321');
  expect((await build({ ENV_TYPE: 'localhost' })).getEnv('URL_ADDRESS')).toBe(
    'http://localhost:4321/address',
  );
  expect((await build({ ENV_TYPE: 'prod' })).getEnv('URL')).toBe('https://api.prod.kelvo.example');
});
