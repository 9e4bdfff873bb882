import type { Browser } from 'playwright-core';
import sharp from 'sharp';
import { type Benchmark, type Measurement, sum } from './measurement.ts';
import { openCategory } from './screens.ts';
import {
  type Shop,
  USUAL_SIZE,
  categoryList,
  openCategoryGrid,
  slowToPhone,
  withShop,
} from './shop.ts';

/** Chrome takes no more than 450 screenshots. */
const DURATION_MS = 5000;
const SETTLING_MS = 500;

/** On screenshots, what lacks its row is red, and each picture magenta until it has loaded. */
const COLOURS = `
  [data-testid=category-products-list] { background: #f00 !important }
  [data-testid=category-products-list] > * > * > * { background: #fff }
  [data-testid=product-image] { background: #f0f !important }
  [data-testid=product-image] .loaded { outline: 60px solid #0f0; outline-offset: -60px }
`;
const [RED, MAGENTA, GREEN] = ['3,0,0', '3,0,3', '0,3,0'];

/** The first column, which every row fills, from the tabs down to the tab bar. */
const COLUMN = { left: 25, top: 140, width: 80, height: 560 };

interface TraceEvent {
  name: string;
  /** In microseconds. */
  ts: number;
  args: { snapshot: string };
}

/** What the compositor draws while the wheel scrolls the list, and until it has settled. */
async function traceScroll({ page }: Shop, browser: Browser, speed: number) {
  const distance = (speed * DURATION_MS) / 1000;
  const devTools = await page.context().newCDPSession(page);
  const categories = ['-*', 'disabled-by-default-devtools.timeline.frame'];
  await browser.startTracing(page, { screenshots: true, categories });
  await devTools.send('Input.synthesizeScrollGesture', {
    x: 180,
    y: 400,
    yDistance: -distance,
    speed,
    gestureSourceType: 'mouse',
  });
  await page.waitForTimeout(SETTLING_MS);
  const trace = await browser.stopTracing();
  const offset = await categoryList(page).evaluate((list) => list.scrollTop);
  if (offset < 0.99 * distance) throw new Error(`The list scrolled ${offset} of ${distance} px`);

  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(trace.toString());
  const named = (name: string) =>
    traceEvents.filter((event) => event.name === name).sort((a, b) => a.ts - b.ts);
  const frames = named('DrawFrame');
  const end = (frames[0]?.ts ?? 0) + DURATION_MS * 1000;
  const screenshots = named('Screenshot');
  return {
    frames: frames.filter(({ ts }) => ts < end),
    screenshots: screenshots.filter(({ ts }) => ts < end),
    settled: screenshots.slice(-1),
  };
}

/** The shares of the view without rows, and of the pictures in view that are missing. */
async function findGaps(screenshots: TraceEvent[]) {
  const counts = new Map<string, number>();
  for (const { args } of screenshots) {
    const pixels = await sharp(Buffer.from(args.snapshot, 'base64'))
      .resize(375, 812, { fit: 'fill', kernel: 'nearest' })
      .extract(COLUMN)
      .raw()
      .toBuffer();
    for (let index = 0; index < pixels.length; index += 3) {
      const colour = pixels.subarray(index, index + 3).map((value) => value >> 6);
      const key = colour.join();
      counts.set(key, (counts.get(key) ?? 0) + 1);
    }
  }
  const count = (colour = '') => counts.get(colour) ?? 0;
  return {
    blank: (100 * count(RED)) / sum([...counts.values()]),
    missing: (100 * count(MAGENTA)) / (count(MAGENTA) + count(GREEN)),
  };
}

async function measureAt(speed: number, missingAtMost: number, shop: Shop, browser: Browser) {
  const { page } = shop;
  await openCategoryGrid(shop);
  await page.addStyleTag({ content: COLOURS });
  await page.evaluate(() => {
    const mark = ({ target }: Event) => (target as Element).classList.add('loaded');
    document.addEventListener('load', mark, { capture: true });
  });
  await openCategory(page, 'Frutas');
  // A customer looks before scrolling.
  await page.waitForTimeout(1000);
  await slowToPhone(page);
  const { frames, screenshots, settled } = await traceScroll(shop, browser, speed);
  const scrolling = await findGaps(screenshots);
  const atRest = await findGaps(settled);
  const lines: Measurement[] = [
    {
      name: `a category scrolling at ${speed} px/s, at a phone's speed: frames drawn`,
      measured: (frames.length * 1000) / DURATION_MS,
      unit: 'a second',
      atLeast: 58,
    },
    { name: 'view without rows', measured: scrolling.blank, unit: '%', atMost: 1 },
    {
      name: 'pictures missing of those in view',
      measured: scrolling.missing,
      unit: '%',
      atMost: missingAtMost,
    },
    {
      name: `the same, ${SETTLING_MS} ms after the stop`,
      measured: atRest.missing,
      unit: '%',
      atMost: 0,
    },
  ];
  return lines;
}

/** What a customer sees on the screen, starting with an empty picture cache. */
export const measureScrolling: Benchmark = async (browser) => [
  ...(await withShop(browser, USUAL_SIZE, (shop) => measureAt(2000, 10, shop, browser))),
  ...(await withShop(browser, USUAL_SIZE, (shop) => measureAt(4000, 25, shop, browser))),
];
