import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { chromium, type Browser, type Page } from 'playwright-core';
import { startSandbox } from '../../sandbox/server';
import { ensureChromium, expoEnvironment, root, run } from '../tools.mjs';
import { median, type Row } from './row';

const PHONE = { viewport: { width: 390, height: 844 }, locale: 'fr-FR' };
const RUNS = 7;

/** The least app that Expo makes: one text, exported the same way. */
const emptyApp = `${root}.cache/empty-app/`;

async function exportApps(): Promise<void> {
  mkdirSync(emptyApp, { recursive: true });
  writeFileSync(
    `${emptyApp}package.json`,
    JSON.stringify({ name: 'empty', version: '1.0.0', main: 'index.js' }),
  );
  writeFileSync(
    `${emptyApp}app.json`,
    JSON.stringify({
      expo: { name: 'empty', slug: 'empty', platforms: ['web'], web: { bundler: 'metro', output: 'single' } },
    }),
  );
  writeFileSync(
    `${emptyApp}index.js`,
    `import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';
registerRootComponent(() => createElement(Text, null, 'Bonjour'));`,
  );
  cpSync(`${root}babel.config.js`, `${emptyApp}babel.config.js`);
  writeFileSync(
    `${emptyApp}metro.config.js`,
    `const { getDefaultConfig } = require('expo/metro-config');
module.exports = { ...getDefaultConfig(__dirname), watchFolders: [${JSON.stringify(root)}] };`,
  );
  const env = { ...expoEnvironment, CI: '1', KELVO_ENV_TYPE: 'localhost', KELVO_IS_DEV: '1' };
  for (const [project, output] of [
    [root, `${root}dist/measured`],
    [emptyApp, `${root}dist/empty`],
  ] as const) {
    const expo = `${root}node_modules/.bin/expo`;
    const arguments_ = ['export', '-p', 'web', '--output-dir', output];
    const { code, output: said } = await run(expo, arguments_, { cwd: project, env, quiet: true });
    if (code !== 0 || !existsSync(`${output}/index.html`))
      throw new Error(`The export of ${project} failed:\n${said}`);
  }
}

/** From the first request to the first text that a patient can use, in a browser without any cache. */
async function coldStart(browser: Browser, url: string, firstText: string): Promise<number> {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  const start = performance.now();
  await page.goto(url, { waitUntil: 'commit' });
  await page.getByText(firstText).first().waitFor();
  const time = performance.now() - start;
  await context.close();
  return time;
}

const allScripts = (folder: string): string[] =>
  (readdirSync(folder, { recursive: true }) as string[]).filter((file) => file.endsWith('.js'));

/** Those that the page itself names: the first screen waits for them. */
const firstScripts = (folder: string): string[] =>
  [...readFileSync(`${folder}/index.html`, 'utf8').matchAll(/<script src="([^"]+)"/g)].map(
    ([, file]) => file!,
  );

function scriptSize(name: string, scriptsOf: (folder: string) => string[]): Row {
  const compressed = (folder: string) =>
    scriptsOf(folder).reduce((sum, file) => sum + gzipSync(readFileSync(`${folder}/${file}`)).length, 0);
  return {
    name,
    ours: compressed(`${root}dist/measured`) / 1024,
    floor: compressed(`${root}dist/empty`) / 1024,
    unit: 'KB',
  };
}

interface Scrolling {
  firstRows: number;
  droppedFrames: number;
}

/** Opens one of the gallery's long lists and scrolls through it, counting the frames that came late. */
async function scroll(page: Page, tab: string): Promise<Scrolling> {
  const start = performance.now();
  await page.getByTestId(tab).click();
  await page.getByTestId('Gallery/Row/0').waitFor();
  const firstRows = performance.now() - start;
  await page.evaluate(() => {
    const frames = globalThis as unknown as { late: number; last: number };
    frames.late = 0;
    frames.last = performance.now();
    const count = (now: number) => {
      if (now - frames.last > 25) frames.late += 1;
      frames.last = now;
      requestAnimationFrame(count);
    };
    requestAnimationFrame(count);
  });
  await page.mouse.move(195, 500);
  for (let turn = 0; turn < 40; turn += 1) {
    await page.mouse.wheel(0, 600);
    await page.waitForTimeout(30);
  }
  return {
    firstRows,
    droppedFrames: await page.evaluate(() => (globalThis as unknown as { late: number }).late),
  };
}

export async function webRows(): Promise<Row[]> {
  await exportApps();
  const executablePath = await ensureChromium();
  const browser = await chromium.launch({ executablePath, args: ['--disable-background-networking'] });
  const app = await startSandbox({ staticDir: `${root}dist/measured` });
  const empty = await startSandbox({ staticDir: `${root}dist/empty` });
  try {
    const starts = { ours: [] as number[], floor: [] as number[] };
    for (let turn = 0; turn < RUNS; turn += 1) {
      starts.ours.push(await coldStart(browser, app.url, "Passer l'introduction"));
      starts.floor.push(await coldStart(browser, empty.url, 'Bonjour'));
    }
    const page = await browser.newPage(PHONE);
    await page.goto(`${app.url}/gallery`);
    const lists = { kit: [] as Scrolling[], bare: [] as Scrolling[] };
    for (let turn = 0; turn < 3; turn += 1) {
      lists.kit.push(await scroll(page, 'Gallery/kitList'));
      lists.bare.push(await scroll(page, 'Gallery/bareList'));
    }
    const of = (list: Scrolling[], figure: keyof Scrolling) => median(list.map((one) => one[figure]));
    return [
      {
        name: 'cold start in Chromium to the first usable screen',
        ours: median(starts.ours),
        floor: median(starts.floor),
        unit: 'ms',
        aim: 2,
      },
      scriptSize('compressed scripts that it waits for', firstScripts),
      scriptSize('all compressed scripts', allScripts),
      {
        name: 'first rows of a list of 1,000',
        ours: of(lists.kit, 'firstRows'),
        floor: of(lists.bare, 'firstRows'),
        unit: 'ms',
      },
      {
        name: 'late frames while scrolling it',
        ours: of(lists.kit, 'droppedFrames'),
        floor: of(lists.bare, 'droppedFrames'),
        unit: '',
      },
    ];
  } finally {
    await browser.close();
    await app.close();
    await empty.close();
  }
}
