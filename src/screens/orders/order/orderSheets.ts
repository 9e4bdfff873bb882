import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useOrderPushNotificationReminder } from '@/analytics/engagement/push/useOrderPushNotificationReminder';
import { OrderState } from '@/api/parsers/orders/orderState';
import { findUnsettledPayment, settlePayment } from '@/checkout/payments/settlePayment';
import { useUnsettledPayment } from '@/navigation/useUnsettledPayment';
import { useAppDispatch } from '@/state/access';
import { useRequest } from '@/state/useRequest';
import { useIsWaitingForConfirmation } from '../status/clickToPay';
import { useOrderScreenNavigation } from '../status/OrderScreenNavigation';
import { useOnceOnFocus } from '../useOnceOnFocus';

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
  const showFailure = (isPlus?: boolean) => {
    // Its units go back into the cart that it came from.
    void dispatch(settlePayment(orderId, 'failed'));
    // A PIX payment fails only by its code's expiry.
    navigateToPaymentFailedScreen({ isPlus, isUnpaid: isPix });
  };
  const [findPayment] = useRequest(findUnsettledPayment, {
    onDone: (payment) => showFailure(payment?.isPlus),
    onError: () => showFailure(),
  });
  // The state of an order whose payment was lost stays pending.
  const [isLost, setIsLost] = useState(false);
  useUnsettledPayment({ orderId, onFailure: () => setIsLost(true) });
  const isNews = isLost || (hasFailed && wasUnderWay);
  useOnceOnFocus(() => findPayment(orderId), isNews && !isLoaderShown);
}
