import { NetworkStatus } from '@apollo/client';
import { useEffect, useState } from 'react';
import { useOrderStatusQuery, usePaymentStatusQuery } from '@/api/operations.generated';
import { checkOrderStatus } from '@/api/parsers/orders/orderState';
import { parseAndValidateOrderStatuses } from '@/api/parsers/orders/orderStatuses';
import { BillStatus } from '@/checkout/payments/paymentResults';
import { usePoll } from '@/lib/usePoll';
import { useOnFocus } from '@/navigation/useOnFocus';
import type { ActiveOrder } from '@/orders/active/activeOrderRecords';
import { selectActiveOrder } from '@/orders/active/activeOrdersSelectors';
import { fetchActiveOrderDetails } from '@/orders/active/fetchActiveOrderDetails';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { useRequest } from '@/state/useRequest';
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
  const isFollowing = useAppSelector(selectIsLoggedIn) && Boolean(orderId);
  const isWaiting = useIsWaitingForConfirmation(orderId);
  const polling = {
    skip: !isFollowing,
    fetchPolicy: 'no-cache',
    pollInterval: isWaiting ? CONFIRMATION_POLL_INTERVAL_MS : POLL_INTERVAL_MS,
    // The customer may return from paying.
    refetchOnFocus: true,
  } as const;
  const status = useOrderStatusQuery({ ...polling, variables: { orderId } });
  const payment = usePaymentStatusQuery({ ...polling, variables: { uuid: orderId } });
  const details = useOrderDetails(orderId, isFollowing);
  useEffect(() => {
    if (status.error) LOG.warn('Error while fetching order status data', status.error);
  }, [status.error]);

  const [refreshOrderData, isRefreshingOrder] = useRequest(() =>
    Promise.all([status.refetch(), payment.refetch(), details.load()]),
  );
  const isLoading =
    details.isLoading ||
    [status, payment].some(({ networkStatus }) => networkStatus === NetworkStatus.loading);
  const [hasLoaded, setHasLoaded] = useState(false);
  if (isFollowing && !isLoading && !hasLoaded) setHasLoaded(true);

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
    orderDetails: details.order ?? NO_DETAILS,
    isPending: orderStatus ? isPendingState(orderStatus) : isPending,
    pixQr,
    shouldShowPixQrCode:
      Boolean(pixQr?.code) && paymentStatus?.paymentStatus === BillStatus.WAITING,
    refreshOrderData,
    isInitialLoading: isFollowing && !hasLoaded,
    isRefreshingOrder,
  };
}

/** The last details stay until newer ones arrive, also once the order has ended and left the store. */
function useOrderDetails(orderId: string, isFollowing: boolean) {
  const dispatch = useAppDispatch();
  const entry = useAppSelector((state) => selectActiveOrder(state, orderId));
  const load = () => (isFollowing ? dispatch(fetchActiveOrderDetails({ orderId })) : undefined);
  useOnFocus(() => void load(), isFollowing);
  usePoll(
    () => void load(),
    entry?.fetchStatus === 'fetching more failed' ? POLL_INTERVAL_MS : null,
  );

  const [last, setLast] = useState<ActiveOrder>();
  const newest = entry?.order?.orderIdLong ? entry.order : last;
  const order = isFollowing ? newest : undefined;
  if (order !== last) setLast(order);
  return { order, load, isLoading: entry?.fetchStatus === 'fetching more' };
}
