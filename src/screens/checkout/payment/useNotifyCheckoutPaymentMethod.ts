import { useState } from 'react';
import { selectChosenPaymentMethod } from '@/checkout/payments/paymentMethodList';
import { PaymentMethodType } from '@/checkout/state/checkoutRecords';
import { selectIsClickToPayAvailable } from '@/checkout/state/derivedSelectors';
import { useLoaded } from '@/lib/useLoaded';
import { useAppSelector } from '@/state/access';
import { AppStorage } from '@/state/storage/storage';

export function useClickToPayOnPaymentMethodScreenViewed() {
  const stored = useLoaded(AppStorage.getClickToPayOnPaymentMethodScreenViewed);
  const [isMarked, setMarked] = useState(false);
  const markAsViewed = () => {
    void AppStorage.setClickToPayOnPaymentMethodScreenViewed(true);
    setMarked(true);
  };
  // True until it is loaded, so that the dot does not flash.
  return { viewed: isMarked || (stored ?? true), markAsViewed };
}

/** The dot that points to Click to Pay, until the customer has opened the list of methods once. */
export function useNotifyCheckoutPaymentMethod() {
  const { viewed, markAsViewed } = useClickToPayOnPaymentMethodScreenViewed();
  const isWorthPointingTo = useAppSelector(
    (state) =>
      selectIsClickToPayAvailable(state) &&
      selectChosenPaymentMethod(state)?.type !== PaymentMethodType.CLICK_TO_PAY,
  );
  return { notify: !viewed && isWorthPointingTo, markAsNotified: markAsViewed };
}
