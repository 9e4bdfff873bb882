import { useEffect } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { type OrderState, isPendingState } from '@/api/parsers/orders/orderState';
import { BillStatus } from '@/checkout/payments/paymentResults';
import { selectIsWaitingClickToPayPaymentConfirmation } from '@/orders/active/activeOrdersSelectors';
import { setClickToPayFlowStatus } from '@/orders/active/activeOrdersSlice';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useOnceOnFocus } from '../useOnceOnFocus';
import {
  isFromCheckout,
  useOrderRouteParams,
  useOrderScreenNavigation,
} from './OrderScreenNavigation';
import type { PaymentRecord } from './paymentRecords';

/** `ProcessingPaymentLoader` cannot be closed, so the wait for a confirmation has to end. */
const CONFIRMATION_TIMEOUT_MS = 2 * 60_000;

/** Opens the Click to Pay sheet on a press, and by itself when the customer comes from checkout. */
export function useClickToPayOrderController({ paymentStatus }: { paymentStatus?: PaymentRecord }) {
  const { orderId, fromScreen } = useOrderRouteParams();
  const { navigateToClickToPayScreen } = useOrderScreenNavigation();
  const adyenSession = paymentStatus?.adyenSession ?? undefined;

  function openPayment() {
    const { sessionId, sessionData } = adyenSession ?? {};
    if (!sessionId || !sessionData) return;
    navigateToClickToPayScreen({ orderId, adyenSession: { sessionId, sessionData } });
  }
  useOnceOnFocus(openPayment, isFromCheckout(fromScreen) && Boolean(adyenSession));

  return {
    adyenSession,
    shouldShowClickToPay:
      Boolean(adyenSession) && paymentStatus?.paymentStatus === BillStatus.WAITING,
    onPayViaClickToPay: () => {
      if (!adyenSession) return;
      AnalyticsService.trackClickToPay();
      openPayment();
    },
  };
}

export const useIsWaitingForConfirmation = (orderId = '') =>
  useAppSelector((state) => selectIsWaitingClickToPayPaymentConfirmation(state, orderId));

const shouldResetCTPFlowStatus = (
  isWaitingCTPPaymentConfirmation: boolean,
  orderState?: OrderState,
) => isWaitingCTPPaymentConfirmation && orderState !== undefined && !isPendingState(orderState);

/** Ends the wait for a confirmation when the order leaves the pending states, or on timeout. */
export function useResetClickToPayStatusAfterWaitingPaymentConfirming({
  orderState,
}: {
  orderState?: OrderState;
}): void {
  const dispatch = useAppDispatch();
  const { orderId = '' } = useOrderRouteParams();
  const isWaiting = useIsWaitingForConfirmation(orderId);
  const shouldReset = shouldResetCTPFlowStatus(isWaiting, orderState);

  useEffect(() => {
    if (!isWaiting) return;
    const reset = () => void dispatch(setClickToPayFlowStatus({ orderId }));
    if (shouldReset) return reset();
    const timeout = setTimeout(reset, CONFIRMATION_TIMEOUT_MS);
    return () => clearTimeout(timeout);
  }, [dispatch, orderId, isWaiting, shouldReset]);
}
