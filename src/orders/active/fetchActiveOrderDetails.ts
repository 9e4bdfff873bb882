import { parseOrderDetails } from '@/api/parsers/orders/orderDetails';
import { fetchOrderDetails } from '@/api/services/order';
import { createAppAsyncThunk } from '@/state/access';
import { selectHubCurrencyCode, selectHubId } from '@/state/hub/hubSelectors';
import { selectUserId } from '@/state/user/userSelectors';

/** Resolves to undefined without a hub, and when the customer has signed out meanwhile. */
export const fetchActiveOrderDetails = createAppAsyncThunk(
  'activeOrders/fetchActiveOrderDetails',
  async ({ orderId }: { orderId: string }, { getState }) => {
    const hubId = selectHubId(getState());
    if (!hubId) return undefined;
    const userId = selectUserId(getState());
    const { data } = await fetchOrderDetails(orderId, hubId);
    if (selectUserId(getState()) !== userId) return undefined;
    return parseOrderDetails(data, selectHubCurrencyCode(getState()));
  },
);
