import { useNavigation } from '@react-navigation/native';
import { markPaymentAsSeen } from '@/checkout/payments/settlePayment';
import { removeCheckoutValidationErrors } from '@/checkout/state/checkoutActions';
import { CheckoutValidationErrors } from '@/checkout/state/checkoutRecords';
import { selectCheckoutOrderId } from '@/checkout/state/checkoutSelectors';
import { PendingPaymentModal } from '@/screens/cart';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useHasValidationError } from '../../checkoutHooks';

const { PAYMENT_PENDING } = CheckoutValidationErrors;

/** While the first payment of an order may succeed, no other method can pay it. */
export function CheckoutPendingPaymentDialog() {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigation();
  const isPending = useHasValidationError(PAYMENT_PENDING);
  const orderId = useAppSelector(selectCheckoutOrderId);
  const close = () => void dispatch(removeCheckoutValidationErrors([PAYMENT_PENDING]));
  const viewOrder = () => {
    // The dialog still takes taps while it fades out.
    if (!isPending || !orderId) return;
    close();
    void markPaymentAsSeen(orderId);
    navigate('OrderScreen', { orderId, fromScreen: 'Checkout' });
  };
  return <PendingPaymentModal open={isPending} onViewOrder={viewOrder} onClose={close} />;
}
