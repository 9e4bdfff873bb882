import { createSelector } from '@reduxjs/toolkit';
import { selectInventoryLookupFn, selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import type { RootState } from '@/state/rootState';
import {
  selectDiscountBundleSavings,
  selectTotalBundleSavings,
  selectTotalGiftSavings,
} from './bundles/bundleSavings';
import type { CartServiceResult } from './cartRecords';
import { selectCart } from './cartSelectors';
import { getCartTotalDetails } from './cartTotals';
import { selectIsCartServiceValidationNeeded } from './vouchers/cartVoucherSelectors';

export const selectCartTotal = (state: RootState) => state.cart.cartTotal;
export const selectServerCartInternalDiscountAmount = (state: RootState) =>
  state.cart.internalDiscountAmount;
export const selectServerCartTotalGrossDiscountAmount = (state: RootState) =>
  state.cart.totalGrossDiscountAmount;
export const selectServerCartOriginalCartPrice = (state: RootState) => state.cart.originalCartPrice;

export const selectLocalCartTotalDetails = createSelector(
  [selectCart, selectInventoryLookupFn, selectIsInventoryLoaded],
  // A stored cart is restored before the catalogue arrives; its products are not missing then.
  (cart, getProduct, isLoaded) => getCartTotalDetails(isLoaded ? cart : {}, getProduct),
);

/** What the products cost without a voucher, by the phone's prices. */
const selectLocalSubtotal = (state: RootState): number =>
  selectLocalCartTotalDetails(state).totalWithDiscounts - selectDiscountBundleSavings(state);

/** Whether the server has priced the cart by others than the phone has, which are polled rarely. */
export function selectArePricesStale(
  state: RootState,
  {
    originalCartPrice,
    internalDiscountAmount,
  }: Partial<Pick<CartServiceResult, 'originalCartPrice' | 'internalDiscountAmount'>>,
): boolean {
  if (typeof originalCartPrice !== 'number') return false;
  const subtotal = originalCartPrice - (internalDiscountAmount ?? 0);
  // Each of the two is rounded to cents.
  return Math.abs(subtotal - selectLocalSubtotal(state)) >= 0.02;
}

/** What the customer pays for the products; computed locally until the server responds. */
export function selectCartTotalValue(state: RootState): number {
  const serverTotal = selectCartTotal(state);
  if (serverTotal !== undefined && selectIsCartServiceValidationNeeded(state)) return serverTotal;
  return selectLocalSubtotal(state);
}

// With a voucher, the following are undefined until the server responds.
const selectLocalDiscount = (state: RootState) =>
  selectLocalCartTotalDetails(state).strikeThroughDiscount + selectTotalBundleSavings(state);
export const selectCartInternalDiscountAmount = (state: RootState) =>
  selectIsCartServiceValidationNeeded(state)
    ? selectServerCartInternalDiscountAmount(state)
    : selectLocalDiscount(state);
export const selectCartTotalGrossDiscountAmount = (state: RootState) =>
  selectIsCartServiceValidationNeeded(state)
    ? selectServerCartTotalGrossDiscountAmount(state)
    : selectLocalDiscount(state);
export const selectCartOriginalCartPrice = (state: RootState) =>
  selectIsCartServiceValidationNeeded(state)
    ? selectServerCartOriginalCartPrice(state)
    : selectLocalCartTotalDetails(state).originalTotal + selectTotalGiftSavings(state);
