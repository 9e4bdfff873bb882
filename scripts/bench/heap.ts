import type { Benchmark } from './measurement.ts';
import {
  closeCart,
  closeCategory,
  closeProduct,
  openCart,
  openCategory,
  openProduct,
} from './screens.ts';
import { USUAL_SIZE, openCategoryGrid, tab, withShop } from './shop.ts';

const FIRST_ROUNDS = 2;
const ROUNDS = 20;

export const measureHeap: Benchmark = (browser) =>
  withShop(browser, USUAL_SIZE, async (shop) => {
    const { page } = shop;
    const devTools = await page.context().newCDPSession(page);
    const megabytesAfter = async (rounds: number) => {
      for (let round = 0; round < rounds; round += 1) {
        await tab(page, 'HomeStack').click();
        await tab(page, 'Explore').click();
        await openCategory(page, 'Frutas');
        await openProduct(page);
        await closeProduct(page);
        await openCart(page);
        await closeCart(page);
        await closeCategory(page);
      }
      await devTools.send('HeapProfiler.collectGarbage');
      return (await devTools.send('Runtime.getHeapUsage')).usedSize / 1e6;
    };

    await openCategoryGrid(shop);
    const first = await megabytesAfter(FIRST_ROUNDS);
    const last = await megabytesAfter(ROUNDS - FIRST_ROUNDS);
    return [
      {
        name: `heap after ${ROUNDS} rounds of home, category, product and cart`,
        measured: last / first,
        unit: `× that after ${FIRST_ROUNDS}`,
        atMost: 1.1,
        detail: `${last.toFixed(1)} against ${first.toFixed(1)} MB`,
      },
    ];
  });
