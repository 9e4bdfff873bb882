import { useRef, useState } from 'react';
import { useOrderPushNotificationReminder } from '@/analytics/engagement/push/useOrderPushNotificationReminder';
import { useOnFocus } from '@/navigation/useOnFocus';
import { OrderState } from '@/state/enums/enumerations';
import { useIsWaitingForConfirmation } from '../status/clickToPay';
import { useOrderScreenNavigation } from '../status/OrderScreenNavigation';

/** Waits for focus, so that a sheet never covers the payment sheet. */
function useOpenOnce(open: () => void, isDue: boolean): void {
  const hasOpened = useRef(false);
  useOnFocus(() => {
    if (hasOpened.current) return;
    hasOpened.current = true;
    open();
  }, isDue);
}

export function usePushReminderSheet(
  open: () => void,
  { shouldReminder, isInitialLoading }: { shouldReminder: boolean; isInitialLoading: boolean },
): void {
  const [isDue, setIsDue] = useState(false);
  useOrderPushNotificationReminder({ shouldReminder, callback: () => setIsDue(true) });
  useOpenOnce(open, isDue && !isInitialLoading);
}

/** Opens when the payment fails while the customer watches, not for one that had failed before. */
export function usePaymentFailedSheet(
  orderId: string,
  state: OrderState | undefined,
  isJustPlaced: boolean,
): void {
  const { navigateToPaymentFailedScreen } = useOrderScreenNavigation();
  const hasFailed = state === OrderState.PaymentFailed;
  const [wasUnderWay, setWasUnderWay] = useState(isJustPlaced);
  if (state && !hasFailed && !wasUnderWay) setWasUnderWay(true);
  const isLoaderShown = useIsWaitingForConfirmation(orderId);
  useOpenOnce(navigateToPaymentFailedScreen, hasFailed && wasUnderWay && !isLoaderShown);
}
