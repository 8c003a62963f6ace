import type { Browser, Page } from 'playwright-core';

const PHONE = { viewport: { width: 390, height: 844 }, locale: 'fr-FR' };
/** A frame that takes longer than this has made the next one late, at 60 a second. */
const LATE = 25;

/** Makes this machine's processor that many times slower for the page, as in a cheap phone. */
export async function slowDown(page: Page, times = 4): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: times });
}

/** A page without any cache. */
export async function newPhone(browser: Browser, slowdown = 1): Promise<Page> {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  if (slowdown > 1) await slowDown(page, slowdown);
  return page;
}

/** Scrolls what lies in the middle of the page, and counts the frames that came late meanwhile. */
export async function lateFrames(page: Page, turns = 40): Promise<number> {
  await page.evaluate((late) => {
    const frames = globalThis as unknown as { late: number };
    frames.late = 0;
    let last = performance.now();
    const count = (now: number) => {
      if (now - last > late) frames.late += 1;
      last = now;
      requestAnimationFrame(count);
    };
    requestAnimationFrame(count);
  }, LATE);
  await page.mouse.move(195, 500);
  for (let turn = 0; turn < turns; turn += 1) {
    await page.mouse.wheel(0, 600);
    await page.waitForTimeout(30);
  }
  return page.evaluate(() => (globalThis as unknown as { late: number }).late);
}

/** When the page has drawn what the selector names, on the page's own clock. Ask before the press that brings it. */
export const drawnAt = (page: Page, selector: string): Promise<number> =>
  page.evaluate(
    (wanted) =>
      new Promise<number>((resolve) => {
        const look = () => {
          if (!document.querySelector(wanted)) return;
          observer.disconnect();
          requestAnimationFrame(() => setTimeout(() => resolve(performance.now())));
        };
        const observer = new MutationObserver(look);
        observer.observe(document, { childList: true, subtree: true });
        look();
      }),
    selector,
  );
