import type { Browser, Locator, Page } from 'playwright-core';
import { openShop } from '../../e2e/shop.ts';
import { type RunningServer, listen } from '../../server/http/listen.ts';
import { fillCart } from './fullCart.ts';

export const USUAL_SIZE = 1500;
export const LARGE_SIZE = 10_000;

export interface Shop {
  page: Page;
  server: RunningServer;
}

/** Runs `measure` with a new server of at least `size` products. */
export async function withServer<Result>(
  size: number,
  measure: (server: RunningServer) => Promise<Result>,
): Promise<Result> {
  process.env.CATALOG_SIZE = String(size);
  const server = await listen(0);
  delete process.env.CATALOG_SIZE;
  try {
    return await measure(server);
  } finally {
    server.close();
  }
}

/** `withServer`, with a page that has empty caches. */
export const withShop = <Result>(
  browser: Browser,
  size: number,
  measure: (shop: Shop) => Promise<Result>,
): Promise<Result> =>
  withServer(size, async (server) => {
    const page = await browser.newPage({ viewport: { width: 375, height: 812 } });
    try {
      return await measure({ page, server });
    } finally {
      await page.close();
    }
  });

/** Starts the app with a full cart, and goes to the grid of categories. */
export async function openCategoryGrid({ page, server }: Shop): Promise<void> {
  await openShop(page, server, { storage: { cart: fillCart(server.world) } });
  await homeCards(page).first().waitFor();
  await tab(page, 'Explore').click();
  await page.getByRole('button', { name: /^Carrinho, \d+/ }).waitFor();
  await page.waitForLoadState('networkidle');
}

export const tab = (page: Page, route: string) => page.getByTestId(`nav-tab-bar-item-${route}`);

const homeCards = (page: Page) =>
  page.getByTestId('home-screen').locator('[data-testid^=product-card]');

export const categoryTile = (page: Page, name: string) =>
  page.getByTestId('explore-screen').getByRole('button', { name, exact: true });

export const categoryList = (page: Page) => page.getByTestId('category-products-list');

/** What `measureSpeed` returns where Chrome's own calibration gives 1000, as on a Pixel 5. */
const PHONE_SPEED = 2000;

/** How often a second the page can read and sort a thousand products. */
const measureSpeed = (page: Page): Promise<number> =>
  page.evaluate(() => {
    const text = JSON.stringify(
      Array.from({ length: 1000 }, (_, index) => ({
        sku: `${index}`,
        price: (7919 * index) % 1000,
      })),
    );
    const start = performance.now();
    let rounds = 0;
    for (; performance.now() < start + 200; rounds += 1) {
      const products = JSON.parse(text) as { price: number }[];
      products.sort((a, b) => a.price - b.price);
    }
    return (1000 * rounds) / (performance.now() - start);
  });

/** Slows the page down to the speed of a mid-range phone, on any machine. */
export async function slowToPhone(page: Page): Promise<void> {
  const speeds: number[] = [];
  while (speeds.length < 5) speeds.push(await measureSpeed(page));
  const devTools = await page.context().newCDPSession(page);
  const rate = Math.max(1, Math.max(...speeds) / PHONE_SPEED);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate });
}

/** The test IDs that tell that a screen has its content. */
interface Content {
  shown?: string[];
  gone?: string[];
}

/** Clicks with the mouse; the time from its release until `content` is painted, in milliseconds. */
export async function timeClick(target: Locator, content: Content = {}): Promise<number> {
  const watch = await target.page().evaluateHandle(({ shown = [], gone = [] }) => {
    const has = (testID: string) => document.querySelector(`[data-testid=${testID}]`) !== null;
    const untilPaint = async () => {
      const { timeStamp } = await new Promise<Event>((resolve) => {
        addEventListener('pointerup', resolve, { capture: true, once: true });
      });
      do {
        await new Promise(requestAnimationFrame);
        if (performance.now() - timeStamp > 30_000) throw new Error(`No ${shown.join(', ')}`);
      } while (!shown.every(has) || gone.some(has));
      // The first task after an animation frame runs after that frame's paint.
      await scheduler.postTask(() => {}, { priority: 'user-blocking' });
      return performance.now() - timeStamp;
    };
    return { time: untilPaint() };
  }, content);
  // Not `click`: its own checks would run in the page while the time is taken.
  await target.hover();
  await target.page().mouse.down();
  await target.page().mouse.up();
  const time = await watch.evaluate((pending) => pending.time);
  await watch.dispose();
  return time;
}

/** Records frames until the returned function is called, which gives the duration of each. */
export async function recordFrames(page: Page): Promise<() => Promise<number[]>> {
  const recording = await page.evaluateHandle(() => {
    const state = { durations: [] as number[], isStopped: false };
    let last: number | undefined;
    requestAnimationFrame(function record(time) {
      if (last !== undefined) state.durations.push(time - last);
      last = time;
      if (!state.isStopped) requestAnimationFrame(record);
    });
    return state;
  });
  return () =>
    recording.evaluate(async (state) => {
      await new Promise(requestAnimationFrame);
      state.isStopped = true;
      return state.durations;
    });
}
