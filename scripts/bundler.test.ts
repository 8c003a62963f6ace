import { expect, it } from 'vitest';
import { expoEnvironment, root, run } from './tools.mjs';

/** What the bundler asks of a compiled file that it has kept, besides the file's own text. */
async function cacheVersion(settings: Record<string, string>): Promise<string> {
  const print = ['--print', "require('./metro.config.js').cacheVersion"];
  const env = { ...expoEnvironment, ...settings };
  const { code, output } = await run(process.execPath, print, { cwd: root, env, quiet: true });
  expect(code, output).toBe(0);
  return output;
}

it('never takes scripts into a build that were compiled for the settings of another one', async () => {
  const [release, developers, again] = await Promise.all([
    cacheVersion({ KELVO_IS_DEV: '' }),
    cacheVersion({ KELVO_IS_DEV: '1' }),
    cacheVersion({ KELVO_IS_DEV: '' }),
  ]);
  expect(release).not.toBe(developers);
  expect(release).toBe(again);
});
