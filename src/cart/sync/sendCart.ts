import { mutateAddCartState } from '@/api/services/cart';
import { selectHubId } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { selectBundleIdBySku } from '../bundles/bundleSelectors';
import { countUnitsByBundle } from '../cartQuantities';
import type { Cart, CartServiceResult } from '../cartRecords';
import { selectCart, selectCartVersion } from '../cartSelectors';
import {
  extractCartDiscount,
  extractCartVoucherErrorFromCartMessages,
} from '../vouchers/voucherMessages';
import {
  formatLocalProductsMapToServerCartLineItems,
  formatServerCartLineItemsToProductsMap,
  hasUnknownProducts,
} from './serverLines';
import { markCarriedUnits } from './switchCarts';

/** Has the server price a cart, with a voucher or without. */
export async function sendCart(
  cart: Cart,
  voucherCode: string | null,
  getState: () => RootState,
): Promise<CartServiceResult> {
  const state = getState();
  const hubId = selectHubId(state);
  if (!hubId) throw new Error('HubId is not set');
  const { data } = await mutateAddCartState(
    hubId,
    formatLocalProductsMapToServerCartLineItems(cart),
    voucherCode,
    selectCartVersion(state),
  );
  // The prices are another hub's, perhaps in another currency.
  if (selectHubId(getState()) !== hubId) throw new Error('The hub has changed');
  const { cart: serverCart, messages } = data?.addCartState ?? {};
  if (!serverCart) throw new Error('No cart data returned from server');

  const priced = formatServerCartLineItemsToProductsMap(serverCart, (sku) =>
    selectBundleIdBySku(state, sku),
  );
  const isComplete = Object.keys(cart).every((sku) => priced[sku]);
  if (!isComplete && !hasUnknownProducts(messages)) {
    throw new Error('The response lacks products of the cart');
  }
  const units = markCarriedUnits(priced, cart);
  const refusal = extractCartVoucherErrorFromCartMessages(messages);
  const errorsVisible = Boolean(refusal.voucherErrorMessage || refusal.voucherErrorType);
  const hasVoucher = !errorsVisible && Object.keys(units).length > 0;
  // The response describes the cart as sent. Local changes made since then are kept, and go out
  // with the next request.
  const current = selectCart(getState());
  return {
    productsMap: current === selectCart(state) ? units : current,
    pricedUnits: countUnitsByBundle(units),
    cartTotal: serverCart.grossDiscountedSubtotal ?? 0,
    version: serverCart.version,
    voucher: (hasVoucher && serverCart.voucher) || undefined,
    cartDiscount: extractCartDiscount(serverCart.discounts),
    messages,
    errorsVisible,
    maxDiscountCap: serverCart.maxDiscountCap,
    internalDiscountAmount: serverCart.internalDiscountAmount,
    totalGrossDiscountAmount: serverCart.totalGrossDiscountAmount,
    originalCartPrice: serverCart.originalCartPrice,
  };
}
