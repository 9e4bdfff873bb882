import { getPromoStatusAttributes } from '@/analytics/getPromoStatusAttributes';
import { getState } from '@/state/access';
import { selectFeatureFlags } from '@/state/session/sessionSelectors';
import { selectCartTotalValue } from './cartTotalSelectors';
import { hasReached } from './deliveryFee/feeTiers';
import { selectMovIntervals } from './deliveryFee/feeTierSelectors';
import {
  selectCartErrorsVisibility,
  selectCartHasVoucherMaxCapError,
  selectCartMaxDiscountCap,
  selectCartVoucher,
} from './vouchers/cartVoucherSelectors';

export function getCartPromoStatusAttributes() {
  const state = getState();
  return getPromoStatusAttributes({
    hasError: selectCartErrorsVisibility(state) && selectCartHasVoucherMaxCapError(state),
    maxDiscountCap: selectCartMaxDiscountCap(state),
    hasVoucher: Boolean(selectCartVoucher(state)),
  });
}

/** Whether the cart has reached the minimum order value (MOV), and the fee of its tier. */
export function getCheckoutProgressStatusAttributes() {
  const state = getState();
  const { showMovProgressBar, showMovDeliveryIntervals } = selectFeatureFlags(state);
  const minimum = Number(showMovProgressBar?.metadata?.movValue) || 0;
  const { totalIntervalArray, currentFeeReductionIndex } = selectMovIntervals(state);
  return {
    'MOV Tier Reached': hasReached(minimum, selectCartTotalValue(state)),
    ...(showMovDeliveryIntervals?.isEnabled && {
      'Delivery Fee Tier Reached': totalIntervalArray[currentFeeReductionIndex],
    }),
  };
}
