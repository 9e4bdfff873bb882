import type { Locator, Page } from 'playwright-core';
import { largeBundleSkus } from './fullCart.ts';
import type { Benchmark } from './measurement.ts';
import { recordRenderedSkus, reportReactCommits } from './reactCommits.ts';
import { openCart } from './screens.ts';
import { USUAL_SIZE, withShop } from './shop.ts';
import { openSteppers, untilCounted } from './taps.ts';

/** Covers the debounced write of the cart and the server's response to it. */
const AFTERMATH_MS = 2000;

/** The products whose cards render again, wholly or in part and on any screen, after a tap. */
async function skusRenderedBy(button: Locator): Promise<string[]> {
  const page = button.page();
  await button.hover();
  await page.waitForTimeout(AFTERMATH_MS);
  const rendered = await recordRenderedSkus(page);
  await untilCounted(page, () => button.click());
  await page.waitForTimeout(AFTERMATH_MS);
  const skus = await rendered.evaluate((found) => [...found]);
  if (skus.length === 0) throw new Error('Not even the tapped card was seen to render');
  return skus;
}

/** Scrolls the cart to a product, and returns the "+" of the bundle that it is in. */
async function findBundleStepper(page: Page, productName: string): Promise<Locator> {
  const list = page.getByTestId('cart-products-list');
  const stepper = list
    .getByText(productName)
    .first()
    .locator('xpath=following::*[@data-testid="btn-plus-bundle"][1]');
  const isInReach = () =>
    stepper.evaluateAll(([plus]) => !!plus && plus.getBoundingClientRect().top < innerHeight / 2);
  // In steps that the list can follow: after a jump it replaces its rows.
  for (let step = 0; step < 500 && !(await isInReach()); step += 1) {
    await list.evaluate((element) => (element.scrollTop += 150));
    await page.waitForTimeout(50);
  }
  return stepper;
}

export const measureRenders: Benchmark = (browser) =>
  withShop(browser, USUAL_SIZE, async (shop) => {
    const { page, server } = shop;
    await reportReactCommits(page);
    const counts: number[] = [];
    for (const plus of await openSteppers(shop)) counts.push((await skusRenderedBy(plus)).length);

    await openCart(page);
    const bundle = largeBundleSkus(server.world);
    const name = server.world.products.get(bundle[0] ?? '')?.title2 ?? '';
    const skus = await skusRenderedBy(await findBundleStepper(page, name));
    const strangers = skus.filter((sku) => !bundle.includes(sku));
    return [
      {
        name: `products whose cards a tap on "+" renders, most of ${counts.length} taps`,
        measured: Math.max(...counts),
        unit: 'products',
        atMost: 1,
      },
      {
        name: "products outside the bundle whose cards a tap on a bundle's stepper renders",
        measured: strangers.length,
        unit: 'products',
        atMost: 0,
        detail: `${skus.length - strangers.length} of its own ${bundle.length}`,
      },
    ];
  });
