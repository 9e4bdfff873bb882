import { useEffect, useState } from 'react';
import { selectChosenPaymentMethod } from '@/checkout/payments/paymentMethodList';
import { selectIsClickToPayAvailable } from '@/checkout/state/derivedSelectors';
import { useAppSelector } from '@/state/access';
import { PaymentMethodType } from '@/state/enums/enumerations';
import { AppStorage } from '@/state/storage/storage';

export function useClickToPayOnPaymentMethodScreenViewed() {
  // True until storage answers, so that the dot does not flash.
  const [viewed, setViewed] = useState(true);
  useEffect(() => {
    void AppStorage.getClickToPayOnPaymentMethodScreenViewed().then(setViewed);
  }, []);
  const markAsViewed = () => {
    void AppStorage.setClickToPayOnPaymentMethodScreenViewed(true);
    setViewed(true);
  };
  return { viewed, markAsViewed };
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
