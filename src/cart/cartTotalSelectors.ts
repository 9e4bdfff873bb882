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
  // `getCartTotalDetails` would log each product of a restored cart as missing until the catalogue is there.
  (cart, getProduct, isLoaded) => getCartTotalDetails(isLoaded ? cart : {}, getProduct),
);

/** What the products cost without a voucher, by the phone's prices. */
const selectLocalSubtotal = (state: RootState): number =>
  selectLocalCartTotalDetails(state).totalWithDiscounts - selectDiscountBundleSavings(state);

/** Whether the phone's prices, which are polled rarely, differ from those of the server. */
export function selectArePricesStale(
  state: RootState,
  {
    originalCartPrice,
    internalDiscountAmount,
  }: Partial<Pick<CartServiceResult, 'originalCartPrice' | 'internalDiscountAmount'>>,
): boolean {
  if (typeof originalCartPrice !== 'number') return false;
  const subtotal = originalCartPrice - (internalDiscountAmount ?? 0);
  // Rounding to cents can make two equal totals differ by one cent.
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
