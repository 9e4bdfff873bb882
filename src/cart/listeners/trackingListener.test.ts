import type { UnknownAction } from '@reduxjs/toolkit';
import { beforeEach, describe, expect, test } from 'vitest';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import type { AppThunk } from '@/state/access';
import { fillCart, openPricingShop } from '@/testing/pricingShop';
import {
  selectActivatedBundles,
  selectQuantityFromBundleRewardsFromSku,
} from '../bundles/bundleSelectors';
import {
  addToCartAction,
  bulkAddToCartThunk,
  removeManualSingleSkuFromCartAction,
} from '../cartActions';
import type { CartItemLocation } from '../cartRecords';
import { bulkRemoveFromCart, clearCart, removeSkuFromCart } from '../cartSlice';

/** The events of the cart, each with its skus and the number of its units. */
const events = () =>
  recordedCalls('analytics')
    .filter(({ operation }) => operation.endsWith('Cart'))
    .map(({ operation, args }) => {
      const [skus, units] = args as [string[], CartItemLocation[]];
      return `${operation} ${skus.join('+')} ${units.length}`;
    });
const times = (count: number, ...names: string[]) => Array<string[]>(count).fill(names).flat();

beforeEach(clearRecordedCalls);

describe('in an empty cart', () => {
  test.each<[string, AppThunk, string[]]>([
    [
      'each added unit is tracked as a first addition',
      addToCartAction({ sku: 'juice', location: {}, quantity: 3 }),
      times(3, 'trackFirstAddToCart juice 1', 'trackAddToCart juice 1'),
    ],
    [
      'a bulk addition is tracked as one first addition, then per unit',
      bulkAddToCartThunk({ bulkItems: { juice: [{}, {}, {}], soap: [{}] } }),
      [
        'trackFirstAddToCart juice+soap 4',
        ...times(3, 'trackAddToCart juice 1'),
        'trackAddToCart soap 1',
      ],
    ],
  ])('%s', (_case, action, expected) => {
    const { dispatch, getState } = openPricingShop();
    dispatch(action);
    expect(events()).toEqual(expected);
    expect(selectActivatedBundles(getState())).toEqual({ 'three-juices': { quantity: 1 } });
  });

  test('an addition from search carries the search attributes', () => {
    const meta = { searchQueryId: 'query', searchResultPosition: 3 };
    openPricingShop().dispatch(addToCartAction({ sku: 'soap', location: {}, meta }));
    const found = { 'Search Query Id': 'query', 'Search Result Position': 3 };
    expect(recordedCalls('analytics').map(({ args }) => args[3])).toEqual([found, found]);
  });
});

test.each([
  [
    'one unit',
    removeManualSingleSkuFromCartAction({ sku: 'juice', location: {} }) as never,
    ['trackRemoveFromCart juice 1'],
    0,
  ],
  [
    'units of several products',
    bulkRemoveFromCart({ bulkItems: { juice: { quantity: 2 }, soap: { quantity: 1 } } }),
    [...times(2, 'trackRemoveFromCart juice 1'), 'trackRemoveFromCart soap 1'],
    0,
  ],
  [
    'a whole product',
    removeSkuFromCart({ sku: 'soap' }),
    times(2, 'trackRemoveFromCart soap 2'),
    1,
  ],
  [
    'everything',
    clearCart(),
    ['trackRemoveFromCart juice 3', 'trackRemoveFromCart soap 2'],
    undefined,
  ],
])(
  '%s that leaves the cart is reported, and leaves its bundle',
  (_case, action, expected, left) => {
    const shop = openPricingShop();
    fillCart(shop, [
      { sku: 'juice', units: 3, bundleId: 'three-juices' },
      { sku: 'soap', units: 2 },
    ]);
    clearRecordedCalls();
    shop.dispatch(action);
    expect(events()).toEqual(expected);
    expect(selectActivatedBundles(shop.getState())['three-juices']?.quantity).toBe(left);
  },
);

test.each<[string, AppThunk | UnknownAction]>([
  ['one by one', removeManualSingleSkuFromCartAction({ sku: 'glass', location: {} })],
  ['as a whole', removeSkuFromCart({ sku: 'glass' })],
])('removing the last stock of a gift product activates its bundle: %s', (_way, remove) => {
  const shop = openPricingShop();
  fillCart(shop, [
    { sku: 'glass', units: 1 },
    { sku: 'wine', units: 1, bundleId: 'wine-and-glass' },
  ]);
  const gifts = () => selectQuantityFromBundleRewardsFromSku(shop.getState(), 'glass');
  expect(gifts()).toBe(0);
  shop.dispatch(remove as UnknownAction);
  expect(gifts()).toBe(1);
});
