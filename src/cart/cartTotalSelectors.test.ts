/*
 * Fills carts with the cases of `pricingCases` and checks that the local prices and bundle
 * activations agree with the amounts expected of the server. Each case runs twice, filled at once
 * and unit by unit, because activating bundles step by step has to end in the same state. The last
 * test covers a cart whose products are not known yet.
 */
import { describe, expect, test, vi } from 'vitest';
import { localizer } from '@/i18n/currency';
import { LOG } from '@/state/log/logger';
import { createStore } from '@/testing/createStore';
import { type CartLines, fillCart, openPricingShop } from '@/testing/pricingShop';
import { pricingCases } from '../../server/rules/pricingCases';
import { getUpdatedSkus } from './bundles/addableBundles';
import { setActivatedBundlesAction } from './bundles/bundleActions';
import { selectActivatedBundles } from './bundles/bundleSelectors';
import { addToCart } from './cartSlice';
import {
  selectCartInternalDiscountAmount,
  selectCartOriginalCartPrice,
  selectCartTotalValue,
} from './cartTotalSelectors';

type Store = ReturnType<typeof openPricingShop>;

/**
 * Totals are not rounded when they are summed, so they are compared as formatted money; binary
 * noise far below a cent then makes no difference.
 */
const inMoney = (amount?: number | null) => localizer('BRL', amount);

function addOneByOne({ dispatch, getState }: Store, lines: CartLines): void {
  for (const { sku, units, bundleId } of lines) {
    for (let unit = 0; unit < units; unit += 1) {
      dispatch(addToCart({ sku, location: { bundleId } }));
      // The affected skus are read after the unit has been added, and the bundles are activated
      // before the next unit comes, so that each addition starts from settled bundles.
      const updatedSkus = [getUpdatedSkus(getState(), sku, bundleId)];
      dispatch(setActivatedBundlesAction({ updatedSkus }));
    }
  }
}

describe.each([
  ['filled at once', fillCart],
  ['filled one by one', addOneByOne],
])('a cart %s costs what the server charges', (_way, fill) => {
  test.each(pricingCases)('$name', ({ cart, activations, ...expected }) => {
    const store = openPricingShop();
    fill(store, cart);
    const state = store.getState();
    // Bundles with a quantity of 0 are left out, as the expected activations name active ones
    // only.
    const activated = Object.entries(selectActivatedBundles(state)).flatMap(
      ([bundleId, { quantity }]) => (quantity ? [[bundleId, quantity]] : []),
    );
    expect(Object.fromEntries(activated)).toEqual(activations);
    const figures = [
      selectCartTotalValue(state),
      selectCartInternalDiscountAmount(state),
      selectCartOriginalCartPrice(state),
    ];
    expect(figures.map(inMoney)).toEqual(
      [expected.total, expected.internalDiscountAmount, expected.originalCartPrice].map(inMoney),
    );
  });
});

test('a stored cart reports no missing product before the catalogue has loaded', () => {
  // The spy has to be in place before the selector first runs. The total is 0 because the selector
  // prices an empty cart until the catalogue is loaded.
  const warn = vi.spyOn(LOG, 'warn');
  const store = createStore({ cart: { productsMap: { milk: [{}] } } });
  expect(selectCartTotalValue(store.getState())).toBe(0);
  expect(warn).not.toHaveBeenCalled();
});
