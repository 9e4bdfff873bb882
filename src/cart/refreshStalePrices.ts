import { refreshProductDynamicFields } from '@/catalog/refreshProductDynamicFields';
import type { AppThunk } from '@/state/access';
import { selectLocalSubtotal } from './cartTotalSelectors';

/** The server's figures for the current cart, before any voucher. */
interface PricedCart {
  originalCartPrice?: number | null;
  internalDiscountAmount?: number | null;
}

/** Fetches prices at once when the server has priced the cart by others than the phone has. */
export const refreshStalePrices =
  ({ originalCartPrice, internalDiscountAmount }: PricedCart): AppThunk =>
  (dispatch, getState) => {
    if (typeof originalCartPrice !== 'number') return;
    const subtotal = originalCartPrice - (internalDiscountAmount ?? 0);
    // Each of the two figures is rounded to cents.
    const isStale = Math.abs(subtotal - selectLocalSubtotal(getState())) >= 0.02;
    if (isStale) void dispatch(refreshProductDynamicFields());
  };
