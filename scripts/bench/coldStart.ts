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

/** Runs in the page. The bytes of all responses so far, headers included. */
function readTransfer() {
  const entries = [
    ...performance.getEntriesByType('navigation'),
    ...performance.getEntriesByType('resource'),
  ] as PerformanceResourceTiming[];
  const transferred = (path: string) =>
    entries.reduce((sum, entry) => sum + (entry.name.includes(path) ? entry.transferSize : 0), 0);
  return { total: transferred(''), graphql: transferred('/graphql') };
}

/** From the navigation, with an empty HTTP cache and a server that has served nothing yet. */
export const measureColdStart: Benchmark = (browser) =>
  withShop(browser, USUAL_SIZE, async ({ page, server }) => {
    await openShop(page, server);
    const start = await (await page.waitForFunction(readStart)).jsonValue();
    const { ms = NaN, bytes = [NaN] } = start ?? {};
    await page.waitForLoadState('networkidle');
    const { total, graphql } = await page.evaluate(readTransfer);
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
      {
        name: 'transferred on the first visit, until home has loaded everything',
        measured: total / 1e6,
        unit: 'MB',
        atMost: 1.8,
        detail: `${Math.round(graphql / 1000)} kB of it GraphQL`,
      },
    ];
  });
