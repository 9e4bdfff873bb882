import { isNonZeroValue } from '@/api/parsers/orders/orderFields';
import {
  selectCheckoutRefundWalletBalance,
  selectCheckoutRefundWalletPayment,
} from '@/checkout/state/checkoutSelectors';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';

const useIsWalletEnabled = () => useFeatureFlag('RefundWallet_EnablePaymentsFromWallet');

/** Whether the customer has refund credit that this hub accepts. */
export function useIsWalletUsable(): boolean {
  const balance = useAppSelector(selectCheckoutRefundWalletBalance);
  return useIsWalletEnabled() && isNonZeroValue(balance);
}

/** Whether refund credit pays some of the order. */
export function useIsWalletUsed(): boolean {
  const payment = useAppSelector(selectCheckoutRefundWalletPayment);
  return useIsWalletEnabled() && isNonZeroValue(payment);
}
