import { beforeEach, expect, test, vi } from 'vitest';
import { product } from '@/testing/products';
import type { Cart } from '../cartRecords';
import {
  cartVarAdjustQuantitiesForInventory,
  cartVarFilterUnavailableStaticSkus,
} from './catalogueAdjustments';

const onRemove = vi.fn<(sku: string, units: object[]) => void>();
const context = {
  secondaryProductBundleRequirements: { grill: { charcoal: 1, sausage: 1 } },
  getBundleId: (sku: string) => (sku === 'sausage' ? 'sausages' : ''),
  onRemove,
};
beforeEach(() => onRemove.mockClear());

const inGrill = () => ({ bundleId: 'grill' });

test('a product that is gone is removed with one event, and the rest of its bundle is retagged', () => {
  const cart: Cart = {
    charcoal: [inGrill(), inGrill()],
    sausage: [inGrill(), inGrill()],
    milk: [{}],
  };
  const outcome = cartVarFilterUnavailableStaticSkus(cart, { sausage: {}, milk: {} }, context);
  expect(outcome).toEqual({
    cart: { sausage: [{ bundleId: 'sausages' }, { bundleId: 'sausages' }], milk: [{}] },
    hasBeenUpdated: true,
  });
  expect(onRemove.mock.calls).toEqual([['charcoal', [inGrill(), inGrill()]]]);
});

test.each<[string, Cart, number | null | 'hidden', Cart, number]>([
  ['enough stock', { milk: [{}, {}] }, 2, { milk: [{}, {}] }, 0],
  [
    'too little',
    { milk: [{ bundleId: '' }, { topSortRank: 1 }] },
    1,
    { milk: [{ topSortRank: 1 }] },
    1,
  ],
  ['none', { milk: [{}, {}, {}] }, 0, {}, 3],
  ['none, and so hidden near its date', { milk: [{}] }, 'hidden', {}, 1],
  ['an unknown number', { milk: [{}] }, null, {}, 0],
])('with %s', (_case, cart, quantity, left, removals) => {
  const lookup = (sku: string) => (quantity === 'hidden' ? undefined : product(sku, { quantity }));
  expect(cartVarAdjustQuantitiesForInventory(cart, lookup, {}, context)).toEqual({
    cart: left,
    hasBeenAdjusted: removals > 0,
  });
  expect(onRemove).toHaveBeenCalledTimes(removals);
});
