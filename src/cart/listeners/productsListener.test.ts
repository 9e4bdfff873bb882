import { beforeEach, expect, test, vi } from 'vitest';
import * as catalogServices from '@/api/services/catalog';
import { setupStore } from '@/app/store';
import { setProductDynamicFieldsPlus } from '@/catalog/productsSlice';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { fillShelves, product } from '@/testing/products';
import { wait } from '@/testing/wait';
import { setBundleLoaded } from '../bundles/bundlesSlice';
import { addToCartAction } from '../cartActions';
import type { Cart } from '../cartRecords';
import { setCart } from '../cartSlice';

const units = (cart: Cart) =>
  Object.fromEntries(Object.entries(cart).map(([sku, { length }]) => [sku, length]));
const removedSkus = () =>
  recordedCalls('analytics')
    .filter(({ operation }) => operation === 'trackRemoveFromCart')
    .flatMap(({ args }) => args[0]);

const NAMES_LATENCY_MS = 1000;

beforeEach(() => {
  vi.useFakeTimers();
  clearRecordedCalls();
  vi.spyOn(catalogServices, 'fetchProductNames').mockImplementation(
    (skus) =>
      new Promise((resolve) => {
        setTimeout(
          resolve,
          NAMES_LATENCY_MS,
          skus.map((sku) => ({ sku, name: `The ${sku}` })),
        );
      }),
  );
});

/** A shop with 10 of each product, and a cart with 4 of milk and one of tea. */
function openShop() {
  const app = setupStore();
  const stock = (quantities: Record<string, number>) =>
    fillShelves(
      app.dispatch,
      Object.entries(quantities).map(([sku, quantity]) => product(sku, { quantity })),
    );
  app.dispatch(setBundleLoaded(true));
  app.dispatch(setCart({ milk: [{}, {}, {}, {}], tea: [{}] }));
  stock({ milk: 10, tea: 10, jam: 10 });
  return { ...app, stock, cart: () => units(app.getState().cart.productsMap) };
}

test('the cart is trimmed to stock once per refresh, and its previous products are kept', async () => {
  const app = openShop();
  await wait(2000);
  expect(app.getState().session.isCartAutoUpdated).toBe(0);

  app.stock({ milk: 2, jam: 10 });
  await wait(400);
  app.stock({ milk: 2, jam: 10 });
  await wait(499);
  expect(app.cart()).toEqual({ milk: 4, tea: 1 });
  await wait(1 + NAMES_LATENCY_MS);
  expect(app.cart()).toEqual({ milk: 2 });
  expect(app.getState().session.isCartAutoUpdated).toBe(1);
  expect(app.getState().cart.productsBeforeAutoUpdate).toEqual([
    { sku: 'milk', name: 'The milk', locations: [{}, {}, {}, {}] },
    { sku: 'tea', name: 'The tea', locations: [{}] },
  ]);
  expect(removedSkus()).toEqual(['tea', 'milk', 'milk']);
});

test('units added while product names load are kept', async () => {
  const app = openShop();
  app.stock({ milk: 2, tea: 10, jam: 10 });
  await wait(500);
  app.dispatch(addToCartAction({ sku: 'jam', location: {}, quantity: 3 }));
  await wait(NAMES_LATENCY_MS);
  expect(app.cart()).toEqual({ milk: 2, tea: 1, jam: 3 });
});

test.each<[string, (app: ReturnType<typeof openShop>) => void]>([
  ['the other assortment changes', ({ dispatch }) => dispatch(setProductDynamicFieldsPlus({}))],
  [
    'bundles are not there yet',
    ({ dispatch, stock }) => {
      dispatch(setBundleLoaded(false));
      stock({ milk: 1 });
    },
  ],
  ['the catalogue is empty', ({ stock }) => stock({})],
])('nothing leaves the cart when %s', async (_case, change) => {
  const app = openShop();
  await wait(2000);
  change(app);
  await wait(2000);
  expect(app.cart()).toEqual({ milk: 4, tea: 1 });
});
