import { OrderState, checkOrderStatus } from '@/api/parsers/orders/orderState';
import { fetchActiveOrders } from '@/api/services/order';
import { currentIntl } from '@/i18n/currentIntl';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { selectIsActiveOrderFetchStatusFull } from './activeOrdersSelectors';
import { activeOrdersLookup, setActiveOrdersMap } from './activeOrdersSlice';
import { fetchActiveOrderDetails } from './fetchActiveOrderDetails';

/** Lists the orders in progress, and loads the details that are new, outdated or have failed. */
export const loadActiveOrders = activeOrdersLookup.implement(
  async (_, { dispatch, getState }) => {
    const { data } = await fetchActiveOrders();
    const activeOrdersList = (data?.getUserActiveOrders ?? []).map((row) => ({
      orderStatus: checkOrderStatus(row) ?? OrderState.Pending,
      orderId: row.orderId ?? '',
      totalAmount: row.totalAmount ?? 0,
      estimatedArrivalTime: row.estimatedArrivalTime
        ? currentIntl.formatTime(row.estimatedArrivalTime, { hour: 'numeric', minute: '2-digit' })
        : '',
    }));
    dispatch(setActiveOrdersMap({ activeOrdersList }));
    for (const { orderId } of activeOrdersList) {
      if (!selectIsActiveOrderFetchStatusFull(getState(), orderId))
        void dispatch(fetchActiveOrderDetails({ orderId }));
    }
  },
  { condition: (_, { getState }) => selectIsLoggedIn(getState()) },
);
