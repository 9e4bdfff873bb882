import { isNonZeroValue } from '@/api/parsers/orders/orderFields';
import {
  selectCheckoutRefundWalletBalance,
  selectCheckoutRefundWalletPayment,
} from '@/checkout/state/checkoutSelectors';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';

/** Whether the customer has refund credit that this hub accepts. */
export function useIsWalletUsable(): boolean {
  const isEnabled = useFeatureFlag('RefundWallet_EnablePaymentsFromWallet');
  const balance = useAppSelector(selectCheckoutRefundWalletBalance);
  return isEnabled && isNonZeroValue(balance);
}

/** Whether refund credit pays some of the order, also where the hub no longer offers that. */
export const useIsWalletUsed = (): boolean =>
  isNonZeroValue(useAppSelector(selectCheckoutRefundWalletPayment));
