import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { selectCartProducts } from '@/cart/cartSelectors';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { useCreateOrder } from '@/checkout/creation/useCreateOrder';
import { findPendingOrder } from '@/checkout/payments/settlePayment';
import {
  removeCheckoutValidationErrors,
  setCheckoutErrorNotification,
} from '@/checkout/state/checkoutActions';
import { CheckoutValidationErrors } from '@/checkout/state/checkoutRecords';
import { selectCheckoutOrderId } from '@/checkout/state/checkoutSelectors';
import { selectIsPaying } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { useUnsettledPayment } from '@/navigation/useUnsettledPayment';
import { PendingPaymentModal } from '@/screens/cart';
import { getState, useAppDispatch, useAppSelector } from '@/state/access';
import { useRequest } from '@/state/useRequest';
import { useHasValidationError } from '../../checkoutHooks';

const { PAYMENT_PENDING } = CheckoutValidationErrors;

/**
 * While the first payment of an order may succeed, only a new order can be paid. The result of that
 * payment, or of an earlier order's, is shown as soon as it is known, with or without the dialog.
 */
export function CheckoutPendingPaymentDialog() {
  const dispatch = useAppDispatch();
  const isPaying = useAppSelector(selectIsPaying);
  const orderId = useAppSelector(selectCheckoutOrderId);
  const close = () => void dispatch(removeCheckoutValidationErrors([PAYMENT_PENDING]));
  useUnsettledPayment({ orderId: isPaying ? undefined : orderId, onResult: close });
  const isOpen = useHasValidationError(PAYMENT_PENDING);
  // Mounted only from then on, because a new order needs the hub's current record.
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen && !wasOpen) setWasOpen(true);
  return wasOpen && <PendingPaymentDialog open={isOpen} onClose={close} />;
}

function PendingPaymentDialog({ open, onClose }: { open: boolean; onClose: () => void }) {
  const t = useText();
  const dispatch = useAppDispatch();
  const { navigate } = useNavigation();
  const showOrder = (orderId: string) => {
    onClose();
    navigate('OrderScreen', { orderId, fromScreen: 'Checkout' });
  };
  const { createOrder, isCreating } = useCreateOrder({
    // The new order's checkout replaces this one, and with it the dialog.
    onDone: (outcome) => {
      if (outcome.screen === 'OrderScreen') showOrder(outcome.orderId);
    },
    onError: () => {
      onClose();
      dispatch(setCheckoutErrorNotification(t(checkoutMessages.somethingWrong)));
    },
  });
  // An earlier order's payment may be the one that is pending.
  const [viewOrder] = useRequest(findPendingOrder, {
    onDone: (orderId) => (orderId ? showOrder(orderId) : onClose()),
  });
  // Both check `open`, because the dialog still takes taps while it fades out.
  return (
    <PendingPaymentModal
      open={open}
      isOrdering={isCreating}
      onViewOrder={() => open && viewOrder()}
      onOrderAnyway={() => open && createOrder(selectCartProducts(getState()), true, true)}
      onClose={onClose}
    />
  );
}
