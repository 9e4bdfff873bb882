import { act } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { selectProduct } from '@/catalog/inventorySelectors';
import { selectProductDynamicFields } from '@/catalog/productsSelectors';
import { setProductDynamicFields } from '@/catalog/productsSlice';
import { refreshProductDynamicFields } from '@/catalog/refreshProductDynamicFields';
import { selectUntoldCartCorrection } from '@/state/session/sessionSelectors';
import { incrementIsHubUpdated } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { openCart } from '@/testing/openCheckout';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { selectCartSkuQuantity, selectSoldOutProducts } from './cartSelectors';
import { addToCart, noteSoldOutProducts, setCart } from './cartSlice';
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
])('what sells out meanwhile is named in the cart alone, %s', async (_case, respond) => {
  const { store, control, intercept, products } = await shopForAWhile();
  const { sku = '' } = products[0] ?? {};
  const name = selectProduct(store.getState(), sku)?.name;
  if (respond) intercept('getProductTitlesBySku', respond);
  control('set-stock', { sku, quantity: 1 });
  await act(() => store.dispatch(refreshProductDynamicFields()));
  await wait(20_000);
  expect(selectCartSkuQuantity(store.getState(), sku)).toBe(1);
  expect(selectUntoldCartCorrection(store.getState())).toBeUndefined();
  const soldOut = { [sku]: name };
  expect(selectSoldOutProducts(store.getState())).toEqual(soldOut);
  expect(await AppStorage.getSoldOutProducts(false)).toEqual(soldOut);

  // The customer has found it again.
  act(() => void store.dispatch(addToCart({ sku, location: {} })));
  expect(selectSoldOutProducts(store.getState())).toEqual({});
});

test('what the checkout has said of the stock is not said again in the cart', async () => {
  const { store, control, createOrder, products } = await openCart();
  const { sku = '' } = products[0] ?? {};
  control('set-stock', { sku, quantity: 0 });
  await createOrder();
  await expect.poll(() => selectCartSkuQuantity(store.getState(), sku)).toBe(0);
  store.dispatch(noteSoldOutProducts({ [sku]: 'Ketchup' }));
  expect(selectSoldOutProducts(store.getState())).toEqual({});
});
