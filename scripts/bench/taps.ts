import type { Locator, Page } from 'playwright-core';
import { BUNDLES, CART_LINES } from './fullCart.ts';
import { type Benchmark, growthOf, inMs, median } from './measurement.ts';
import { openCategory } from './screens.ts';
import {
  LARGE_SIZE,
  type Shop,
  USUAL_SIZE,
  categoryList,
  openCategoryGrid,
  recordFrames,
  slowToPhone,
  timeClick,
  withShop,
} from './shop.ts';

const TAPS = 21;

/** Opens the category of the cart's lines, and returns the "+" of each card in view. */
export async function openSteppers(shop: Shop): Promise<Locator[]> {
  await openCategoryGrid(shop);
  await openCategory(shop.page, 'Frutas');
  const list = categoryList(shop.page);
  await list
    .getByTestId(/^subcategory-section-header-/)
    .first()
    .evaluate((header) => header.scrollIntoView());
  await shop.page.waitForLoadState('networkidle');
  const buttons = await list.getByRole('button', { name: /^Adicionar/, disabled: false }).all();
  const inView: Locator[] = [];
  for (const button of buttons) {
    const top = (await button.boundingBox())?.y ?? 0;
    // Clear of the header and of the tab bar.
    if (top > 150 && top < 700) inView.push(button);
  }
  if (inView.length < 3) throw new Error(`Only ${inView.length} steppers are in view`);
  return inView;
}

/** Runs `tap`, and waits until the cart has taken it and the tab bar shows the new count. */
export async function untilCounted<Result>(page: Page, tap: () => Promise<Result>) {
  const cart = '[data-testid=nav-tab-bar-item-CartScreen] [aria-label]';
  const before = await page.locator(cart).getAttribute('aria-label');
  const result = await tap();
  await page.waitForFunction(
    ([selector, label]) => document.querySelector(selector)?.ariaLabel !== label,
    [cart, before] as const,
  );
  return result;
}

async function timeTaps(shop: Shop) {
  const { page } = shop;
  const steppers = await openSteppers(shop);
  await slowToPhone(page);
  const times = { paint: [] as number[], longestFrame: [] as number[] };
  for (let tap = 0; tap < TAPS; tap += 1) {
    const stopRecording = await untilCounted(page, async () => {
      times.paint.push(await timeClick(steppers[tap % steppers.length] as Locator));
      return recordFrames(page);
    });
    times.longestFrame.push(Math.max(0, ...(await stopRecording())));
  }
  return times;
}

/** A stepper shows a tap at once, and hands it to the cart a moment later; both are timed. */
export const measureTaps: Benchmark = async (browser) => {
  const usual = await withShop(browser, USUAL_SIZE, timeTaps);
  const large = await withShop(browser, LARGE_SIZE, timeTaps);
  const tap = `a tap on "+" with ${CART_LINES} lines and ${BUNDLES} bundles, at a phone's speed`;
  return [
    {
      name: `${tap}, to the next paint, median`,
      measured: median(usual.paint),
      unit: 'ms',
      atMost: 30,
    },
    {
      name: `the slowest of those ${TAPS} taps`,
      measured: Math.max(...usual.paint),
      unit: 'ms',
      atMost: 100,
      detail: `the first took ${inMs(usual.paint.slice(0, 1))}`,
    },
    growthOf('those taps', large.paint, usual.paint),
    {
      name: 'the frame in which the cart takes the tap, slowest',
      measured: Math.max(...usual.longestFrame),
      unit: 'ms',
      atMost: 100,
      detail: `median ${inMs([median(usual.longestFrame)])}`,
    },
    growthOf('those frames', large.longestFrame, usual.longestFrame),
  ];
};
