import { type Benchmark, growthOf, inMs } from './measurement.ts';
import {
  closeCart,
  closeCategory,
  closeProduct,
  openCart,
  openCategory,
  openProduct,
} from './screens.ts';
import { LARGE_SIZE, type Shop, USUAL_SIZE, openCategoryGrid, withShop } from './shop.ts';

/** The list waits for the page transition, and the placeholder outlasts the list's load. */
const CATEGORY_WAITS_MS = 300 + 100;
const CATEGORIES = ['Padaria', 'Frutas', 'Congelados', 'Bebidas', 'Frios e Queijos'];

const names = {
  category: `opening a category, less ${CATEGORY_WAITS_MS} ms of waits`,
  product: 'opening a product',
  cart: 'opening the cart',
};
const screens = ['category', 'product', 'cart'] as const;

async function timeOpenings(shop: Shop) {
  const { page } = shop;
  await openCategoryGrid(shop);
  const times = { category: [] as number[], product: [] as number[], cart: [] as number[] };
  for (const category of CATEGORIES) {
    times.category.push((await openCategory(page, category)) - CATEGORY_WAITS_MS);
    times.product.push(await openProduct(page));
    await closeProduct(page);
    times.cart.push(await openCart(page));
    await closeCart(page);
    await closeCategory(page);
  }
  return times;
}

/** From the tap to the first paint with content, with a full cart. The first round is cold. */
export const measureOpenings: Benchmark = async (browser) => {
  const usual = await withShop(browser, USUAL_SIZE, timeOpenings);
  const large = await withShop(browser, LARGE_SIZE, timeOpenings);
  return screens.flatMap((screen) => [
    {
      name: `${names[screen]}, slowest`,
      measured: Math.max(...usual[screen]),
      unit: 'ms',
      atMost: 200,
      detail: inMs(usual[screen]),
    },
    growthOf('the same', large[screen], usual[screen]),
  ]);
};
