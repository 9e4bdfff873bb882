import { useCloseSheet } from '@/navigation/useCloseSheet';
import { PaymentFailedSheet } from '../paymentFailed/PaymentFailedSheet';

/** Opens over an order whose payment fails while the customer watches it. */
export function OrderPaymentFailedScreen() {
  return <PaymentFailedSheet from="Order" onTryAgainPress={useCloseSheet()} />;
}
