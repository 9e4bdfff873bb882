import { parseOrderDetails } from '@/api/parsers/orders/orderDetails';
import { fetchOrderDetails } from '@/api/services/order';
import { selectHubCurrencyCode, selectHubId } from '@/state/hub/hubSelectors';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';

/** Does nothing without a hub. */
export const fetchActiveOrderDetails = createCustomerThunk(
  'activeOrders/fetchActiveOrderDetails',
  async ({ orderId }: { orderId: string }, { getState }) => {
    const { data } = await fetchOrderDetails(orderId, selectHubId(getState()));
    return parseOrderDetails(data, selectHubCurrencyCode(getState()));
  },
  { condition: (_, { getState }) => Boolean(selectHubId(getState())) },
);
