import { useNavigation } from '@react-navigation/native';
import { selectCartVersion } from '@/cart/cartSelectors';
import {
  followUnsettledPayment,
  settleUnsettledPayment,
} from '@/checkout/payments/unsettledPayment';
import { useOnFocus } from '@/navigation/useOnFocus';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectUserId } from '@/state/user/userSelectors';
import { useRequest } from '@/state/useRequest';

/**
 * Shows the result of a payment whose checkout has not got it, for example because the app was
 * closed. It is asked for again whenever the tabs are in front, until the customer has seen it.
 */
export function useUnsettledPayment(): void {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [follow] = useRequest(followUnsettledPayment, {
    onDone: (result) => {
      if (!result?.nextScreen) return;
      void dispatch(settleUnsettledPayment(result.nextScreen === 'OrderScreen'));
      if (result.nextScreen === 'OrderScreen') {
        navigation.navigate('OrderScreen', result.paramsToBePassed);
      } else {
        navigation.navigate('CheckoutPaymentFailedScreen', result.paramsToBePassed);
      }
    },
  });
  // A cart has its version once it is restored; before that, its units could not be taken out.
  const isCartRestored = useAppSelector((state) => Boolean(selectCartVersion(state)));
  const isSignedIn = useAppSelector((state) => Boolean(selectUserId(state)));
  useOnFocus(follow, isCartRestored && isSignedIn);
}
