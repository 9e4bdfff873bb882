import type { IntlShape } from 'react-intl';
import type { RootState } from '@/state/rootState';
import { selectFeatureFlags, selectIsLoggedIn } from '@/state/session/sessionSelectors';
import {
  selectCartTotalQuantity,
  selectCartVersion,
  selectLastItemInCartQueue,
} from '../cartSelectors';
import { voucherRequest } from '../cartSlice';
import { PromoCodeErrors, getFormattedPromoCodeError } from './promoCodeErrors';
import { extractCartVoucherErrorFromCartMessages } from './voucherMessages';

export const selectCartVoucher = (state: RootState) => state.cart.voucher;
export const selectCartVoucherDiscount = (state: RootState) => state.cart.cartDiscount;
export const selectCartMaxDiscountCap = (state: RootState) => state.cart.maxDiscountCap;
export const selectCartMessages = (state: RootState) => state.cart.messages;
export const selectCartErrorsVisibility = (state: RootState) => state.cart.errorsVisible;

/** The request whose response will say which voucher applies; a change of the cart replaces it. */
export function selectPendingVoucherRequest(state: RootState) {
  const newest = selectLastItemInCartQueue(state);
  return newest?.type === voucherRequest.pending.type ? newest : undefined;
}

/** One that is being removed must not return if the customer leaves before the response. */
export const selectStorableVoucher = (state: RootState) =>
  selectPendingVoucherRequest(state)?.voucher === null ? undefined : selectCartVoucher(state);

/** The order spells a code as the server does, the cart as the customer has typed it. */
export const isSameVoucher = (one?: string | null, other?: string | null): boolean =>
  one?.toUpperCase() === other?.toUpperCase();

const selectAreVouchersInCart = (state: RootState) =>
  Boolean(selectFeatureFlags(state).enableT1toCart?.isEnabled);
export const selectShowCouponSectionInCart = (state: RootState) =>
  selectAreVouchersInCart(state) && selectCartTotalQuantity(state) > 0;

/** Whether the server prices the cart, as it does while a voucher applies. */
export const selectIsCartServiceValidationNeeded = (state: RootState) =>
  Boolean(selectCartVersion(state) && selectCartVoucher(state)) &&
  selectIsLoggedIn(state) &&
  selectAreVouchersInCart(state);

const selectVoucherError = (state: RootState) =>
  extractCartVoucherErrorFromCartMessages(selectCartMessages(state));

export function selectCartVoucherError(state: RootState, intl: IntlShape): string | undefined {
  if (state.cart.hasVoucherRequestFailed) {
    return getFormattedPromoCodeError(intl, PromoCodeErrors.UNKNOWN_ERROR);
  }
  // One that the cart has kept explains for as long why it takes nothing off.
  if (!selectCartErrorsVisibility(state) && !selectCartVoucher(state)) return undefined;
  const { voucherErrorMessage, voucherErrorType } = selectVoucherError(state);
  return (
    voucherErrorMessage ?? (voucherErrorType && getFormattedPromoCodeError(intl, voucherErrorType))
  );
}

export const selectCartVoucherType = (state: RootState) =>
  selectVoucherError(state).voucherErrorType;
export const selectCartMaxCapFromVoucherError = (state: RootState) =>
  selectVoucherError(state).maxCap;
export const selectCartHasVoucherMaxCapError = (state: RootState) =>
  Boolean(selectCartMaxCapFromVoucherError(state));

export function selectCartInfoMessage(state: RootState): string | undefined {
  const infos = selectCartMessages(state)?.filter(({ type }) => type === 'Info') ?? [];
  return infos.length ? infos.map(({ details }) => details).join('\n') : undefined;
}
