import type { Browser, Page, Request } from 'playwright-core';
import type { Journey } from '../../e2e/journey';
import { openApp } from '../../e2e/patient';
import { drawnAt, lateFrames, newPhone, slowDown } from './browser';
import { median, type Row } from './row';

const CARDS = '[data-testid^="EntityCard/"]';
const ANSWER = 'hcd/availabilities';
/** What an answer may need for its cards, over what a plain list needs for its rows. */
const SURPLUS = 100;
/** What a phone's network takes: the page that waits for it has come to rest by then. */
const NETWORK_TIME = 500;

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

/** When the platform's answer had come, on the page's own clock. */
const answeredAt = (page: Page) =>
  page.evaluate((part) => {
    const requests = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    return requests.findLast(({ name }) => name.includes(part))?.responseEnd ?? 0;
  }, ANSWER);

/** From the platform's answer to its first cards on the screen. */
async function timeToCards(browser: Browser, url: string): Promise<{ time: number; request: Request }> {
  const page = await newPhone(browser);
  await page.route(new RegExp(ANSWER), async (route) => {
    await page.waitForTimeout(NETWORK_TIME);
    await route.continue();
  });
  const place = await chooseSpeciality(page, url);
  const asked = page.waitForRequest((request) => request.url().includes(ANSWER));
  const drawn = drawnAt(page, CARDS);
  await place.click();
  const time = (await drawn) - (await answeredAt(page));
  await page.context().close();
  return { time, request: await asked };
}

/** A plain list reads the same answer before it draws. */
async function timeToRows(browser: Browser, url: string, request: Request): Promise<number> {
  const page = await newPhone(browser);
  await page.goto(`${url}/gallery`);
  await page.getByTestId('Gallery/bareList').waitFor();
  await page.waitForTimeout(2 * NETWORK_TIME);
  await slowDown(page);
  const drawn = drawnAt(page, '[data-testid="Gallery/Row/0"]');
  const asked: [string, object] = [request.url(), { headers: request.headers() }];
  await page.evaluate(async ([address, options]) => {
    const { items } = await (await fetch(address, options)).json();
    if (items.length < 50) throw new Error('The answer holds too little');
    document.querySelector<HTMLElement>('[data-testid="Gallery/bareList"]')?.click();
  }, asked);
  const time = (await drawn) - (await answeredAt(page));
  await page.context().close();
  return time;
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
  let asked: Request;
  const first = await inTurns(
    async () => {
      const { time, request } = await timeToCards(browser, url);
      asked = request;
      return time;
    },
    () => timeToRows(browser, url, asked),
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
