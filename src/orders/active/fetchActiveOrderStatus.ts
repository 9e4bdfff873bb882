import { parseAndValidateOrderStatuses } from '@/api/parsers/orders/orderStatuses';
import { fetchOrderStatus } from '@/api/services/order';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';

/** Every order has a status, so a response without one counts as a failure. */
export const fetchActiveOrderStatus = createCustomerThunk(
  'activeOrders/fetchActiveOrderStatus',
  async ({ orderId }: { orderId: string }) => {
    const statuses = parseAndValidateOrderStatuses((await fetchOrderStatus(orderId)).data);
    if (!statuses) throw new Error('The response has no status');
    return statuses;
  },
);
