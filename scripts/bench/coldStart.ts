import { openShop } from '../../e2e/shop.ts';
import { type Benchmark, sum } from './measurement.ts';
import { USUAL_SIZE, withShop } from './shop.ts';

/** The app's `SPLASH_DURATION`. */
const SPLASH_MS = 4000;

/** Runs in the page. Once the splash no longer covers a home with products, tells what that took. */
function readStart() {
  const tabBar = document.querySelector('[data-testid=nav-tab-bar]');
  const card = document.querySelector('[data-testid=home-screen] [data-testid^=product-card]');
  if (!tabBar || !card) return undefined;
  const { x, y, width, height } = tabBar.getBoundingClientRect();
  if (!tabBar.contains(document.elementFromPoint(x + width / 2, y + height / 2))) return undefined;
  const resources = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  const scripts = resources.filter(({ name }) => new URL(name).pathname.endsWith('.js'));
  return { ms: performance.now(), bytes: scripts.map((script) => script.encodedBodySize) };
}

/** From the navigation, with an empty HTTP cache and a server that has served nothing yet. */
export const measureColdStart: Benchmark = (browser) =>
  withShop(browser, USUAL_SIZE, async ({ page, server }) => {
    await openShop(page, server);
    const start = await (await page.waitForFunction(readStart)).jsonValue();
    const { ms = NaN, bytes = [NaN] } = start ?? {};
    return [
      {
        name: `cold start to the home with products, less ${SPLASH_MS} ms of splash`,
        measured: (ms - SPLASH_MS) / 1000,
        unit: 's',
        atMost: 1.5,
      },
      {
        name: `the ${bytes.length} scripts loaded by then, compressed`,
        measured: sum(bytes) / 1e6,
        unit: 'MB',
        atMost: 1.2,
      },
    ];
  });
