import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import type { ActiveOrder } from '@/orders/active/activeOrderRecords';

export type ListedOrder = ActiveOrder | HistoricalOrder;

/** An order placed a moment ago has neither its summary nor its details; only ended ones have ratings. */
export const isOrderDetailsData = (order: ListedOrder): order is ActiveOrder =>
  !('rating' in order);

/** Until the details arrive, `orderId` is the full identifier. */
export const fullIdOf = (order: Pick<ActiveOrder, 'orderId' | 'orderIdLong'>) =>
  order.orderIdLong ?? order.orderId;
