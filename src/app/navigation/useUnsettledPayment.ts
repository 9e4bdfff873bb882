import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { isAccepted } from '@/checkout/payments/paymentResults';
import { settlePayment } from '@/checkout/payments/settlePayment';
import { followUnsettledPayments } from '@/checkout/payments/unsettledPayment';
import { useCanSettlePayments } from '@/checkout/payments/useCanSettlePayments';
import { APP_NAME, PLUS_ASSORTMENT_APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import { useOnFocus } from '@/navigation/useOnFocus';
import { selectActiveOrdersCount } from '@/orders/active/activeOrdersSelectors';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useRequest } from '@/state/useRequest';

/**
 * Shows the result of a payment whose checkout has not got it, for example because the app was
 * closed or a PIX code has expired. It is asked for again whenever the tabs are in front, until the
 * customer has seen it.
 */
export function useUnsettledPayment(): void {
  const t = useText();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [follow] = useRequest(followUnsettledPayments, {
    onDone: (news) => {
      if (!news) return;
      void dispatch(settlePayment(news.orderId, news.progress));
      if (isAccepted(news.progress)) {
        navigation.navigate('OrderScreen', { orderId: news.orderId, fromScreen: 'Checkout' });
      } else {
        // The customer may have ordered again since, and would take that order for failed.
        navigation.navigate('CheckoutPaymentFailedScreen', {
          isEarlierOrder: true,
          message: t(
            "An earlier order wasn't paid, so we won't deliver it. Its products are in your {appName} cart.",
            { appName: news.isPlus ? PLUS_ASSORTMENT_APP_NAME : APP_NAME },
          ),
        });
      }
    },
  });
  const isReady = useCanSettlePayments();
  useOnFocus(follow, isReady);

  // An order that is never paid leaves the list.
  const activeOrders = useAppSelector(selectActiveOrdersCount);
  const followAgain = useEffectEvent(() => isReady && follow());
  useEffect(() => void followAgain(), [activeOrders]);
}
