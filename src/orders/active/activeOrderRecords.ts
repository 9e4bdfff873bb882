import type { OrderDetails } from '@/api/parsers/orders/orderDetails';
import type { OrderState } from '@/api/parsers/orders/orderState';
import type { OrderStatuses } from '@/api/parsers/orders/orderStatuses';
import { type ValueOf, namesAsValues } from '@/lib/namesAsValues';

/** How one order is delivered; what a hub offers is in `DeliveryModes`. */
export const CurrentDeliveryModes = namesAsValues('INSTANT', 'SCHEDULED');
export type CurrentDeliveryModes = ValueOf<typeof CurrentDeliveryModes>;

/** The waiting status is 0, so compare with it instead of testing for truthiness. */
export const ClickToPayFlowStatus = { WAITING_PAYMENT_CONFIRMATION: 0 } as const;
export type ClickToPayFlowStatus = ValueOf<typeof ClickToPayFlowStatus>;

export interface ActiveOrderSummary {
  orderStatus: OrderState;
  orderId: string;
  /** In the order's currency, which only the details tell: show their `orderTotal`. */
  totalAmount: number;
  /** Hour and minute; empty when unknown. */
  estimatedArrivalTime: string;
}

/**
 * The summary, the details, or both. Once the details have arrived `orderId` is the short number,
 * and the full identifier is `orderIdLong`.
 */
export type ActiveOrder = Partial<ActiveOrderSummary & OrderDetails> & { orderId: string };

export interface ActiveOrderEntry {
  fetchStatus: 'partial' | 'fetching more' | 'full' | 'fetching more failed';
  /** Absent when a details request created the entry and has not succeeded yet. */
  order?: ActiveOrder;
  /** The last response about this order's status, from which `order.orderStatus` is reduced. */
  statuses?: OrderStatuses;
  /** Whether the last request for `statuses` failed; undefined until the first has ended. */
  hasStatusFailed?: boolean;
  /** How many lists in a row have lacked the order, counted up to 2; absent before the first list. */
  absences?: number;
  clickToPay?: { payFlowStatus?: ClickToPayFlowStatus };
}

export interface ActiveOrdersState {
  /** By the order's full identifier. Those that have ended stay until the customer signs out. */
  activeOrdersMap: Record<string, ActiveOrderEntry>;
  activeOrdersLoading: boolean;
  /** Whether the last request for the list failed; undefined until the first has ended. */
  hasListFailed?: boolean;
  /** In milliseconds. */
  settings: { pollInterval: number };
}
