import { expect, test } from 'vitest';
import { OrderState } from '@/api/parsers/orders/orderState';
import { isDueInHistory, isInProgress } from './orderEnd';

const { Placed, Delivered, DeliveryCancelled, PaymentPending, PaymentFailed } = OrderState;

test.each<[place: string, absences: number, orderStatus?: OrderState]>([
  ['in progress', 0, Placed],
  ['in progress', 0, Delivered],
  ['in progress', 1, Placed],
  ['in progress', 1, undefined],
  ['history', 1, Delivered],
  ['history', 1, DeliveryCancelled],
  ['history', 2, Placed],
  ['nowhere', 1, PaymentFailed],
  ['nowhere', 2, PaymentPending],
  ['nowhere', 2, undefined],
])('%s: an order missing from %i lists, last seen as %s', (place, absences, orderStatus) => {
  const order = { orderId: 'order', orderStatus };
  const entry = { fetchStatus: 'full', order, absences } as const;
  const shown = isInProgress(entry) ? 'in progress' : isDueInHistory(entry) ? 'history' : 'nowhere';
  expect(shown).toBe(place);
});
