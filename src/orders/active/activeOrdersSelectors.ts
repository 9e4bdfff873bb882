import { createSelector } from '@reduxjs/toolkit';
import { OrderState } from '@/api/parsers/orders/orderState';
import type { RootState } from '@/state/rootState';
import {
  type ActiveOrder,
  type ActiveOrderEntry,
  type ActiveOrdersState,
  ClickToPayFlowStatus,
  CurrentDeliveryModes,
} from './activeOrderRecords';
import { isDueInHistory, isInProgress } from './orderEnd';

export const selectPollInterval = (state: RootState) => state.activeOrders.settings.pollInterval;
export const selectActiveOrdersMap = (state: RootState) => state.activeOrders.activeOrdersMap;
export const selectActiveOrdersLoading = (state: RootState) =>
  state.activeOrders.activeOrdersLoading;

/** After a failure there may be orders, and nothing else asks until home or the orders are opened again. */
export const mayHaveOrders = ({ activeOrdersMap, hasListFailed }: ActiveOrdersState) =>
  hasListFailed || Object.values(activeOrdersMap).some(isInProgress);
export const selectMayHaveActiveOrders = (state: RootState) => mayHaveOrders(state.activeOrders);

/** `orderId` is the full identifier, here and below. */
export const selectActiveOrder = (state: RootState, orderId: string) =>
  selectActiveOrdersMap(state)[orderId];

export const selectIsWaitingClickToPayPaymentConfirmation = (state: RootState, orderId: string) =>
  selectActiveOrder(state, orderId)?.clickToPay?.payFlowStatus ===
  ClickToPayFlowStatus.WAITING_PAYMENT_CONFIRMATION;

export const selectIsActiveOrderFetchStatusFull = (state: RootState, orderId: string) =>
  selectActiveOrder(state, orderId)?.fetchStatus === 'full';

const selectOrdersThat = (isMeant: (entry: ActiveOrderEntry) => boolean) =>
  createSelector(selectActiveOrdersMap, (map) =>
    Object.values(map)
      .filter(isMeant)
      .flatMap(({ order }) => order ?? []),
  );

const selectOrders = selectOrdersThat(isInProgress);
/** Orders that have ended since the app was opened, whether the history has them yet or not. */
export const selectOrdersDueInHistory = selectOrdersThat(isDueInHistory);

/** Whether what is shown of the orders in progress may be old: the last request for it failed. */
export const selectAreActiveOrdersOutdated = ({ activeOrders }: RootState): boolean =>
  activeOrders.hasListFailed ||
  Object.values(activeOrders.activeOrdersMap).some(
    (entry) => entry.hasStatusFailed && isInProgress(entry),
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
