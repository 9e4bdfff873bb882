import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { isAccepted } from '@/checkout/payments/paymentResults';
import { settlePayment } from '@/checkout/payments/settlePayment';
import { followUnsettledPayments } from '@/checkout/payments/unsettledPayment';
import { useCanSettlePayments } from '@/checkout/payments/useCanSettlePayments';
import { APP_NAME, PLUS_ASSORTMENT_APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import { useStableCallback } from '@/lib/useStableCallback';
import { selectActiveOrdersCount } from '@/orders/active/activeOrdersSelectors';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useRequest } from '@/state/useRequest';
import { useOnFocus } from './useOnFocus';

interface Waiting {
  /** The order for whose payment the customer waits here; without one, nothing is asked. */
  orderId?: string;
  /** Closes what is open here, before the result opens. */
  onResult?: () => void;
  /** Only the order's own page has it. Opens its sheet of a failure, and has to settle the payment, too. */
  onFailure?: () => void;
}

/**
 * Shows the result of a payment whose checkout has not got it, for example because the bank took
 * long, the app was closed or a PIX code has expired. It is asked for while this screen is in front,
 * until the customer has seen it.
 */
export function useUnsettledPayment(waiting?: Waiting): void {
  const t = useText();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const canSettle = useCanSettlePayments();
  const isReady = canSettle && (!waiting || Boolean(waiting.orderId));
  const look = useStableCallback(() => ({
    isInFront: isReady && navigation.isFocused(),
    awaitedId: waiting?.orderId,
  }));
  const [follow] = useRequest(() => followUnsettledPayments(look), {
    onDone: (news) => {
      if (!news) return;
      const { orderId, isPlus, progress, isInCart } = news;
      if (!isAccepted(progress) && waiting?.onFailure) return waiting.onFailure();
      void dispatch(settlePayment(orderId, progress));
      waiting?.onResult?.();
      // This is its page already. Opened again, it would lead back to home, wherever the customer came from.
      if (waiting?.onFailure && waiting.orderId === orderId) return;
      if (isAccepted(progress)) {
        navigationRef.navigate('OrderScreen', { orderId, fromScreen: 'Checkout' });
      } else if (waiting) {
        navigationRef.navigate('CheckoutPaymentFailedScreen');
      } else {
        // The customer may have ordered again since, and would take that order for failed.
        navigationRef.navigate('CheckoutPaymentFailedScreen', {
          isEarlierOrder: true,
          message: isInCart
            ? t(
                "An earlier order wasn't paid, so we won't deliver it. Its products are in your {appName} cart.",
                { appName: isPlus ? PLUS_ASSORTMENT_APP_NAME : APP_NAME },
              )
            : t("An earlier order wasn't paid, so we won't deliver it."),
        });
      }
    },
  });
  useOnFocus(follow, isReady);

  // An order that is never paid leaves the list.
  const activeOrders = useAppSelector(selectActiveOrdersCount);
  const followAgain = useEffectEvent(() => isReady && follow());
  useEffect(() => void followAgain(), [activeOrders]);
}
