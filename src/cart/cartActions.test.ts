import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { createGraphqlClient } from '@/api/client/graphqlClient';
import { AllCategoriesDocument, GetBundlesDocument } from '@/api/operations.generated';
import { setupStore } from '@/app/store';
import { processInventoryResponse } from '@/catalog/catalogRefresh';
import { refreshProductDynamicFields } from '@/catalog/refreshProductDynamicFields';
import { AssortmentType } from '@/state/enums/serverEnumerations';
import { updateHubState } from '@/state/hub/hubSlice';
import { setIsLoggedIn, updateFeatureFlags } from '@/state/session/sessionSlice';
import { fillCart, openPricingShop } from '@/testing/pricingShop';
import { createApp } from '../../server/http/createApp.ts';
import { type World, createWorld } from '../../server/world/world.ts';
import { setBundlesAction } from './bundles/bundleActions';
import {
  addToCartAction,
  bulkAddToCartThunk,
  getShoppingListByCode,
  removeManualSingleSkuFromCartAction,
  setVoucherOnCart,
} from './cartActions';
import type { Cart } from './cartRecords';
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

  test('gives up all units of a burst of removals, and moves a unit that it leaves over', () => {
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
  const hubId = 'hub-br-sao-paulo';
  let world: World;

  beforeEach(() => {
    world = createWorld();
    const answer = createApp(world);
    vi.stubGlobal('fetch', (url: string, init: RequestInit) =>
      answer(new Request(new URL(url, 'http://localhost'), init)),
    );
  });
  afterEach(() => void vi.unstubAllGlobals());

  /** The hub's own shelves and bundles, for a customer who may use vouchers in the cart. */
  async function openShop() {
    const client = await createGraphqlClient();
    const store = setupStore();
    const { dispatch } = store;
    dispatch(updateHubState({ hubId }));
    dispatch(setIsLoggedIn(true));
    dispatch(updateFeatureFlags({ enableT1toCart: { isEnabled: true } }));
    const catalogue = await client.query({ query: AllCategoriesDocument, variables: { hubId } });
    dispatch(
      processInventoryResponse({ data: catalogue.data, assortmentType: AssortmentType.Core }),
    );
    await dispatch(refreshProductDynamicFields());
    const variables = { includedHubs: [hubId], isActive: true };
    const { data } = await client.query({ query: GetBundlesDocument, variables });
    const bundles = data?.getBundlesV2?.results ?? [];
    dispatch(setBundlesAction(bundles));
    return { ...store, bundles };
  }

  test('a voucher takes its share off the price that the app has shown', async () => {
    const { dispatch, getState, bundles } = await openShop();
    for (const { id, items } of bundles) {
      const bulkItems = items?.map(({ sku, quantity }) => [
        sku,
        Array.from({ length: 2 * quantity }, () => ({ bundleId: id })),
      ]);
      dispatch(bulkAddToCartThunk({ bulkItems: Object.fromEntries(bulkItems ?? []) as Cart }));
    }
    const figures = () => ({
      total: selectCartTotalValue(getState()),
      discount: selectCartInternalDiscountAmount(getState()),
      original: selectCartOriginalCartPrice(getState()),
    });
    const [shown, units] = [figures(), tags(getState().cart.productsMap)];
    expect(shown.discount).toBeGreaterThan(50);

    await dispatch(setVoucherOnCart({ voucher: 'NOWHERE' }));
    expect(selectCartVoucherError(getState())).toBeTruthy();
    expect(figures().total).toBe(shown.total);

    await dispatch(setVoucherOnCart({ voucher: 'TOVU10' }));
    const priced = figures();
    expect(priced.total).toBeCloseTo(shown.total * 0.9, 1);
    expect(priced.total + (getState().cart.cartDiscount ?? 0)).toBeCloseTo(shown.total, 2);
    expect(priced.discount).toBeCloseTo(shown.discount ?? 0, 2);
    expect(priced.original).toBeCloseTo(shown.original ?? 0, 2);
    expect(tags(getState().cart.productsMap)).toEqual(units);
  });

  test('a shared list comes with its products, and an unknown code fails', async () => {
    const { dispatch } = await openShop();
    const list = await dispatch(getShoppingListByCode({ code: '246810' })).unwrap();
    expect(list).toMatchObject({ code: '246810', assortmentType: 'CORE' });
    await expect(dispatch(getShoppingListByCode({ code: '0' })).unwrap()).rejects.toThrow(
      'Shopping list with no items returned from server',
    );
  });
});
