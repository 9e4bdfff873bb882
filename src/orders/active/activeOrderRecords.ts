import type { OrderDetails } from '@/api/parsers/orders/orderDetails';
import type { ClickToPayFlowStatus, OrderState } from '@/state/enums/enumerations';

export interface ActiveOrderSummary {
  orderStatus: OrderState;
  orderId: string;
  /** Formatted in the hub's currency. */
  totalAmount: string;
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
  clickToPay?: { payFlowStatus?: ClickToPayFlowStatus };
}

export interface ActiveOrdersState {
  /** By the order's full identifier. */
  activeOrdersMap: Record<string, ActiveOrderEntry>;
  activeOrdersLoading: boolean;
  hasListFailed: boolean;
  /** In milliseconds. */
  settings: { pollInterval: number };
}
