import { useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { setVoucherOnCart } from '@/cart/cartActions';
import { setCartErrorVisibility } from '@/cart/cartSlice';
import {
  selectCartMaxCapFromVoucherError,
  selectCartMaxDiscountCap,
  selectCartVoucher,
  selectCartVoucherError,
  selectCartVoucherType,
} from '@/cart/vouchers/cartVoucherSelectors';
import { PromoCodeErrors, getFormattedPromoCodeError } from '@/cart/vouchers/promoCodeErrors';
import { extractCartVoucherErrorFromCartMessages } from '@/cart/vouchers/voucherMessages';
import { type AppThunk, getState, useAppDispatch, useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectDiscountDetails } from '../discountCap/selectDiscountDetails';
import { useOpenDiscountDetails } from '../discountCap/useOpenDiscountDetails';
import { PromoCode } from './PromoCode';

/** Applies a voucher, or removes it with null. Resolves to the status to track; never rejects. */
const changeVoucher =
  (
    voucher: string | null,
    onRequestFailed: () => void,
  ): AppThunk<Promise<'Successful' | 'Failure'>> =>
  async (dispatch) => {
    const isRemoval = voucher === null;
    try {
      const cart = await dispatch(setVoucherOnCart({ voucher })).unwrap();
      const { voucherErrorMessage } = extractCartVoucherErrorFromCartMessages(cart.messages);
      return !voucherErrorMessage && (isRemoval || cart.voucher) ? 'Successful' : 'Failure';
    } catch (error) {
      LOG.error(`Handle ${isRemoval ? 'remove' : 'add'} promo code error: `, error);
      onRequestFailed();
      return 'Failure';
    }
  };

/** `PromoCode` bound to the cart's voucher. */
export function PromoCodeContainerCart() {
  const dispatch = useAppDispatch();
  const openDiscountDetails = useOpenDiscountDetails();
  const voucher = useAppSelector(selectCartVoucher);
  const maxDiscountCap = useAppSelector(selectCartMaxDiscountCap);
  const maxCapDiscountFromError = useAppSelector(selectCartMaxCapFromVoucherError);
  const refusal = useAppSelector(selectCartVoucherError);
  const voucherErrorType = useAppSelector(selectCartVoucherType);
  const [hasRequestFailed, setHasRequestFailed] = useState(false);
  const voucherError = hasRequestFailed
    ? getFormattedPromoCodeError(PromoCodeErrors.UNKNOWN_ERROR)
    : refusal;
  const change = (code: string | null) => {
    setHasRequestFailed(false);
    return dispatch(changeVoucher(code, () => setHasRequestFailed(true)));
  };
  return (
    <PromoCode
      promoCodes={voucher ? [voucher] : []}
      {...{ maxDiscountCap, maxCapDiscountFromError, voucherError, voucherErrorType }}
      onAddPromoCode={async (name) => {
        AnalyticsService.trackPromoAdded({ name, status: await change(name) });
      }}
      onRemovePromoCode={async (name) => {
        AnalyticsService.trackPromoRemoved({ name, status: await change(null) });
      }}
      onInfoPressHandler={() =>
        openDiscountDetails({
          ...selectDiscountDetails(getState()),
          maxDiscountCap: maxDiscountCap || maxCapDiscountFromError,
        })
      }
      onHidePreviousError={() => {
        // Removing a code empties the field, which must not hide that the removal failed.
        if (!voucher) setHasRequestFailed(false);
        dispatch(setCartErrorVisibility(false));
      }}
    />
  );
}
