import { createSelector } from '@reduxjs/toolkit';
import { OrderState } from '@/api/parsers/orders/orderState';
import type { RootState } from '@/state/rootState';
import {
  type ActiveOrder,
  type ActiveOrdersState,
  ClickToPayFlowStatus,
  CurrentDeliveryModes,
} from './activeOrderRecords';

export const selectPollInterval = (state: RootState) => state.activeOrders.settings.pollInterval;
export const selectActiveOrdersMap = (state: RootState) => state.activeOrders.activeOrdersMap;
export const selectActiveOrdersLoading = (state: RootState) =>
  state.activeOrders.activeOrdersLoading;

/** After a failure there may be orders, and nothing else asks until home is focused again. */
export const mayHaveOrders = ({ activeOrdersMap, hasListFailed }: ActiveOrdersState) =>
  hasListFailed || Object.keys(activeOrdersMap).length > 0;
export const selectMayHaveActiveOrders = (state: RootState) => mayHaveOrders(state.activeOrders);

/** `orderId` is the full identifier, here and below. */
export const selectActiveOrder = (state: RootState, orderId: string) =>
  selectActiveOrdersMap(state)[orderId];

export const selectIsWaitingClickToPayPaymentConfirmation = (state: RootState, orderId: string) =>
  selectActiveOrder(state, orderId)?.clickToPay?.payFlowStatus ===
  ClickToPayFlowStatus.WAITING_PAYMENT_CONFIRMATION;

export const selectIsActiveOrderFetchStatusFull = (state: RootState, orderId: string) =>
  selectActiveOrder(state, orderId)?.fetchStatus === 'full';

const selectOrders = createSelector(selectActiveOrdersMap, (map) =>
  Object.values(map).flatMap(({ order }) => order ?? []),
);

const isScheduled = (order: ActiveOrder) => order.deliveryType === CurrentDeliveryModes.SCHEDULED;

/** An order counts as instant until its details have arrived. */
export const selectActiveOrdersList = createSelector(selectOrders, (orders) => ({
  instantOrders: orders.filter((order) => !isScheduled(order)),
  scheduledOrders: orders.filter(isScheduled),
}));

export const selectActiveOrdersCount = (state: RootState) => selectOrders(state).length;

export const selectActiveCanceledOrderCount = createSelector(
  selectOrders,
  (orders) =>
    orders.filter(({ orderStatus }) => orderStatus === OrderState.DeliveryCancelled).length,
);
