/*
 * Measures how long the app takes to bring a large catalogue from parsed JSON into its store,
 * relative to the parsing itself. `watchCatalogue` is injected into the page, where it wraps
 * `JSON.parse` and listens to the store, leaving its results on `window`. `timeCatalogue` opens
 * the shop, waits for both responses and collects them; `measureCatalogue` repeats this and forms
 * the ratio.
 */
import { openShop } from '../../e2e/shop.ts';
import { HUB_ID } from './fullCart.ts';
import { type Benchmark, inMs, sum } from './measurement.ts';
import { type Fiber, reportReactCommits } from './reactCommits.ts';
import { LARGE_SIZE, type Shop, withShop } from './shop.ts';

const COLD_STARTS = 3;

interface Timing {
  parseMs: number;
  parsedAt: number;
  storeMs?: number;
}

interface Store {
  subscribe: (listener: () => void) => void;
  getState: () => { products: Record<string, object> };
}

declare global {
  interface Window {
    /** By the field of the store that a response fills last. */
    catalogueTimings: Record<string, Timing>;
  }
}

/** Runs in the page. Times the parsing of the hub's two responses, and their way into the store. */
function watchCatalogue(hubId: string): void {
  // One object is both filled here and read from outside through `window`. The function is sent to
  // the page as source, so it can use only its argument and globals, not this module's constants.
  const timings: Window['catalogueTimings'] = {};
  window.catalogueTimings = timings;

  const { parse } = JSON;
  JSON.parse = (text, reviver) => {
    const start = performance.now();
    const value = parse(text, reviver);
    const parsedAt = performance.now();
    const response = value?.data?.availableCategories;
    if (response?.hubId === hubId) {
      // The response with categories fills `catalog`; the other one carries the dynamic fields.
      const field = response.categories ? 'catalog' : 'productDynamicFields';
      // `??=` keeps the first parse if the same response is parsed again.
      timings[field] ??= { parseMs: parsedAt - start, parsedAt };
    }
    return value;
  };

  // Searches depth first, children before siblings, for the first component with a `store` prop.
  const findStore = (fiber: Fiber | null): Store | undefined =>
    fiber
      ? ((fiber.memoizedProps?.store as Store) ??
        findStore(fiber.child) ??
        findStore(fiber.sibling))
      : undefined;
  window.onReactCommit = (root) => {
    const store = findStore(root);
    if (!store) return;
    // Once the store is found, later commits need no search, which would add to the measured time.
    delete window.onReactCommit;
    const empty = store.getState().products;
    store.subscribe(() => {
      for (const [field, timing] of Object.entries(timings)) {
        // An unchanged reference means that the response has not reached this field yet. After
        // that, `??=` keeps the first change.
        if (store.getState().products[field] === empty[field]) continue;
        timing.storeMs ??= performance.now() - timing.parsedAt;
      }
    });
  };
}

async function timeCatalogue({ page, server }: Shop) {
  await reportReactCommits(page);
  // Init scripts run before the page's own, so the wrapper is in place before the app parses
  // anything.
  await page.addInitScript(watchCatalogue, HUB_ID);
  await openShop(page, server);
  await page.waitForFunction(
    () => Object.values(window.catalogueTimings).filter(({ storeMs }) => storeMs).length === 2,
  );
  const timings = await page.evaluate(() => Object.values(window.catalogueTimings));
  return {
    parseMs: sum(timings.map(({ parseMs }) => parseMs)),
    storeMs: sum(timings.map(({ storeMs = NaN }) => storeMs)),
  };
}

/** Includes the GraphQL client's links and the selectors of what is on screen. */
export const measureCatalogue: Benchmark = async (browser) => {
  const starts = [];
  for (let start = 0; start < COLD_STARTS; start += 1) {
    // Every start gets its own shop, so nothing is left in memory from the previous one.
    starts.push(await withShop(browser, LARGE_SIZE, timeCatalogue));
  }
  const parsing = starts.map(({ parseMs }) => parseMs);
  const storing = starts.map(({ storeMs }) => storeMs);
  // Divides the sums over all starts: 60 ms of storing against 40 ms of parsing gives 1.5. A ratio
  // depends less on the machine's speed than milliseconds do.
  return [
    {
      name: `categories and prices of 10,000 products, from parsed to stored, ${COLD_STARTS} cold starts`,
      measured: sum(storing) / sum(parsing),
      unit: '× JSON.parse',
      atMost: 2,
      detail: `${inMs(storing)} against ${inMs(parsing)}`,
    },
  ];
};
