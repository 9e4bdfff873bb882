/*
 * Adds six units of one product and removes five again, and notes after which changes analytics
 * hears of the bundle, and by which call.
 */
import { expect, test } from 'vitest';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { openPricingShop } from '@/testing/pricingShop';
import { addToCartAction, removeManualSingleSkuFromCartAction } from '../cartActions';

/**
 * Each expected entry joins the number of units after the change with the operation that was
 * called.
 */
const [begins, grows] = ['trackBundleTriggered', 'trackIncreasedBundleSize'];

test.each([
  [
    'a bundle whenever its activation count changes',
    { sku: 'juice', bundleId: 'three-juices' },
    [`3 ${begins}`, `6 ${begins}`, `5 ${begins}`],
  ],
  [
    'a progressive bundle when it activates, then when its tier changes',
    { sku: 'water', bundleId: 'more-water' },
    [`2 ${begins}`, `3 ${grows}`, `5 ${grows}`, `4 ${grows}`, `2 ${grows}`],
  ],
])('analytics tracks %s', (_case, { sku, bundleId }, expected) => {
  const { dispatch } = openPricingShop();
  const add = () => dispatch(addToCartAction({ sku, location: {} }));
  const remove = () => dispatch(removeManualSingleSkuFromCartAction({ sku, location: {} }));
  const reports: string[] = [];
  let units = 0;
  for (const change of [add, add, add, add, add, add, remove, remove, remove, remove, remove]) {
    // Clearing the record first ties each call to the change that caused it.
    clearRecordedCalls();
    change();
    units += change === add ? 1 : -1;
    for (const { operation, args } of recordedCalls('analytics')) {
      if (!operation.includes('Bundle')) continue;
      expect(args).toMatchObject([{ 'Bundle ID': [bundleId], 'User Segment Targeted': [] }]);
      reports.push(`${units} ${operation}`);
    }
  }
  // Three juices make one activation and six make two; going back to five reports again. Falling
  // to two ends the bundle, which is not reported.
  expect(reports).toEqual(expected);
});
