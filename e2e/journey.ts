import { existsSync, mkdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { chromium, type Browser, type Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach } from 'vitest';
import { startSandbox } from '../sandbox/server';
import { ensureChromium } from '../scripts/tools.mjs';

const path = (relative: string) => fileURLToPath(new URL(relative, import.meta.url));
const webApp = path('../dist/web');
const pictures = path('../dist/screenshots');

const PHONE = { width: 390, height: 844 };

/** The app in a browser of its own, the platform behind it, and what both say about a journey. */
export interface Journey {
  page: Page;
  url: string;
  /** Asks the platform's control door. */
  control<T = unknown>(path: string, body?: unknown): Promise<T>;
  /** Takes the platform away, or brings it back at the same address. */
  stopPlatform(): Promise<void>;
  startPlatform(): Promise<void>;
  /** A picture of the screen, for people to look at (KELVO_SCREENSHOTS=1). */
  picture(name: string): Promise<void>;
}

/** Starts platform and browser for one file of journeys; every journey gets a fresh patient's phone. */
export function setUpJourneys(): Journey {
  let browser: Browser;
  let sandbox: Awaited<ReturnType<typeof startSandbox>>;
  const journey = {} as Journey;

  beforeAll(async () => {
    if (!existsSync(`${webApp}/index.html`)) throw new Error('Export the web app first: npm test does.');
    sandbox = await startSandbox({ port: 0, control: true, staticDir: webApp });
    browser = await chromium.launch({
      executablePath: await ensureChromium(),
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        '--disable-quic',
        '--use-fake-device-for-media-stream',
        '--use-fake-ui-for-media-stream',
      ],
    });
    journey.url = sandbox.url;
    journey.control = async (door, body) => {
      const answer = await fetch(`${sandbox.url}/_control/${door}`, {
        method: body === undefined ? 'GET' : 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: body === undefined ? undefined : JSON.stringify(body),
      });
      if (!answer.ok) throw new Error(`The control door refused ${door}: ${await answer.text()}`);
      return answer.json();
    };
    journey.stopPlatform = () => sandbox.close();
    journey.startPlatform = async () => {
      sandbox = await startSandbox({ port: sandbox.port, control: true, staticDir: webApp });
    };
    journey.picture = async (name) => {
      if (!process.env.KELVO_SCREENSHOTS) return;
      mkdirSync(pictures, { recursive: true });
      await journey.page.screenshot({ path: `${pictures}/${name}.png` });
    };
  });

  beforeEach(async ({ task }) => {
    await journey.control('reset', {});
    const context = await browser.newContext({
      viewport: PHONE,
      locale: 'fr-FR',
      timezoneId: 'Europe/Paris',
    });
    // The site that tells a lost platform from a lost network is outside this machine, so the page answers for it.
    // (A route would do it too, but switches the browser's cache off.)
    await context.addInitScript(() => {
      const { fetch } = globalThis;
      globalThis.fetch = (...request) =>
        String(request[0]).startsWith('https://www.example.com')
          ? Promise.resolve(new Response())
          : fetch(...request);
    });
    journey.page = await context.newPage();
    journey.page.setDefaultTimeout(30_000);
    return async () => {
      if (task.result?.state === 'fail') {
        mkdirSync(pictures, { recursive: true });
        await journey.page
          .screenshot({ path: `${pictures}/failed-${Date.now()}.png` })
          .catch(() => undefined);
      }
      await context.close();
    };
  });

  afterAll(async () => {
    await browser?.close();
    await sandbox?.close();
  });

  return journey;
}
