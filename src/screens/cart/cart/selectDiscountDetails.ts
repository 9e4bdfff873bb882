import {
  selectCartInternalDiscountAmount,
  selectCartOriginalCartPrice,
  selectCartTotalGrossDiscountAmount,
  selectCartTotalValue,
} from '@/cart/cartTotalSelectors';
import {
  selectCartMaxDiscountCap,
  selectCartVoucherDiscount,
} from '@/cart/vouchers/cartVoucherSelectors';
import type { MaxDiscountCapScreenParams } from '@/navigation/routes';
import type { RootState } from '@/state/rootState';

/** The cart's figures, 0 where there is none; compare results with `shallowEqual`. */
export const selectDiscountDetails = (state: RootState): Required<MaxDiscountCapScreenParams> => ({
  maxDiscountCap: selectCartMaxDiscountCap(state) ?? 0,
  internalDiscountAmount: selectCartInternalDiscountAmount(state) ?? 0,
  totalGrossDiscountAmount: selectCartTotalGrossDiscountAmount(state) ?? 0,
  originalCartPrice: selectCartOriginalCartPrice(state) ?? 0,
  cartSubtotal: selectCartTotalValue(state),
  voucherDiscountAmount: selectCartVoucherDiscount(state) ?? 0,
});
