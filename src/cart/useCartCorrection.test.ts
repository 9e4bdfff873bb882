import { act } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { selectProduct } from '@/catalog/inventorySelectors';
import { selectProductDynamicFields } from '@/catalog/productsSelectors';
import { setProductDynamicFields } from '@/catalog/productsSlice';
import { refreshProductDynamicFields } from '@/catalog/refreshProductDynamicFields';
import { selectUntoldCartCorrection } from '@/state/session/sessionSelectors';
import { incrementIsHubUpdated, tellSellOut } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { openCart } from '@/testing/openCheckout';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { selectCartSkuQuantity } from './cartSelectors';
import { setCart } from './cartSlice';
import { useCartCorrection } from './useCartCorrection';

afterEach(() => void vi.useRealTimers());

/** A filled cart in a shop whose opening no longer counts as a change of hub. */
async function shopForAWhile() {
  const shop = await openCart();
  vi.useFakeTimers();
  await renderHookWithApp(useCartCorrection, { store: shop.store, hasStack: false });
  await wait(10_000);
  return shop;
}

test('a cart that a new hub empties is told of, although the names of its products never arrive', async () => {
  const { store, intercept } = await shopForAWhile();
  const { dispatch, getState } = store;
  intercept('getProductTitlesBySku', () => new Promise(() => {}));
  const products = selectProductDynamicFields(getState());
  const [gone = ''] = Object.keys(products);
  const { [gone]: _gone, ...others } = products;
  act(() => {
    dispatch(setCart({ [gone]: [{}] }));
    dispatch(incrementIsHubUpdated());
    dispatch(setProductDynamicFields(others));
  });
  await wait(20_000);
  expect(selectUntoldCartCorrection(getState())).toMatchObject({ hasEmptiedCart: true });
});

test.each([
  ['as the server calls it', undefined],
  ['as the catalogue calls it when the server does not answer', () => Promise.reject(new Error())],
])('what sells out meanwhile is noted for the cart alone, %s', async (_case, respond) => {
  const { store, control, intercept, products } = await shopForAWhile();
  const { sku = '' } = products[0] ?? {};
  const names = [selectProduct(store.getState(), sku)?.name];
  if (respond) intercept('getProductTitlesBySku', respond);
  control('set-stock', { sku, quantity: 1 });
  await act(() => store.dispatch(refreshProductDynamicFields()));
  await wait(20_000);
  expect(selectCartSkuQuantity(store.getState(), sku)).toBe(1);
  const correction = { names, isSellOut: true, hasUnsoldProducts: false };
  expect(selectUntoldCartCorrection(store.getState())).toMatchObject(correction);
  // The app may be closed before the customer opens the cart.
  expect(await AppStorage.getUntoldCartCorrection()).toMatchObject(correction);
});

test.each([
  ['before', true],
  ['after', false],
])(
  'what an order has said of the stock %s the correction is not said again',
  async (_when, isFirst) => {
    const { store, control, products } = await shopForAWhile();
    const { dispatch, getState } = store;
    const sellOut = async ({ sku = '' } = {}) => {
      control('set-stock', { sku, quantity: 0 });
      await act(() => dispatch(refreshProductDynamicFields()));
      await wait(20_000);
      expect(selectCartSkuQuantity(getState(), sku)).toBe(0);
    };
    if (isFirst) act(() => void dispatch(tellSellOut()));
    await sellOut(products[0]);
    if (!isFirst) act(() => void dispatch(tellSellOut()));
    expect(selectUntoldCartCorrection(getState())).toBeUndefined();
    await wait(60_000);
    await sellOut(products[1]);
    expect(selectUntoldCartCorrection(getState())).toBeDefined();
  },
);
