import {
  type OrderStatuses,
  parseAndValidateOrderStatuses,
} from '@/api/parsers/orders/orderStatuses';
import { fetchOrderStatus } from '@/api/services/order';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import { selectActiveOrder } from './activeOrdersSelectors';

/** Every order has a status, so a response without one counts as a failure. */
export const fetchActiveOrderStatus = createCustomerThunk(
  'activeOrders/fetchActiveOrderStatus',
  async ({ orderId }: { orderId: string }, { getState }) => {
    const stateNow = () => selectActiveOrder(getState(), orderId)?.order?.orderStatus;
    let stateBefore: ReturnType<typeof stateNow>;
    let statuses: OrderStatuses | undefined;
    do {
      stateBefore = stateNow();
      statuses = parseAndValidateOrderStatuses((await fetchOrderStatus(orderId)).data);
      // Where the order has moved on meanwhile, this response may be older.
    } while (stateBefore && stateBefore !== stateNow());
    if (!statuses) throw new Error('The response has no status');
    return statuses;
  },
);
