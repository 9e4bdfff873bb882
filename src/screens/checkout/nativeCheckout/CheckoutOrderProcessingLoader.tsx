import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import {
  selectCheckoutPaymentMethodRequireLoader,
  selectIsCheckoutLoading,
} from '@/checkout/state/derivedSelectors';
import { useAppSelector } from '@/state/access';
import { LoaderModal } from '@/ui';

export function CheckoutOrderProcessingLoader() {
  const isVisible = useAppSelector(
    (state) =>
      selectCheckoutPaymentMethodRequireLoader(state) &&
      selectIsCheckoutLoading(state, [CheckoutStatuses.POLLING_PAYMENT_STATUS]),
  );
  return <LoaderModal visible={isVisible} />;
}
