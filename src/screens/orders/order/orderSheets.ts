import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useOrderPushNotificationReminder } from '@/analytics/engagement/push/useOrderPushNotificationReminder';
import { OrderState, isPendingState } from '@/api/parsers/orders/orderState';
import { findUnsettledPayment, settlePayment } from '@/checkout/payments/settlePayment';
import { findLostPayment } from '@/checkout/payments/unsettledPayment';
import { usePoll } from '@/lib/usePoll';
import { useAppDispatch } from '@/state/access';
import { useRequest } from '@/state/useRequest';
import { useIsWaitingForConfirmation } from '../status/clickToPay';
import { useOrderScreenNavigation } from '../status/OrderScreenNavigation';
import { useOnceOnFocus } from '../useOnceOnFocus';

const LOST_PAYMENT_POLL_MS = 20_000;

/** Waits for focus, so that the reminder never covers the Click to Pay sheet. */
export function usePushReminderSheet(shouldRemind: boolean, isInitialLoading: boolean): void {
  const { navigate } = useNavigation();
  const isDue = useOrderPushNotificationReminder(shouldRemind);
  useOnceOnFocus(() => navigate('OrderPushNotificationReminderScreen'), isDue && !isInitialLoading);
}

/** Opens when the payment fails while the customer watches, not for one that had failed before. */
export function usePaymentFailedSheet(
  orderId: string,
  state: OrderState | undefined,
  { isJustPlaced, isPix }: { isJustPlaced: boolean; isPix: boolean },
): void {
  const { navigateToPaymentFailedScreen } = useOrderScreenNavigation();
  const hasFailed = state === OrderState.PaymentFailed;
  const [wasUnderWay, setWasUnderWay] = useState(isJustPlaced);
  if (state && !hasFailed && !wasUnderWay) setWasUnderWay(true);
  const isLoaderShown = useIsWaitingForConfirmation(orderId);
  const dispatch = useAppDispatch();
  const [isTold, setIsTold] = useState(false);
  const showFailure = (isPlus?: boolean) => {
    setIsTold(true);
    // Its units go back into the cart that it came from.
    void dispatch(settlePayment(orderId, 'failed'));
    // A PIX payment fails only by its code's expiry.
    navigateToPaymentFailedScreen({ isPlus, isUnpaid: isPix });
  };
  const [findPayment] = useRequest(findUnsettledPayment, {
    onDone: (payment) => showFailure(payment?.isPlus),
    onError: () => showFailure(),
  });
  useOnceOnFocus(() => findPayment(orderId), hasFailed && wasUnderWay && !isLoaderShown && !isTold);

  // Its status never says that it has failed.
  const [findLost] = useRequest(findLostPayment, {
    onDone: (payment) => payment && showFailure(payment.isPlus),
  });
  const isPending = !state || isPendingState(state);
  usePoll(() => findLost(orderId), isPending ? LOST_PAYMENT_POLL_MS : null);
}
