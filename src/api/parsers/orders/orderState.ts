import type { ValueOf } from '@/lib/namesAsValues';

/** How the app sees an order, reduced from its statuses on the server. */
export const OrderState = {
  Pending: 'Pending',
  Paid: 'Paid',
  Placed: 'Placed',
  Fulfilled: 'Fulfilled',
  Cancelled: 'Cancelled',
  InDelivery: 'In Delivery',
  Arrived: 'Arrived',
  Delivered: 'Delivered',
  OrderCancelled: 'Order Cancelled',
  DeliveryCancelled: 'Delivery Cancelled',
  PaymentPending: 'Payment Pending',
  PaymentFailed: 'Payment Failed',
  POSProcessing: 'POS Processing',
  POSPlaced: 'POS Placed',
  POSInDelivery: 'POS In Delivery',
  PreparingOrder: 'Preparing Order',
} as const;
export type OrderState = ValueOf<typeof OrderState>;

const PENDING_STATES: OrderState[] = [OrderState.Pending, OrderState.PaymentPending];
const TERMINAL_STATES: OrderState[] = [
  OrderState.Delivered,
  OrderState.Cancelled,
  OrderState.DeliveryCancelled,
  OrderState.PaymentFailed,
  OrderState.OrderCancelled,
];

export const isPendingState = (state: OrderState): boolean => PENDING_STATES.includes(state);
export const isTerminalState = (state: OrderState): boolean => TERMINAL_STATES.includes(state);

interface Statuses {
  financialStatus?: string | null;
  fulfillmentStatus?: string | null;
  deliveryStatus?: string | null;
  pickedStatus?: string | null;
}

/** The values of each status that a rule matches; an omitted status matches anything. */
type Conditions = { [Status in keyof Statuses]?: string[] };

const PAID = { financialStatus: ['Paid', 'Authorized'] };
const PENDING = { financialStatus: ['PENDING', 'Waiting'] };
const FAILED = { financialStatus: ['Cancelled', 'Failed'] };
const TO_PAY_AT_DOOR = { financialStatus: ['PAY_AT_DOOR'] };
const UNPAID_AT_DOOR = { financialStatus: ['PAY_AT_DOOR', 'FAILED_AT_DOOR'] };
const AT_DOOR = {
  financialStatus: [
    'PAID_AT_DOOR',
    'FAILED_AT_DOOR',
    'PAY_AT_DOOR',
    'Refunded',
    'Partially Refunded',
  ],
};
const PAID_AND_OPEN = { ...PAID, fulfillmentStatus: ['Open'] };
const PAID_AND_ENDED = { ...PAID, fulfillmentStatus: ['Closed', 'Cancelled'] };
const PICKED = { deliveryStatus: ['Pending'], pickedStatus: ['Picked'] };

/** The first matching rule wins. */
const rules: [conditions: Conditions, state: OrderState | undefined][] = [
  [{ ...TO_PAY_AT_DOOR, deliveryStatus: [''] }, OrderState.POSProcessing],
  [{ ...TO_PAY_AT_DOOR, ...PICKED }, OrderState.PreparingOrder],
  [{ ...TO_PAY_AT_DOOR, deliveryStatus: ['Pending'] }, OrderState.POSPlaced],
  [{ ...UNPAID_AT_DOOR, deliveryStatus: ['In Delivery'] }, OrderState.POSInDelivery],
  [{ financialStatus: ['PAID_AT_DOOR'], deliveryStatus: ['In Delivery'] }, OrderState.InDelivery],
  [{ ...AT_DOOR, deliveryStatus: ['Delivered'] }, OrderState.Delivered],
  [{ ...AT_DOOR, deliveryStatus: ['Cancelled'] }, OrderState.DeliveryCancelled],
  [{ ...AT_DOOR, fulfillmentStatus: ['Cancelled'] }, OrderState.DeliveryCancelled],
  [PENDING, OrderState.PaymentPending],
  [{ ...PAID_AND_OPEN, deliveryStatus: ['In Delivery'] }, OrderState.InDelivery],
  [{ ...PAID_AND_OPEN, ...PICKED }, OrderState.PreparingOrder],
  [{ ...PAID_AND_OPEN, deliveryStatus: ['Pending'] }, OrderState.Placed],
  [{ ...PAID_AND_OPEN, deliveryStatus: ['Arrived'] }, OrderState.Arrived],
  [{ ...PAID_AND_OPEN, deliveryStatus: ['Delivered'] }, OrderState.Delivered],
  [{ ...PAID_AND_OPEN, deliveryStatus: ['Cancelled'] }, OrderState.DeliveryCancelled],
  [PAID_AND_OPEN, undefined],
  [{ ...PAID, fulfillmentStatus: ['Fulfilled'] }, OrderState.Delivered],
  [
    { ...PAID_AND_ENDED, deliveryStatus: ['In Delivery', 'Cancelled'] },
    OrderState.DeliveryCancelled,
  ],
  [PAID_AND_ENDED, OrderState.OrderCancelled],
  [{ ...FAILED, fulfillmentStatus: ['Cancelled'] }, OrderState.OrderCancelled],
  [FAILED, OrderState.PaymentFailed],
  [PAID, OrderState.Paid],
];

/** Reduces an order's raw statuses to one state; undefined when no rule matches. */
export function checkOrderStatus(statuses?: Statuses | null): OrderState | undefined {
  if (!statuses) return undefined;
  const holds = (conditions: Conditions) =>
    (Object.keys(conditions) as (keyof Conditions)[]).every((status) =>
      conditions[status]?.includes(statuses[status] ?? ''),
    );
  return rules.find(([conditions]) => holds(conditions))?.[1];
}

/** Whether the rider is still to be paid, by card. */
export const isToPayAtDoor = (statuses?: Statuses): boolean =>
  UNPAID_AT_DOOR.financialStatus.includes(statuses?.financialStatus ?? '');
