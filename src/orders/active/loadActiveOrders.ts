import { OrderState, checkOrderStatus } from '@/api/parsers/orders/orderState';
import { fetchActiveOrders } from '@/api/services/order';
import { currentIntl } from '@/i18n/currentIntl';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { selectActiveOrdersMap, selectIsActiveOrderFetchStatusFull } from './activeOrdersSelectors';
import { activeOrdersLookup, setActiveOrdersMap } from './activeOrdersSlice';
import { fetchActiveOrderDetails } from './fetchActiveOrderDetails';
import { fetchActiveOrderStatus } from './fetchActiveOrderStatus';
import { formatArrival } from './formatArrival';
import { isInProgress } from './orderEnd';

/** Lists the orders in progress, and loads the details that are new, outdated or have failed. */
export const loadActiveOrders = activeOrdersLookup.implement(
  async (_, { dispatch, getState }) => {
    const before = selectActiveOrdersMap(getState());
    const { data } = await fetchActiveOrders();
    const known = selectActiveOrdersMap(getState());
    const activeOrdersList = (data?.getUserActiveOrders ?? []).map((row) => {
      const orderId = row.orderId ?? '';
      const { order, statuses } = known[orderId] ?? {};
      // The order's own status is newer when it has changed since the list was asked for. Only that
      // one tells whether the order is picked.
      const isOvertaken = statuses !== before[orderId]?.statuses;
      const latest = isOvertaken ? statuses : { pickedStatus: statuses?.pickedStatus, ...row };
      return {
        orderStatus: checkOrderStatus(latest) ?? order?.orderStatus ?? OrderState.Pending,
        orderId,
        totalAmount: row.totalAmount ?? 0,
        estimatedArrivalTime: formatArrival(currentIntl, row.estimatedArrivalTime),
      };
    });
    dispatch(setActiveOrdersMap({ activeOrdersList }));

    for (const [orderId, entry] of Object.entries(selectActiveOrdersMap(getState()))) {
      if (!isInProgress(entry)) continue;
      if (!selectIsActiveOrderFetchStatusFull(getState(), orderId))
        void dispatch(fetchActiveOrderDetails({ orderId }));
      if (entry.absences) void dispatch(fetchActiveOrderStatus({ orderId }));
    }
  },
  { condition: (_, { getState }) => selectIsLoggedIn(getState()) },
);
