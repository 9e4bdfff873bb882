import type { Page } from 'playwright-core';
import { expect } from 'vitest';

/**
 * Stops the app's time, which must be under `clock.install`. It then moves only by `runUntil` and
 * `clock.runFor`, so that on a busy machine no request is given up sooner than on an idle one.
 */
export async function stopTime(phone: Page) {
  const stop = async () => phone.clock.pauseAt((await phone.evaluate(() => Date.now())) + 1000);
  // Fails when that moment has passed already. Time stands still even so, and the next one is ahead.
  await stop().catch(stop);
}

/** Lets the app's time pass step by step, each after the app has rendered the last. */
export const runUntil = (phone: Page, isDone: () => Promise<boolean> | boolean) =>
  expect.poll(() => phone.clock.runFor(50).then(isDone)).toBe(true);

/** Holds back the products, and so what is only requested after them, until the returned function is called. */
export async function holdCatalogue(phone: Page): Promise<() => void> {
  const catalogue = Promise.withResolvers<void>();
  await phone.route('**/graphql', async (route) => {
    const { operationName } = route.request().postDataJSON();
    if (operationName === 'allCategories') await catalogue.promise;
    return route.fallback();
  });
  return catalogue.resolve;
}
