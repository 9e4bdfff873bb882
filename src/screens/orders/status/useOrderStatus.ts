import { useEffect, useEffectEvent, useState } from 'react';
import { useOrderStatusLazyQuery, usePaymentStatusQuery } from '@/api/operations.generated';
import { checkOrderStatus } from '@/api/parsers/orders/orderState';
import { parseAndValidateOrderStatuses } from '@/api/parsers/orders/orderStatuses';
import { BillStatus } from '@/checkout/payments/paymentResults';
import type { ActiveOrder } from '@/orders/active/activeOrderRecords';
import { selectActiveOrder } from '@/orders/active/activeOrdersSelectors';
import { fetchActiveOrderDetails } from '@/orders/active/fetchActiveOrderDetails';
import { getState, useAppDispatch, useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import {
  isPendingState,
  useClickToPayOrderController,
  useIsWaitingForConfirmation,
  useResetClickToPayStatusAfterWaitingPaymentConfirming,
} from './clickToPay';

const POLL_INTERVAL_MS = 20_000;
const CONFIRMATION_POLL_INTERVAL_MS = 2000;

const NO_DETAILS: Partial<ActiveOrder> = {};

interface OrderStatusOptions {
  /** The full identifier; nothing is requested while it is empty. */
  orderId: string;
  /** Whether the order waits for its payment, until its status says so. */
  isPending?: boolean;
}

/** Follows one order while mounted: polls its status and payment, and loads its details. */
export function useOrderStatus({ orderId, isPending = false }: OrderStatusOptions) {
  const dispatch = useAppDispatch();
  const isWaiting = useIsWaitingForConfirmation(orderId);
  const polling = {
    fetchPolicy: 'no-cache',
    pollInterval: isWaiting ? CONFIRMATION_POLL_INTERVAL_MS : POLL_INTERVAL_MS,
  } as const;
  const [loadStatus, status] = useOrderStatusLazyQuery({
    ...polling,
    variables: { orderId },
    // Details that failed to load would otherwise stay missing until the customer pulls to refresh.
    onCompleted: () => {
      const { fetchStatus } = selectActiveOrder(getState(), orderId) ?? {};
      if (fetchStatus === 'fetching more failed')
        void dispatch(fetchActiveOrderDetails({ orderId }));
    },
    onError: (error) => LOG.warn('Error while fetching order status data', error),
  });
  const payment = usePaymentStatusQuery({
    ...polling,
    variables: { uuid: orderId },
    skip: !orderId,
  });

  const [hasLoaded, setHasLoaded] = useState(false);
  const load = () =>
    Promise.allSettled([
      loadStatus(),
      dispatch(fetchActiveOrderDetails({ orderId })),
      payment.refetch(),
    ]).then(() => setHasLoaded(true));
  const loadLatest = useEffectEvent(load);
  useEffect(() => {
    if (orderId) void loadLatest();
  }, [orderId, isWaiting]);

  const [isRefreshingOrder, setIsRefreshingOrder] = useState(false);
  function refreshOrderData() {
    if (!orderId) return;
    setIsRefreshingOrder(true);
    void load().then(() => setIsRefreshingOrder(false));
  }

  const orderStatusPayload = parseAndValidateOrderStatuses(status.data);
  const orderStatus = checkOrderStatus(orderStatusPayload);
  const paymentStatus = payment.data?.paymentStatus ?? undefined;
  const pixQr = paymentStatus?.qrCode ?? undefined;
  const clickToPay = useClickToPayOrderController({ paymentStatus });
  useResetClickToPayStatusAfterWaitingPaymentConfirming({ orderState: orderStatus });

  return {
    ...clickToPay,
    orderStatus,
    orderStatusPayload,
    orderDetails: useOrderDetails(orderId),
    isPending: orderStatus ? isPendingState(orderStatus) : isPending,
    pixQr,
    shouldShowPixQrCode:
      Boolean(pixQr?.code) && paymentStatus?.paymentStatus === BillStatus.WAITING,
    refreshOrderData,
    isInitialLoading: Boolean(orderId) && !hasLoaded,
    isRefreshingOrder,
  };
}

/** An order that ends loses its entry in the store; a screen that shows it keeps the details. */
function useOrderDetails(orderId: string): Partial<ActiveOrder> {
  const entry = useAppSelector((state) => selectActiveOrder(state, orderId));
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const details = entry?.fetchStatus === 'full' ? entry.order : undefined;
  const [last, setLast] = useState(details);
  if (details && details !== last) setLast(details);

  const hasEnded = !entry && isLoggedIn && last?.orderIdLong === orderId;
  return (hasEnded ? last : details) ?? NO_DETAILS;
}
