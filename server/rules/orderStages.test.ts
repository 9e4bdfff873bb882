// @vitest-environment node
import { expect, test } from 'vitest';
import { checkOrderStatus } from '@/api/parsers/orders/orderState';
import { type OrderStage, nextStage, statusTexts } from './orderStages.ts';

/** The status that the app derives at each stage of an order. */
function roadOf(isPaidAtDoor: boolean) {
  const states: (string | undefined)[] = [];
  let stage: OrderStage | undefined = 'paymentPending';
  while (stage) {
    states.push(checkOrderStatus(statusTexts(stage, isPaidAtDoor)));
    stage = nextStage(stage, isPaidAtDoor);
  }
  return states;
}

test('the app knows every state that an order passes through', () => {
  expect(roadOf(false)).toEqual([
    'Payment Pending',
    'Placed',
    'Preparing Order',
    'In Delivery',
    'Arrived',
    'Delivered',
    'Delivered',
  ]);
  expect(roadOf(true)).toEqual([
    'POS Processing',
    'POS Placed',
    'Preparing Order',
    'POS In Delivery',
    'Delivered',
    'Delivered',
  ]);
  const broken = (['paymentFailed', 'cancelled'] as const).map((stage) =>
    statusTexts(stage, false),
  );
  expect(broken.map(checkOrderStatus)).toEqual(['Payment Failed', 'Delivery Cancelled']);
});
