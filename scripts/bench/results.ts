import type { Browser, Page } from 'playwright-core';
import type { Journey } from '../../e2e/journey';
import { openApp } from '../../e2e/patient';
import { drawnAt, lateFrames, newPhone, slowDown } from './browser';
import { median, type Row } from './row';

const CARDS = '[data-testid^="EntityCard/"]';
const ANSWER = 'hcd/availabilities';
/** What an answer may need for its cards, over what a plain list needs for its rows. */
const SURPLUS = 100;

/** Searches as far as the place, whose choice brings the results. */
async function chooseSpeciality(page: Page, url: string) {
  await openApp({ page, url } as Journey);
  await page.getByTestId('TabBar/main_search').click();
  await page.getByTestId('CommonSearchLogout/cardiologue').click();
  await page.getByTestId('CitySearchSheet/input').fill('Lyon');
  const place = page.getByTestId('ListViewCitySearch/Lyon').first();
  await place.waitFor();
  await slowDown(page);
  return place;
}

/** From the platform's answer to its first cards on the screen. */
async function timeToCards(browser: Browser, url: string): Promise<number> {
  const page = await newPhone(browser);
  const place = await chooseSpeciality(page, url);
  const drawn = drawnAt(page, CARDS);
  await place.click();
  const end = await drawn;
  const answered = await page.evaluate((part) => {
    const requests = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    return requests.findLast(({ name }) => name.includes(part))?.responseEnd ?? 0;
  }, ANSWER);
  await page.context().close();
  return end - answered;
}

async function timeToRows(browser: Browser, url: string): Promise<number> {
  const page = await newPhone(browser);
  await page.goto(`${url}/gallery`);
  await page.getByTestId('Gallery/bareList').waitFor();
  await slowDown(page);
  const drawn = drawnAt(page, '[data-testid="Gallery/Row/0"]');
  const start = await page.evaluate(() => {
    const now = performance.now();
    document.querySelector<HTMLElement>('[data-testid="Gallery/bareList"]')?.click();
    return now;
  });
  const end = await drawn;
  await page.context().close();
  return end - start;
}

/** Scrolls a thousand cards: the platform's own ones, again and again. */
async function lateFramesOfCards(browser: Browser, url: string): Promise<number> {
  const page = await newPhone(browser);
  await page.route(new RegExp(ANSWER), async (route) => {
    const response = await route.fetch();
    const { items } = await response.json();
    const many = Array.from({ length: 1000 }, (_, id) => ({ ...items[id % items.length], id: String(id) }));
    await route.fulfill({ response, json: { items: many, total: many.length } });
  });
  const place = await chooseSpeciality(page, url);
  await place.click();
  await page.locator(CARDS).nth(5).waitFor();
  const late = await lateFrames(page, 20);
  await page.context().close();
  return late;
}

async function lateFramesOfRows(browser: Browser, url: string): Promise<number> {
  const page = await newPhone(browser);
  await page.goto(`${url}/gallery`);
  await page.getByTestId('Gallery/bareList').click();
  await page.getByTestId('Gallery/Row/0').waitFor();
  await slowDown(page);
  const late = await lateFrames(page, 20);
  await page.context().close();
  return late;
}

async function inTurns(
  ours: () => Promise<number>,
  floor: () => Promise<number>,
): Promise<{ ours: number; floor: number }> {
  const figures = { ours: [] as number[], floor: [] as number[] };
  for (let turn = 0; turn < 3; turn += 1) {
    figures.ours.push(await ours());
    figures.floor.push(await floor());
  }
  return { ours: median(figures.ours), floor: median(figures.floor) };
}

export async function resultRows(browser: Browser, url: string): Promise<Row[]> {
  const first = await inTurns(
    () => timeToCards(browser, url),
    () => timeToRows(browser, url),
  );
  const late = await inTurns(
    () => lateFramesOfCards(browser, url),
    () => lateFramesOfRows(browser, url),
  );
  return [
    {
      name: 'from the answer with 50 results to their cards, processor 4 times slower',
      ...first,
      unit: 'ms',
      aim: (first.floor + SURPLUS) / first.floor,
    },
    { name: 'late frames while scrolling 1,000 cards', ...late, unit: '' },
  ];
}
