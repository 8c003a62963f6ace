import { cpSync, existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { expoEnvironment, root, run } from '../tools.mjs';

/** Where the exported apps lie: ours, and the bare stack of its libraries. */
export const exported = { ours: `${root}dist/measured`, floor: `${root}dist/bare` };

const bareProject = `${root}.cache/bare-stack/`;

function makeBareProject(): void {
  mkdirSync(bareProject, { recursive: true });
  const files = {
    'package.json': JSON.stringify({ name: 'bare', version: '1.0.0', main: 'index.tsx' }),
    'app.json': JSON.stringify({
      expo: { name: 'bare', slug: 'bare', platforms: ['web'], web: { bundler: 'metro', output: 'single' } },
    }),
    'metro.config.js': `module.exports = { ...require('./ours.js'), watchFolders: [${JSON.stringify(root)}] };`,
  };
  for (const [name, text] of Object.entries(files)) writeFileSync(bareProject + name, text);
  cpSync(`${root}scripts/bench/bareStack.tsx`, `${bareProject}index.tsx`);
  cpSync(`${root}metro.config.js`, `${bareProject}ours.js`);
  cpSync(`${root}babel.config.js`, `${bareProject}babel.config.js`);
}

export async function exportApps(): Promise<void> {
  makeBareProject();
  const env = {
    ...expoEnvironment,
    CI: '1',
    NODE_ENV: 'production',
    KELVO_ENV_TYPE: 'localhost',
    KELVO_IS_DEV: '1',
  };
  for (const [cwd, folder] of [
    [root, exported.ours],
    [bareProject, exported.floor],
  ] as const) {
    const expo = `${root}node_modules/.bin/expo`;
    const { code, output } = await run(expo, ['export', '-p', 'web', '--output-dir', folder], {
      cwd,
      env,
      quiet: true,
    });
    if (code !== 0 || !existsSync(`${folder}/index.html`))
      throw new Error(`The export of ${cwd} failed:\n${output}`);
  }
}
