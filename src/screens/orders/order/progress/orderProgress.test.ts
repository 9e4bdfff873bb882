import { expect, test } from 'vitest';
import type { OrderState } from '@/api/parsers/orders/orderState';
import { currentIntl } from '@/i18n/currentIntl';
import { Colors } from '@/ui/theme';
import { getOrderStatusLabel } from '../../status/orderStatusTexts';
import { getOrderProgress } from './orderProgress';

const fills: Record<string, string> = {
  [Colors.accentPrimary500]: '=',
  [Colors.highlightPrimary300]: '~',
  [Colors.systemError300]: '!',
};

/** "O" is a lit step, "o" an unlit one, "X" and "x" a failure; each bar is two characters wide. */
function draw(orderStatus: OrderState, deliveryType: string, isPending = false): string {
  return getOrderProgress({ orderStatus, deliveryType, isPending })
    .map(({ displayedIcon, isReached, bar }) => {
      const step = displayedIcon.endsWith('fail') ? 'x' : 'o';
      const track = bar ? (fills[bar.color] ?? '?').repeat(bar.fill * 2).padEnd(2, '.') : '';
      return (isReached ? step.toUpperCase() : step) + track;
    })
    .join('');
}

test.each<[OrderState, string, string, string]>([
  ['Pending', 'INSTANT', 'o..o..o..o..o', ''],
  ['Payment Pending', 'INSTANT', 'O~.o..o..o..o', 'Payment Pending'],
  ['Payment Failed', 'INSTANT', 'x!!o..o..o..o', 'Payment Failed'],
  ['Paid', 'INSTANT', 'O=.o..o..o..o', 'Order received'],
  ['Placed', 'INSTANT', 'O==O=.o..o..o', 'Order placed'],
  ['Preparing Order', 'INSTANT', 'O==O=.o..o..o', 'Order placed'],
  ['In Delivery', 'INSTANT', 'O==O==O=.o..o', 'En route'],
  ['Arrived', 'INSTANT', 'O==O==O==O=.o', 'Rider arrived'],
  ['Delivered', 'INSTANT', 'O==O==O==O==O', 'Order delivered'],
  ['Order Cancelled', 'INSTANT', 'O==x!!o..o..o', 'Cancelled'],
  ['Delivery Cancelled', 'INSTANT', 'O==O==O==O!!X', 'Cancelled'],
  ['POS Processing', 'INSTANT', 'o=.o..o..o..o', 'Processing'],
  ['POS Placed', 'INSTANT', 'O==O=.o..o..o', 'Order placed'],
  ['POS In Delivery', 'INSTANT', 'O==O==O=.o..o', 'En route'],
  ['Paid', 'SCHEDULED', 'o..o..o..o..o', 'Order Scheduled'],
  ['Placed', 'SCHEDULED', 'O=.o..o..o..o', 'Order Scheduled'],
  ['Preparing Order', 'SCHEDULED', 'O==O=.o..o..o', 'Preparing your order'],
])('%s, %s: %s', (state, deliveryType, steps, label) => {
  expect(draw(state, deliveryType)).toBe(steps);
  expect(getOrderStatusLabel(currentIntl, state, deliveryType).label).toBe(label);
});

test('an order known to wait for its payment lights the first step before it has a state', () => {
  expect(draw('Pending', 'INSTANT', true)).toBe('O..o..o..o..o');
});
