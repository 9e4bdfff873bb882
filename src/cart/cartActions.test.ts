import { describe, expect, test } from 'vitest';
import { selectProductDynamicFields } from '@/catalog/productsSelectors';
import { currentIntl } from '@/i18n/currentIntl';
import { updateHubState } from '@/state/hub/hubSlice';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { openShop } from '@/testing/openShop';
import { fillCart, openPricingShop } from '@/testing/pricingShop';
import {
  addToCartAction,
  bulkAddToCartThunk,
  getShoppingListByCode,
  removeManualSingleSkuFromCartAction,
  setVoucherOnCart,
} from './cartActions';
import type { Cart } from './cartRecords';
import { setCart } from './cartSlice';
import {
  selectCartInternalDiscountAmount,
  selectCartOriginalCartPrice,
  selectCartTotalValue,
} from './cartTotalSelectors';
import { selectCartVoucherError } from './vouchers/cartVoucherSelectors';

const tags = (cart: Cart) =>
  Object.fromEntries(
    Object.entries(cart).map(([sku, units]) => [sku, units.map((unit) => unit.bundleId ?? null)]),
  );

describe('the bundle that a unit counts towards', () => {
  test('is that of its product when it is added alone, and the given one in a basket', () => {
    const { dispatch, getState } = openPricingShop();
    const location = { bundleId: 'breakfast' };
    dispatch(addToCartAction({ sku: 'juice', location }));
    dispatch(addToCartAction({ sku: 'soap', location }));
    dispatch(bulkAddToCartThunk({ bulkItems: { juice: [location, {}], soap: [location, {}] } }));
    expect(tags(getState().cart.productsMap)).toEqual({
      juice: ['three-juices', 'breakfast', 'three-juices'],
      soap: [null, 'breakfast', null],
    });
  });

  test('stays the same for a burst of removals, and an orphaned unit is untagged', () => {
    const store = openPricingShop();
    fillCart(store, [
      { sku: 'charcoal', units: 2, bundleId: 'barbecue' },
      { sku: 'charcoal', units: 1, bundleId: 'breakfast' },
      { sku: 'sausage', units: 5, bundleId: 'barbecue' },
    ]);
    const location = {};
    const remove = (sku: string) =>
      store.dispatch(removeManualSingleSkuFromCartAction({ sku, location }));
    remove('soap');
    expect(location).toEqual({});
    remove('charcoal');
    remove('charcoal');
    expect(tags(store.getState().cart.productsMap)).toEqual({
      charcoal: ['breakfast'],
      sausage: ['', ...Array<string>(4).fill('barbecue')],
    });
  });

  test('stays when a product is added to a complete bundle and taken out again', () => {
    const { dispatch, getState } = openPricingShop();
    const inBarbecue = { bundleId: 'barbecue' };
    const bulkItems = { charcoal: [inBarbecue], sausage: [inBarbecue, inBarbecue] };
    dispatch(bulkAddToCartThunk({ bulkItems }));
    dispatch(addToCartAction({ sku: 'charcoal', location: {} }));
    dispatch(removeManualSingleSkuFromCartAction({ sku: 'charcoal', location: {} }));
    expect(getState().cart.productsMap).toEqual(bulkItems);
  });
});

describe('with the server', () => {
  test('a voucher takes its share off the price that the app has shown', async () => {
    const { dispatch, getState } = (await openShop({ customer: 'Ana' })).store;
    dispatch(updateFeatureFlags({ enableT1toCart: { isEnabled: true } }));
    for (const [id, { titleElements }] of Object.entries(getState().bundles.bundleRewards)) {
      const bulkItems = titleElements.reqs.map(({ sku, reqQuantity }) => [
        sku,
        Array.from({ length: 2 * reqQuantity }, () => ({ bundleId: id })),
      ]);
      dispatch(bulkAddToCartThunk({ bulkItems: Object.fromEntries(bulkItems) as Cart }));
    }
    const figures = () => ({
      total: selectCartTotalValue(getState()),
      discount: selectCartInternalDiscountAmount(getState()),
      original: selectCartOriginalCartPrice(getState()),
    });
    const [shown, units] = [figures(), tags(getState().cart.productsMap)];
    expect(shown.discount).toBeGreaterThan(50);

    await dispatch(setVoucherOnCart({ voucher: 'NOWHERE' }));
    expect(selectCartVoucherError(getState(), currentIntl)).toBeTruthy();
    expect(figures().total).toBe(shown.total);

    await dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
    const priced = figures();
    expect(priced.total).toBeCloseTo(shown.total * 0.9, 1);
    expect(priced.total + (getState().cart.cartDiscount ?? 0)).toBeCloseTo(shown.total, 2);
    expect(priced.discount).toBeCloseTo(shown.discount ?? 0, 2);
    expect(priced.original).toBeCloseTo(shown.original ?? 0, 2);
    expect(tags(getState().cart.productsMap)).toEqual(units);
  });

  test('a voucher leaves the units marked that return to the other assortment', async () => {
    const { dispatch, getState } = (await openShop({ customer: 'Ana' })).store;
    const [sku = ''] = Object.keys(selectProductDynamicFields(getState()));
    dispatch(setCart({ [sku]: [{ carriedOver: 'withVoucher' }, {}] }));
    await dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
    expect(getState().cart.voucher).toBe('TOVU10');
    const units = getState().cart.productsMap[sku] ?? [];
    expect(units.map(({ carriedOver }) => carriedOver)).toEqual(['withVoucher', undefined]);
  });

  test.each([
    ['lacks without a reason stays in the cart', [], 2, undefined],
    ['no longer knows leaves it', [{ title: 'line item not found' }], 1, 'TOVU10'],
  ])('what the response %s', async (_case, messages, products, voucher) => {
    const { store, intercept } = await openShop({ customer: 'Ana' });
    const { dispatch, getState } = store;
    const [kept = '', lost = ''] = Object.keys(selectProductDynamicFields(getState()));
    dispatch(setCart({ [kept]: [{}], [lost]: [{}, {}] }));
    intercept('AddCartState', () => {
      const cart = { lineItems: [{ sku: kept }], voucher: 'TOVU10' };
      return Response.json({ data: { addCartState: { cart, messages } } });
    });
    await dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
    expect(Object.keys(getState().cart.productsMap)).toHaveLength(products);
    expect(getState().cart.voucher).toBe(voucher);
  });

  test('the prices of a hub that the customer has left meanwhile do not count', async () => {
    const { store, intercept } = await openShop({ customer: 'Ana' });
    const { dispatch, getState } = store;
    const [sku = ''] = Object.keys(selectProductDynamicFields(getState()));
    dispatch(setCart({ [sku]: [{}] }));
    intercept('AddCartState', (_operation, forward) => {
      dispatch(updateHubState({ hubId: 'hub-mx-ciudad-de-mexico' }));
      return forward();
    });
    await dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
    expect(getState().cart.cartTotal).toBeUndefined();
  });

  test('a shared list comes with its products, and an unknown code without', async () => {
    const { dispatch } = (await openShop()).store;
    const list = await dispatch(getShoppingListByCode({ code: '246810' })).unwrap();
    expect(list).toMatchObject({ code: '246810', assortmentType: 'CORE' });
    expect(await dispatch(getShoppingListByCode({ code: '0' })).unwrap()).toBeUndefined();
  });
});
