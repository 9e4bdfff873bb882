import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import type { ActiveOrder } from '@/orders/active/activeOrderRecords';

export type ListedOrder = ActiveOrder | HistoricalOrder;

/** An order placed a moment ago has its details before it has a summary with `totalAmount`. */
export const isOrderDetailsData = (order: ListedOrder): order is ActiveOrder =>
  'totalAmount' in order || 'orderIdLong' in order;

/** Until the details arrive, `orderId` is the full identifier. */
export const fullIdOf = (order: Pick<ActiveOrder, 'orderId' | 'orderIdLong'>) =>
  order.orderIdLong ?? order.orderId;
