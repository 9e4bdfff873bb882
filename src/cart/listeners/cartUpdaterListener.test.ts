import { describe, expect, test, vi } from 'vitest';
import type { ServerBundle } from '@/api/parsers/bundles/bundleRecords';
import { setupStore } from '@/app/store';
import { LOG } from '@/state/log/logger';
import { fillShelves, product } from '@/testing/products';
import { setBundlesAction } from '../bundles/bundleActions';
import { addToCartAction } from '../cartActions';
import { setCart } from '../cartSlice';

const bundle = (id: string, sku: string, fields: Partial<ServerBundle> = {}): ServerBundle => ({
  id,
  rule: { id: 2, rewardType: 'PRODUCTS_GIFT' },
  maxActivationCount: 20,
  items: [{ sku, quantity: 1, isSecondary: false }],
  rewardItems: [{ sku: 'glass', quantity: 1, discount: 100 }],
  discount: null,
  discounts: null,
  userSegments: null,
  ...fields,
});

describe('a glass with each wine', () => {
  const buyMore = { rule: { id: 6, rewardType: 'PRODUCTS_GIFT' as const }, discounts: { '1': 5 } };

  test.each([
    ['as many as the stock has', { quantity: 5 }, 2, 3, 3, {}],
    ['one less for each gift beyond the stock', { quantity: 5 }, 2, 4, 3, {}],
    ['or beyond the limit of an order', { quantity: 10, maxQuantitySold: 3 }, 2, 2, 1, {}],
    ['none, though the gifts alone exceed the stock', { quantity: 1 }, 4, 0, 0, buyMore],
  ])('leaves %s', (_case, glasses, wines, added, left, fields) => {
    const warn = vi.spyOn(LOG, 'warn');
    const { dispatch, getState } = setupStore();
    fillShelves(dispatch, [product('wine', { quantity: 50 }), product('glass', glasses)]);
    dispatch(setBundlesAction([bundle('wine-and-glass', 'wine', fields)]));
    dispatch(addToCartAction({ sku: 'wine', location: {}, quantity: wines }));
    dispatch(addToCartAction({ sku: 'glass', location: {}, quantity: added }));
    const { glass = [], wine } = getState().cart.productsMap;
    expect([wine?.length, glass.length]).toEqual([wines, left]);
    // A warning would mean a loop that removes units the cart does not have.
    expect(warn).not.toHaveBeenCalled();
  });
});

test('new bundles take over the units of those that are gone, and no others', () => {
  const { dispatch, getState } = setupStore();
  dispatch(
    setCart({
      wine: [{ bundleId: 'gone' }, { bundleId: 'kept' }, { bundleId: '' }, {}],
      soap: [{ bundleId: 'gone' }, {}],
    }),
  );
  dispatch(setBundlesAction([bundle('kept', 'tea'), bundle('new', 'wine')]));
  const tags = Object.entries(getState().cart.productsMap).map(([sku, units]) => [
    sku,
    units.map(({ bundleId }) => bundleId),
  ]);
  expect(Object.fromEntries(tags)).toEqual({
    wine: ['new', 'kept', 'new', 'new'],
    soap: [undefined, undefined],
  });
});
