/*
 * Measures how fast category screens open and how smoothly their product list scrolls, in a real
 * browser against a local server. `measureBrowsing` builds the app and passes each timing function
 * to `inShop`, which supplies a new server and page and disposes of both afterwards. The clocks
 * run inside the page, so the traffic between this process and the browser is not part of the
 * times. The raw times finally become measurements with bounds.
 */
import type { Browser, Page } from 'playwright-core';
import { openShop } from '../../e2e/shop.ts';
import { listen } from '../../server/http/listen.ts';
import type { Measurement } from '../bench.ts';
import { launchBrowser } from '../build/browser.ts';
import { buildApp } from '../build/buildApp.ts';

/** The page transition, and the time for which the placeholder outlasts the list's load. */
const PRESCRIBED_WAIT_MS = 300 + 100;
/** The first of these openings is the cold one. */
const OPENED = ['Padaria', 'Frutas', 'Congelados', 'Bebidas', 'Frios e Queijos'];
const SCROLLED_PRODUCTS = 500;
const PRODUCT_ROW_PX = 259;
const SCROLL_SPEED_PX_PER_S = 2000;
const SLOWDOWN = 4;

/** Starts a shop with at least so many products, and gives `measure` its category grid. */
async function inShop<Result>(
  browser: Browser,
  size: number,
  measure: (page: Page) => Promise<Result>,
) {
  // The size travels through the environment, set before `listen` and removed once the server is
  // up, so that it does not linger for later code in this process.
  process.env.CATALOG_SIZE = String(size);
  const server = await listen(0);
  delete process.env.CATALOG_SIZE;
  const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
  try {
    await openShop(page, server, { path: 'categories' });
    // A trial click waits until the splash is gone.
    await tileOf(page, 'Frutas').click({ trial: true });
    // Requests left over from the start would otherwise compete with the first thing measured.
    await page.waitForLoadState('networkidle');
    return await measure(page);
  } finally {
    await page.close();
    server.close();
  }
}

const tileOf = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** From the tap on a tile to the first frame without the placeholder. */
const timeOpening = (page: Page, category: string) =>
  tileOf(page, category).evaluate(async (tile: HTMLElement) => {
    const has = (testID: string) => document.querySelector(`[data-testid=${testID}]`) !== null;
    const start = performance.now();
    tile.click();
    // Both conditions are needed: before the screen mounts there is no placeholder either, and the
    // list can exist while the placeholder still covers it. The check repeats once per frame.
    while (!has('category-products-list') || has('category-screen-placeholders')) {
      await new Promise(requestAnimationFrame);
    }
    // Animation frame callbacks run before the paint, so a timer started there lets the browser
    // paint before the clock stops.
    await new Promise((afterPaint) => setTimeout(afterPaint));
    return performance.now() - start;
  });

async function timeOpenings(page: Page): Promise<number[]> {
  const times: number[] = [];
  for (const category of OPENED) {
    // An opening that takes 550 ms counts as 150 ms, because 400 ms are waits by design.
    times.push((await timeOpening(page, category)) - PRESCRIBED_WAIT_MS);
    await page.getByTestId('category-screen').getByTestId('back-button').click();
    // If the old screen were still in the document, the next opening would find its list and stop
    // too early.
    await page.getByTestId('category-screen').waitFor({ state: 'detached' });
  }
  return times;
}

/** The duration of each frame while the wheel scrolls the list, with an empty picture cache. */
async function timeFrames(page: Page, slowdown: number): Promise<number[]> {
  await timeOpening(page, 'Frutas');
  const devTools = await page.context().newCDPSession(page);
  // Throttling begins after the category has opened, so it slows only the scrolling.
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  // A handle leaves the array in the page, where the recorder goes on appending during the
  // gesture; `jsonValue` copies it out afterwards.
  const frameTimes = await page.evaluateHandle(() => {
    const times: number[] = [];
    requestAnimationFrame(function record(time) {
      times.push(time);
      requestAnimationFrame(record);
    });
    return times;
  });
  // Three products share a row: 500 products make 167 rows, or 43,253 px, which takes almost 22 s
  // at this speed.
  const distance = Math.ceil(SCROLLED_PRODUCTS / 3) * PRODUCT_ROW_PX;
  await devTools.send('Input.synthesizeScrollGesture', {
    x: 180,
    y: 400,
    yDistance: -distance,
    speed: SCROLL_SPEED_PX_PER_S,
    gestureSourceType: 'mouse',
  });
  const times = await frameTimes.jsonValue();
  const offset = await page
    .getByTestId('category-products-list')
    .evaluate((list) => list.scrollTop);
  // A list that stopped early would add idle frames and flatter the mean, so less than 99% of the
  // way is an error.
  if (offset < 0.99 * distance) throw new Error(`The list scrolled ${offset} of ${distance} px`);
  // Turns timestamps into differences, one fewer than there are frames: 0, 16, 33 gives 16, 17.
  return times.slice(1).map((time, index) => time - (times[index] ?? 0));
}

const mean = (values: number[]) => values.reduce((a, b) => a + b) / values.length;

/** Times opening and scrolling the category screen in the built app. */
export async function measureBrowsing(): Promise<Measurement[]> {
  await buildApp();
  const browser = await launchBrowser();
  try {
    // Each call gets a new page, so no run profits from what an earlier one loaded.
    const openings = await inShop(browser, 1500, timeOpenings);
    const largeOpenings = await inShop(browser, 10_000, timeOpenings);
    const frames = await inShop(browser, 1500, (page) => timeFrames(page, 1));
    const slowedFrames = await inShop(browser, 1500, (page) => timeFrames(page, SLOWDOWN));
    const scrolling = `scrolling ${SCROLLED_PRODUCTS} products at ${SCROLL_SPEED_PX_PER_S} px/s`;
    // The second entry is a ratio of means, both without the waits: 120 ms against 100 ms gives
    // 1.2.
    return [
      {
        name: `opening a category less ${PRESCRIBED_WAIT_MS} ms of waits, slowest of ${OPENED.length}`,
        measured: Math.max(...openings),
        bound: 200,
        unit: 'ms',
      },
      {
        name: 'those openings with 10,000 products, mean',
        measured: mean(largeOpenings) / mean(openings),
        bound: 1.5,
        unit: 'x with 1,500',
      },
      {
        name: `${scrolling}, mean frame (58 a second)`,
        measured: mean(frames),
        bound: 17.24,
        unit: 'ms',
      },
      { name: `${scrolling}, longest frame`, measured: Math.max(...frames), bound: 50, unit: 'ms' },
      {
        name: `${scrolling}, ${SLOWDOWN} times slower, mean frame (50 a second)`,
        measured: mean(slowedFrames),
        bound: 20,
        unit: 'ms',
      },
    ];
  } finally {
    await browser.close();
  }
}
