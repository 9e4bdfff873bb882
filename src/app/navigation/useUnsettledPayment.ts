import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { resultOf } from '@/checkout/payments/paymentResults';
import { settlePayment } from '@/checkout/payments/settlePayment';
import { followUnsettledPayments } from '@/checkout/payments/unsettledPayment';
import { useCanSettlePayments } from '@/checkout/payments/useCanSettlePayments';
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
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [follow] = useRequest(followUnsettledPayments, {
    onDone: (news) => {
      if (!news) return;
      void dispatch(settlePayment(news.orderId, news.progress));
      const result = resultOf(news.orderId, news.progress);
      if (result.nextScreen === 'OrderScreen') {
        navigation.navigate('OrderScreen', result.paramsToBePassed);
      } else {
        navigation.navigate('CheckoutPaymentFailedScreen');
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
