// @vitest-environment node
import { expect, test } from 'vitest';
import { checkOrderStatus } from '@/api/parsers/orders/orderState';
import { runCommand } from '../../control/createControlHandler.ts';
import { openSession } from '../../testing/customers.ts';
import { placeOrder } from '../../testing/orders.ts';
import { MINUTE_MS, nowOf } from '../../world/clock.ts';
import { abortOrder, advanceOrder } from '../../world/orderLifecycle.ts';
import { waitingPixCodeOf } from '../../world/orders.ts';
import { hubOf } from '../../world/shop.ts';
import { createWorld } from '../../world/world.ts';
import { toStatusRecord } from './orderRecords.ts';

/**
 * Passing 'PIX' leaves the order waiting for its payment; otherwise it is already paid.
 */
function worldWithOrder(waitsFor?: 'PIX') {
  const world = createWorld();
  return { world, order: placeOrder(world, openSession(world, 'Ana').person.id, waitsFor) };
}

test.each([
  [false, 'Order Cancelled'],
  [true, 'Delivery Cancelled'],
])('a cancellation after picking (%s) reads "%s"', (isPicked, state) => {
  const { world, order } = worldWithOrder();
  // One step takes the order past picking, so the cancellation falls into a later stage and gets
  // the other text.
  if (isPicked) advanceOrder(world, order);
  abortOrder(world, order);
  // The server's record goes through the client's own parser, so the test fails if the two sides
  // disagree about the texts.
  expect(checkOrderStatus(toStatusRecord(order))).toBe(state);
});

test('the arrival time counts from the payment, and a PIX code pays only once', () => {
  const { world, order } = worldWithOrder('PIX');
  // The code is read while it is still waiting, since it is needed again after the payment.
  const code = waitingPixCodeOf(order);
  expect(toStatusRecord(order).estimatedArrivalTime).toBeUndefined();

  // Eight minutes pass before the payment, so an arrival counted from the order's creation would
  // come out far too early.
  runCommand(world, 'advance-clock', { minutes: 8 });
  runCommand(world, 'pay-pix', { code });
  const expected = nowOf(world) + hubOf(world, order.hubId).eta.mins * MINUTE_MS;
  // The estimate must stay fixed while the clock moves on after the payment.
  runCommand(world, 'advance-clock', { minutes: 1 });
  const arrival = Date.parse(toStatusRecord(order).estimatedArrivalTime || '');
  // `Date` is not frozen in this test, so the tolerance absorbs the real time that passes between
  // the calls.
  expect(Math.abs(arrival - expected)).toBeLessThan(5000);
  expect(() => runCommand(world, 'pay-pix', { code })).toThrow('unknown, paid or expired');
});
