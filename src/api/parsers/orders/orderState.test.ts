/*
 * Checks how four separate statuses of an order (payment, fulfilment, delivery and picking)
 * combine into the one state that is reported. The table pins down which status wins when they
 * disagree, and which combinations give no state.
 */
import { expect, test } from 'vitest';
import { checkOrderStatus } from './orderState';

// A waiting payment outweighs a cancelled, delivered order, and "Fulfilled" outweighs a cancelled
// delivery. "Picked" turns a pending delivery into preparation. The last row shows that case
// matters: "PAID" is not "Paid".
test.each([
  // financial, fulfilment, delivery, picked
  ['PAY_AT_DOOR', '', '', '', 'POS Processing'],
  ['PAY_AT_DOOR', 'Open', 'Pending', 'Picked', 'Preparing Order'],
  ['PAY_AT_DOOR', 'Open', 'Pending', '', 'POS Placed'],
  ['PAY_AT_DOOR', 'Open', 'Arrived', '', undefined],
  ['FAILED_AT_DOOR', 'Open', 'In Delivery', '', 'POS In Delivery'],
  ['PAID_AT_DOOR', 'Open', 'In Delivery', '', 'In Delivery'],
  ['Partially Refunded', 'Fulfilled', 'Delivered', '', 'Delivered'],
  ['Refunded', 'Cancelled', 'Pending', '', 'Delivery Cancelled'],
  ['Waiting', 'Cancelled', 'Delivered', '', 'Payment Pending'],
  ['Paid', 'Open', 'Pending', 'Picked', 'Preparing Order'],
  ['Authorized', 'Open', 'Pending', '', 'Placed'],
  ['Paid', 'Open', 'Arrived', '', 'Arrived'],
  ['Paid', 'Open', '', '', undefined],
  ['Paid', 'Fulfilled', 'Cancelled', '', 'Delivered'],
  ['Paid', 'Cancelled', 'In Delivery', '', 'Delivery Cancelled'],
  ['Authorized', 'Closed', 'Delivered', '', 'Order Cancelled'],
  ['Failed', 'Cancelled', '', '', 'Order Cancelled'],
  ['Cancelled', 'Open', '', '', 'Payment Failed'],
  ['Paid', '', '', '', 'Paid'],
  ['PAID', 'Open', 'Pending', '', undefined],
])(
  'paid %s, fulfilled %s, delivered %s, picked %s: %s',
  (financialStatus, fulfillmentStatus, deliveryStatus, pickedStatus, state) => {
    expect(
      checkOrderStatus({ financialStatus, fulfillmentStatus, deliveryStatus, pickedStatus }),
    ).toBe(state);
  },
);

test('an order of which nothing is known has no state', () => {
  expect(checkOrderStatus(undefined)).toBeUndefined();
  // Statuses left out count like the empty texts in the first row of the table.
  expect(checkOrderStatus({ financialStatus: 'PAY_AT_DOOR' })).toBe('POS Processing');
});
