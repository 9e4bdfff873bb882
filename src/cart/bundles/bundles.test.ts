import { describe, expect, test } from 'vitest';
import type { BundleTitleElements, ServerBundle } from '@/api/parsers/bundles/bundleRecords';
import { getBundleTileFromId } from '@/api/parsers/bundles/bundleTitleTemplates';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { fillCart, openPricingShop } from '@/testing/pricingShop';
import { fillShelves, product } from '@/testing/products';
import { pricingBundles } from '../../../server/rules/pricingCases';
import { selectCartItems } from '../cartDisplayItems';
import {
  makeSelectCartSkuQuantityWithoutSecondaryProducts,
  selectCartTotalQuantityWithGifts,
} from '../cartSelectors';
import { bulkRemoveFromCart, setCart } from '../cartSlice';
import { selectCartTotalValue } from '../cartTotalSelectors';
import { selectTotalNumberOfAddableBundlesAfterGiftsAndSecondaryProducts as selectAddable } from './addableBundles';
import { setBundlesAction } from './bundleActions';
import { makeSelectProductBundleData, selectActivatedBundles } from './bundleSelectors';
import { setActivatedBundles } from './bundlesSlice';
import { getFormattedTitle } from './bundleTitles';
import { countReachedTiers, getCountOfItemsAssignedToBundle, readTiers } from './progressiveTiers';

const pasta = { sku: 'pasta', name: 'Pasta', reqQuantity: 2 };
const elements = (ruleId: number, fields = {}): BundleTitleElements => ({
  titleTemplate: getBundleTileFromId(ruleId),
  reqs: [pasta],
  reqsStr: '2 Pasta',
  hasAdditionalDiscount: false,
  discount: 12.5,
  discounts: null,
  gift: 'Cheese',
  giftQuantity: 3,
  ...fields,
});

test.each<[string, number, object, boolean, string]>([
  ['en-US', 1, {}, true, 'Buy 2 Pasta and get 12.5% off'],
  ['pt-BR', 2, {}, false, 'Compre 2 Pasta e ganhe 3'],
  ['pt', 3, {}, true, 'Compre todos e ganhe 12.5% de desconto'],
  ['es-MX', 3, {}, false, 'Compra 2 Pasta y recibe 12.5% de descuento'],
  ['en', 4, {}, true, 'Buy all and get Cheese'],
  ['es', 4, { gift: 'Pasta' }, false, 'Compra 2 Pasta y recibe 1 gratis'],
  ['pt', 4, { gift: 'Pasta' }, false, 'Compre 2 Pasta e ganhe 1 grátis'],
  ['pt-PT', 6, {}, false, 'Compra Más y Ahorra'],
  ['en', 5, {}, false, ''],
])('the title in %s of rule %i', (locale, ruleId, fields, isAll, title) => {
  expect(getFormattedTitle(locale, elements(ruleId, fields), isAll)).toBe(title);
});

test('tiers are reached one after the other, then again', () => {
  const discounts = { '5': 20, '2': 10, '3': 15, '0': 50 };
  const reached = [1, 2, 4, 5, 7, 9, 10, 12].map((units) =>
    countReachedTiers(readTiers(discounts), units),
  );
  expect(reached).toEqual([0, 1, 2, 3, 4, 5, 6, 7]);
  const used = reached.map((count) => getCountOfItemsAssignedToBundle(discounts, count, 12));
  expect(used).toEqual([0, 2, 3, 5, 7, 8, 10, 12]);
});

describe('the stock of a bundle', () => {
  const yogurt = [{ sku: 'yogurt', units: 2, bundleId: 'yogurt-and-granola' }];

  test.each([
    ['the activations that are left', 'yogurt-and-granola', yogurt, 4],
    ['no more gifts', 'wine-and-glass', [{ sku: 'glass', units: 1 }], 0],
    ['no bundle', 'NON_BUNDLED', yogurt, 0],
  ])('allows %s', (_case, bundleId, cart, expected) => {
    const store = openPricingShop();
    fillCart(store, cart);
    expect(selectAddable(store.getState(), bundleId)).toBe(expected);
  });

  test('caps an increase but keeps earlier activations', () => {
    const { dispatch, getState } = openPricingShop();
    const update = (units: number, totalAddableBundles: number) => {
      const entry = { sku: 'yogurt', bundleId: 'yogurt-and-granola', totalAddableBundles };
      const cartSkuQuantities = { yogurt: { 'yogurt-and-granola': units } };
      dispatch(setActivatedBundles({ updatedSkus: [entry], cartSkuQuantities }));
      return selectActivatedBundles(getState())['yogurt-and-granola']?.quantity;
    };
    expect([update(6, 2), update(8, 0), update(2, 0), update(0, 5)]).toEqual([2, 2, 1, 0]);
  });
});

