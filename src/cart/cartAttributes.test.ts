import { expect, test } from 'vitest';
import { createStore } from '@/testing/createStore';
import { fillCart, openPricingShop } from '@/testing/pricingShop';
import { fillShelves, product } from '@/testing/products';
import { getBundleAttributes } from './bundles/bundleAttributes';
import {
  getCartPromoStatusAttributes,
  getCheckoutProgressStatusAttributes,
} from './cartAttributes';
import type { CartSliceState } from './cartRecords';

test('only the units that a bundle uses meet its condition and get its price', () => {
  fillCart(openPricingShop(), [{ sku: 'juice', units: 4, bundleId: 'three-juices' }]);
  expect(getBundleAttributes(['juice', 'soap', 'juice', 'juice', 'juice'])).toMatchObject({
    'Bundle ID': ['three-juices', '', 'three-juices', 'three-juices', 'three-juices'],
    'Bundle Condition Met': [true, false, true, true, false],
    'Bundle Discount Percent': [20, null, 20, 20, 20],
    'Bundle Price': [8, null, 8, 8, null],
  });
});

test.each([
  [2, true],
  [3, false],
])('for a cart action, %i units of the 2 needed meet the condition: %s', (units, isMet) => {
  fillCart(openPricingShop(), [{ sku: 'yogurt', units, bundleId: 'yogurt-and-granola' }]);
  expect(getBundleAttributes(['yogurt'], [], true)).toMatchObject({
    'Bundle Condition Met': [isMet],
    'Bundle Gift SKU': ['granola'],
    'Bundle Gift SKU Quantity': ['1'],
  });
});

test('a secondary product belongs to a bundle only through its tag', () => {
  fillCart(openPricingShop(), [
    { sku: 'charcoal', units: 1, bundleId: 'barbecue' },
    { sku: 'sausage', units: 2, bundleId: 'barbecue' },
  ]);
  expect(getBundleAttributes(['sausage', 'sausage'], [{ bundleId: 'barbecue' }, {}])).toMatchObject(
    {
      'Bundle ID': ['barbecue', ''],
      'Bundle Price': [13.6, null],
    },
  );
});

const capErrors = JSON.stringify([{ type: 'Misc', title: 'MaxCap', details: '0.3' }]);
const messages = [{ type: 'Fail', externalErrorMessages: capErrors }] as CartSliceState['messages'];

test.each<[string, Partial<CartSliceState>]>([
  [
    'Not valid due to max cap',
    { voucher: 'A', maxDiscountCap: 0.3, messages, errorsVisible: true },
  ],
  ['Partially Applied', { voucher: 'A', maxDiscountCap: 0.3, messages, errorsVisible: false }],
  ['Active', { voucher: 'A' }],
  ['No promo code', {}],
])('the promo status "%s"', (status, cart) => {
  createStore({ cart });
  expect(getCartPromoStatusAttributes()).toEqual({ 'Promo Status': status });
});

test.each([
  [true, 2, { 'MOV Tier Reached': false, 'Delivery Fee Tier Reached': 9 }],
  [true, 5, { 'MOV Tier Reached': true, 'Delivery Fee Tier Reached': 5 }],
  [false, 3, { 'MOV Tier Reached': true }],
])('the progress with fee tiers %s and %i units at 10', (isEnabled, units, expected) => {
  const featureFlags = {
    showMovProgressBar: { isEnabled: true, metadata: { movValue: '30' } },
    showMovDeliveryIntervals: { isEnabled },
  };
  const deliveryConfiguration = { value: 9, movDeliveryIntervals: '50', aboveMOVIntervals: '5' };
  const store = createStore({ session: { featureFlags }, hub: { deliveryConfiguration } });
  fillShelves(store.dispatch, [product('milk')]);
  fillCart(store, [{ sku: 'milk', units }]);
  expect(getCheckoutProgressStatusAttributes()).toStrictEqual(expected);
});
