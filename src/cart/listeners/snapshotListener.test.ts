import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { ServerBundle } from '@/api/parsers/bundles/bundleRecords';
import { setupStore } from '@/app/store';
import { updateCurrentAssortment, updateHubState } from '@/state/hub/hubSlice';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { appStateInit } from '@/state/session/sessionSlice';
import { fillShelves, product } from '@/testing/products';
import { wait } from '@/testing/wait';
import { pricingBundles } from '../../../server/rules/pricingCases';
import { setBundlesAction } from '../bundles/bundleActions';
import { selectActivatedBundles } from '../bundles/bundleSelectors';
import { addToCartAction, initializeCartSession } from '../cartActions';
import type { Cart } from '../cartRecords';
import { clearCart, removeSkuFromCart, resetCart, setCart } from '../cartSlice';

type Store = ReturnType<typeof setupStore>;

const stored = (key: string): unknown => JSON.parse(localStorage.getItem(key) ?? 'null');
const store = (values: Record<string, unknown>) =>
  Object.entries(values).forEach(([key, value]) =>
    localStorage.setItem(key, JSON.stringify(value)),
  );
const add = ({ dispatch }: Store, sku: string) => dispatch(addToCartAction({ sku, location: {} }));
const units = (cart: unknown) =>
  Object.fromEntries(Object.entries(cart as Cart).map(([sku, { length }]) => [sku, length]));

beforeEach(async () => {
  vi.useFakeTimers();
  await wait(1000);
  localStorage.clear();
});

describe('the stored cart', () => {
  test('follows the last of several changes', async () => {
    const app = setupStore();
    for (let tap = 0; tap < 5; tap += 1) {
      add(app, 'milk');
      await wait(900);
    }
    expect(stored('cart')).toBeNull();
    await wait(100);
    expect(units(stored('cart'))).toEqual({ milk: 5 });
  });

  test('is written at once when the app goes to the background', () => {
    const app = setupStore();
    add(app, 'milk');
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
    document.dispatchEvent(new Event('visibilitychange'));
    expect(units(stored('cart'))).toEqual({ milk: 1 });
  });

  test('keeps the last change of an assortment that the customer leaves', async () => {
    const app = setupStore();
    store({ plusCart: { soap: [{}] } });
    add(app, 'milk');
    app.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus }));
    await wait(500);
    add(app, 'soap');
    await wait(1000);
    expect(units(stored('cart'))).toEqual({ milk: 1 });
    expect(units(stored('plusCart'))).toEqual({ soap: 2 });
  });

  test.each([
    ['with the last product, a little later', removeSkuFromCart({ sku: 'milk' }), { milk: 1 }],
    ['when it is cleared, at once', clearCart(), {}],
    ['after an order, at once', resetCart(), {}],
  ])('empties %s, and the voucher goes first', async (_case, action, atOnce) => {
    const app = setupStore();
    add(app, 'milk');
    await wait(1000);
    store({ cartVoucher: 'TOVU10' });
    app.dispatch(action);
    expect(stored('cartVoucher')).toBeNull();
    expect(units(stored('cart'))).toEqual(atOnce);
    await wait(1000);
    expect(stored('cart')).toEqual({});
  });
});

describe('while the app starts', () => {
  const left = { cart: { milk: [{}, {}] }, cartVersion: 7, cartVoucher: 'TOVU10' };
  const startApp = () => {
    const app = setupStore();
    store(left);
    app.dispatch(appStateInit.pending('start'));
    return app;
  };

  test('an empty cart replaces neither the stored one nor its voucher', async () => {
    const app = startApp();
    app.dispatch(setCart({}));
    await wait(2000);
    expect([stored('cart'), stored('cartVoucher')]).toEqual([left.cart, 'TOVU10']);

    await app.dispatch(initializeCartSession());
    await wait(2000);
    expect(app.getState().cart).toMatchObject({
      productsMap: left.cart,
      version: 7,
      voucher: 'TOVU10',
    });
    expect([stored('cart'), stored('cartVoucher')]).toEqual([left.cart, 'TOVU10']);
  });

  test('the first product restores the stored cart, once', async () => {
    const app = startApp();
    add(app, 'milk');
    add(app, 'tea');
    await wait(1000);
    expect(units(stored('cart'))).toEqual({ milk: 3, tea: 1 });
    // The last step of the start comes when the settings are loaded.
    await app.dispatch(initializeCartSession());
    expect(units(app.getState().cart.productsMap)).toEqual({ milk: 3, tea: 1 });
  });

  test('a second start in the same process leaves the cart alone', async () => {
    const app = startApp();
    await app.dispatch(initializeCartSession());
    add(app, 'tea');
    app.dispatch(appStateInit.pending('start'));
    await wait(1000);
    await app.dispatch(initializeCartSession());
    expect(units(app.getState().cart.productsMap)).toEqual({ milk: 2, tea: 1 });
    expect(units(stored('cart'))).toEqual({ milk: 2, tea: 1 });
  });

  test('a change of assortment leaves the cart to the restore', async () => {
    const app = startApp();
    store({ plusCart: { soap: [{}] } });
    app.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus }));
    await wait(1000);
    await app.dispatch(initializeCartSession());
    expect(units(app.getState().cart.productsMap)).toEqual({ soap: 1 });
    expect(stored('cart')).toEqual(left.cart);
  });

  test('a voucher stays with the cart that a change of assortment leaves', async () => {
    const app = startApp();
    store({ plusCart: { soap: [{}] } });
    app.dispatch(updateHubState({ hubId: 'hub', inactiveHub: { hubId: 'plus-hub' } }));
    app.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus }));
    await wait(1000);
    await app.dispatch(initializeCartSession());
    expect(app.getState().cart.voucher).toBeUndefined();
    app.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Core }));
    await wait(1000);
    expect(units(app.getState().cart.productsMap)).toEqual({ milk: 2 });
    expect(app.getState().cart.voucher).toBe('TOVU10');
  });

  test('a change in the middle of the restore brings the cart of the new assortment', async () => {
    const app = startApp();
    store({ plusCart: { soap: [{}] } });
    const restore = app.dispatch(initializeCartSession());
    app.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus }));
    await restore;
    expect(units(app.getState().cart.productsMap)).toEqual({ soap: 1 });
  });

  test('bundles loaded before the restore count the restored units', async () => {
    const app = startApp();
    store({ cart: { juice: [{}, {}, { bundleId: 'withdrawn' }] } });
    fillShelves(app.dispatch, [product('juice')]);
    app.dispatch(setBundlesAction(pricingBundles as ServerBundle[]));
    await app.dispatch(initializeCartSession());
    expect(selectActivatedBundles(app.getState())).toMatchObject({
      'three-juices': { quantity: 1 },
    });
  });
});