test('stepper quantities and bundle data account for secondary products and gifts', () => {
  const store = openPricingShop();
  fillCart(store, [
    { sku: 'charcoal', units: 2, bundleId: 'barbecue' },
    { sku: 'sausage', units: 4, bundleId: 'barbecue' },
    { sku: 'sausage', units: 1 },
    { sku: 'yogurt', units: 4, bundleId: 'yogurt-and-granola' },
  ]);
  const state = store.getState();
  expect(makeSelectCartSkuQuantityWithoutSecondaryProducts('sausage')(state)).toBe(1);
  expect(makeSelectCartSkuQuantityWithoutSecondaryProducts('charcoal')(state)).toBe(2);
  expect(selectCartTotalQuantityWithGifts(state)).toBe(13);
  const select = makeSelectProductBundleData();
  expect(select(state, 'yogurt')).toMatchObject({ bundleDiscount: 0, bundleActivationCount: 2 });
  expect(select(state, 'granola')).toEqual({ bundleDiscount: 0, quantityFromBundleRewards: 2 });
  select(state, 'yogurt');
  expect(select({ ...state }, 'granola')).toBe(select(state, 'granola'));
});

test('a bundle is deactivated when its gift sells out', () => {
  const store = openPricingShop();
  fillCart(store, [{ sku: 'wine', units: 1, bundleId: 'wine-and-glass' }]);
  expect(selectActivatedBundles(store.getState())['wine-and-glass']?.quantity).toBe(1);
  fillShelves(store.dispatch, [product('wine'), product('glass', { quantity: 0 })]);
  store.dispatch(setBundlesAction(pricingBundles as ServerBundle[]));
  expect(selectActivatedBundles(store.getState())['wine-and-glass']?.quantity).toBe(0);
});

test('withdrawn bundles lose their activations', () => {
  const store = openPricingShop();
  fillCart(store, [
    { sku: 'yogurt', units: 2, bundleId: 'yogurt-and-granola' },
    { sku: 'juice', units: 3, bundleId: 'three-juices' },
  ]);
  const juices = pricingBundles.filter(({ id }) => id === 'three-juices') as ServerBundle[];
  store.dispatch(setBundlesAction(juices));
  expect(selectActivatedBundles(store.getState())).toEqual({ 'three-juices': { quantity: 1 } });

  store.dispatch(setBundlesAction([]));
  expect(selectActivatedBundles(store.getState())).toEqual({});
  const before = store.getState();
  store.dispatch(setBundlesAction([]));
  expect(store.getState()).toBe(before);
});

describe('a cart with three active bundles', () => {
  function openCart() {
    const store = openPricingShop();
    fillCart(store, [
      { sku: 'juice', units: 3, bundleId: 'three-juices' },
      { sku: 'yogurt', units: 2, bundleId: 'yogurt-and-granola' },
      { sku: 'water', units: 3, bundleId: 'more-water' },
    ]);
    clearRecordedCalls();
    return store;
  }
  const bundleEvents = () =>
    recordedCalls('analytics').filter(({ operation }) => operation.includes('Bundle'));

  test.each([
    ['nothing', [], 0],
    ['only the juice', ['juice'], 24],
  ])('keeps no discount or gift of removed units when %s is left', (_case, skus, total) => {
    const { dispatch, getState } = openCart();
    const lines = Object.entries(getState().cart.productsMap);
    dispatch(
      setCart(Object.fromEntries(lines.filter(([sku]) => skus.some((left) => left === sku)))),
    );
    expect(selectCartTotalValue(getState())).toBe(total);
    expect(
      selectCartItems(getState())
        .flat()
        .map(({ sku }) => sku),
    ).toEqual(skus);
    expect(bundleEvents()).toEqual([]);
  });

  test('shows subscribers no change in the other bundles during a bulk removal', () => {
    const { dispatch, getState, subscribe } = openCart();
    const selectYogurt = () => selectActivatedBundles(getState())['yogurt-and-granola'];
    const seen = new Set([selectYogurt()]);
    subscribe(() => seen.add(selectYogurt()));
    dispatch(bulkRemoveFromCart({ bulkItems: { juice: { quantity: 3 } } }));
    expect([...seen]).toEqual([{ quantity: 1 }]);
    expect(selectActivatedBundles(getState())['three-juices']).toEqual({ quantity: 0 });
    expect(bundleEvents()).toEqual([]);
  });
});
