import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { process3dsResult } from '@/checkout/confirmation/processingActions';
import { openInAppBrowserFor3DS } from '@/checkout/payments/openInAppBrowserFor3DS';
import { setCheckoutErrorNotification } from '@/checkout/state/checkoutActions';
import { CheckoutStatuses, type OrderProcessingResult } from '@/checkout/state/checkoutRecords';
import { selectCheckoutOrderProcessingResult } from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useRequest } from '@/state/useRequest';

/** Follows the result of a payment, and submits the result of its 3-D Secure check. Each once. */
export function useOrderProcessing(redirectResult?: string): void {
  const t = useText();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const result = useAppSelector(selectCheckoutOrderProcessingResult);
  // Mounted by the return link: the bank's page that the state still holds is done with.
  const followed = useRef<OrderProcessingResult>(
    redirectResult && result?.redirectUrl3DS ? result : undefined,
  );
  const submitted = useRef<string>(undefined);

  const [openBankPage] = useRequest(openInAppBrowserFor3DS, {
    onError: () => dispatch(setCheckoutErrorNotification(t(checkoutMessages.paymentFailed))),
  });

  const follow = useEffectEvent((next: OrderProcessingResult) => {
    if (next.redirectUrl3DS) openBankPage(next.redirectUrl3DS);
    else if (next.nextScreen === 'OrderScreen') navigate('OrderScreen', next.paramsToBePassed);
    else if (next.nextScreen === 'CheckoutPaymentFailedScreen') {
      navigate('CheckoutPaymentFailedScreen', next.paramsToBePassed);
    }
  });

  useEffect(() => {
    if (!result || result === followed.current) return;
    followed.current = result;
    follow(result);
  }, [result]);

  useEffect(() => {
    if (!redirectResult || redirectResult === submitted.current) return;
    submitted.current = redirectResult;
    const status = CheckoutStatuses.PROCESSING_3DS_RESULT;
    void dispatch(process3dsResult({ status, redirectResult }));
  }, [dispatch, redirectResult]);
}
