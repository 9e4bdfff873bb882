import { NetworkStatus } from '@apollo/client';
import { useState } from 'react';
import { usePaymentStatusQuery } from '@/api/operations.generated';
import { OrderState, isPendingState, isTerminalState } from '@/api/parsers/orders/orderState';
import { BillStatus } from '@/checkout/payments/paymentResults';
import { usePoll } from '@/lib/usePoll';
import { useOnFocus } from '@/navigation/useOnFocus';
import type { ActiveOrder } from '@/orders/active/activeOrderRecords';
import { selectActiveOrder } from '@/orders/active/activeOrdersSelectors';
import { fetchActiveOrderDetails } from '@/orders/active/fetchActiveOrderDetails';
import { fetchActiveOrderStatus } from '@/orders/active/fetchActiveOrderStatus';
import { useOnAppEntersForeground } from '@/platform/device/appState';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { useRequest } from '@/state/useRequest';
import {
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

/**
 * Follows one order while mounted: polls its status and payment, and loads its details. The status
 * and the details are those of the store, so that every screen says the same of the order.
 */
export function useOrderStatus({ orderId, isPending = false }: OrderStatusOptions) {
  const dispatch = useAppDispatch();
  const isFollowing = useAppSelector(selectIsLoggedIn) && Boolean(orderId);
  const entry = useAppSelector((state) =>
    isFollowing ? selectActiveOrder(state, orderId) : undefined,
  );
  const { order, statuses, fetchStatus, hasStatusFailed } = entry ?? {};
  // The list's word for a status that it cannot place.
  const orderStatus = order?.orderStatus === OrderState.Pending ? undefined : order?.orderStatus;
  const isUnpaid = orderStatus !== undefined && isPendingState(orderStatus);
  const isToBePaid = !orderStatus || isUnpaid;

  const isWaiting = useIsWaitingForConfirmation(orderId);
  // The bank's word may come a few seconds after the customer.
  const [isJustBack, setIsJustBack] = useState(false);
  const isPaymentDue = isWaiting || (isJustBack && isToBePaid);
  const pollInterval = isPaymentDue ? CONFIRMATION_POLL_INTERVAL_MS : POLL_INTERVAL_MS;
  usePoll(() => setIsJustBack(false), isJustBack ? POLL_INTERVAL_MS : null);

  const payment = usePaymentStatusQuery({
    skip: !isFollowing,
    fetchPolicy: 'no-cache',
    pollInterval,
    refetchOnFocus: true,
    variables: { uuid: orderId },
  });
  // Without its first response, a customer who is to pay by PIX has no code.
  const lacksPayment = Boolean(payment.error) && !payment.data && !payment.loading;
  const isCodeDue = lacksPayment && isUnpaid;
  const paymentStatus = payment.data?.paymentStatus ?? undefined;
  // Nobody must be asked for long to pay for what is paid.
  const isConfirmed = !isToBePaid && !isTerminalState(orderStatus);
  const isPaymentBehind = isConfirmed && paymentStatus?.paymentStatus === BillStatus.WAITING;
  const isPaymentAwaited = isCodeDue || isPaymentBehind;
  usePoll(() => void payment.refetch(), isPaymentAwaited ? CONFIRMATION_POLL_INTERVAL_MS : null);
  // Whoever has paid must not read for long that the payment is pending.
  const isStatusBehind = isUnpaid && paymentStatus?.paymentStatus === BillStatus.PAID;
  const statusInterval = isStatusBehind ? CONFIRMATION_POLL_INTERVAL_MS : pollInterval;
  const loadStatus = async () => isFollowing && dispatch(fetchActiveOrderStatus({ orderId }));
  const loadDetails = async () => isFollowing && dispatch(fetchActiveOrderDetails({ orderId }));
  const refresh = () => Promise.all([loadStatus(), loadDetails(), payment.refetch()]);
  const [refreshOrderData, isRefreshingOrder] = useRequest(refresh);
  useOnFocus(() => {
    void loadStatus();
    void loadDetails();
  }, isFollowing);
  useOnAppEntersForeground(() => {
    void refresh();
    setIsJustBack(true);
  });
  usePoll(() => void loadStatus(), isFollowing ? statusInterval : null);
  const areDetailsDue = fetchStatus === 'partial' || fetchStatus === 'fetching more failed';
  usePoll(() => void loadDetails(), areDetailsDue ? POLL_INTERVAL_MS : null);

  const orderDetails = order?.orderIdLong ? order : NO_DETAILS;
  const isLoading =
    (!orderStatus && hasStatusFailed === undefined) ||
    (orderDetails === NO_DETAILS && fetchStatus === 'fetching more') ||
    (isToBePaid && payment.networkStatus === NetworkStatus.loading);
  const [hasLoaded, setHasLoaded] = useState(false);
  if (isFollowing && !isLoading && !hasLoaded) setHasLoaded(true);

  const pixQr = paymentStatus?.qrCode ?? undefined;
  const clickToPay = useClickToPayOrderController({ paymentStatus });
  useResetClickToPayStatusAfterWaitingPaymentConfirming({ orderState: orderStatus });

  return {
    ...clickToPay,
    orderStatus,
    orderStatusPayload: statuses,
    orderDetails,
    /** Whether the status may be old, because the last request for it failed. */
    isOutdated: hasStatusFailed ?? false,
    isPending: orderStatus ? isPendingState(orderStatus) : isPending,
    pixQr,
    shouldShowPixQrCode:
      Boolean(pixQr?.code) && paymentStatus?.paymentStatus === BillStatus.WAITING,
    refreshOrderData,
    isInitialLoading: isFollowing && !hasLoaded,
    isRefreshingOrder,
  };
}
