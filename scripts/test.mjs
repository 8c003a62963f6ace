import { ensureChromium, expoEnvironment, installPackages, run } from './tools.mjs';

installPackages();

const exportFor = (platform) => ({
  name: `bundle for ${platform}`,
  command: ['npx', 'expo', 'export', '--platform', platform, '--output-dir', `dist/${platform}`],
  env: {
    ...expoEnvironment,
    CI: '1',
    KELVO_ENV_TYPE: 'localhost',
    ...(platform === 'web' && { KELVO_IS_DEV: '1' }),
  },
});

/** Steps of one group run side by side; a group starts when the one before has passed. */
const groups = [
  [
    { name: 'types', command: ['npx', 'tsc', '--noEmit'] },
    { name: 'lint', command: ['npx', 'oxlint', '--quiet'] },
    { name: 'layers', command: ['npx', 'depcruise', 'core', 'src', 'sandbox', 'e2e', 'index.ts'] },
  ],
  [{ name: 'logic and components', command: ['npx', 'vitest', 'run'] }],
  [exportFor('web')],
  [
    {
      name: 'journeys in Chromium',
      command: ['npx', 'vitest', 'run', '--config', 'e2e/vitest.config.mts'],
      browser: true,
    },
  ],
  [exportFor('android')],
  [exportFor('ios')],
];

for (const group of groups) {
  const results = await Promise.all(
    group.map(async ({ name, command: [program, ...args], env = {}, browser }) => {
      const started = Date.now();
      const chromium = browser ? await ensureChromium() : undefined;
      if (chromium === '') {
        return {
          name,
          code: 1,
          output: 'No Chromium: install it, or name one in KELVO_CHROMIUM.',
          seconds: 0,
        };
      }
      const result = await run(program, args, {
        env: { ...env, ...(chromium && { KELVO_CHROMIUM: chromium }) },
        quiet: true,
      });
      return { name, ...result, seconds: Math.round((Date.now() - started) / 1000) };
    }),
  );
  for (const { name, code, output, seconds } of results) {
    console.log(`${code === 0 ? '✓' : '✗'} ${name} (${seconds} s)`);
    if (code !== 0) console.log(output);
  }
  if (results.some(({ code }) => code !== 0)) process.exit(1);
}
