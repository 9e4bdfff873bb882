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
import { useRequest } from '@/state/useRequest';
import { useOpenDiscountDetails } from '../discountCap/useOpenDiscountDetails';
import { PromoCode } from '../promoCode/PromoCode';
import { selectDiscountDetails } from './selectDiscountDetails';

/** Applies the voucher `name`, or removes it. */
const changeVoucher =
  (name: string, isRemoval: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const track = AnalyticsService[isRemoval ? 'trackPromoRemoved' : 'trackPromoAdded'];
    try {
      const request = setVoucherOnCart({ voucher: isRemoval ? null : name });
      const cart = await dispatch(request).unwrap();
      const { voucherErrorMessage } = extractCartVoucherErrorFromCartMessages(cart.messages);
      const isAccepted = !voucherErrorMessage && (isRemoval || cart.voucher);
      track({ name, status: isAccepted ? 'Successful' : 'Failure' });
    } catch (error) {
      LOG.error(`Handle ${isRemoval ? 'remove' : 'add'} promo code error: `, error);
      track({ name, status: 'Failure' });
      throw error;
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
  const [send, loading] = useRequest(
    (name: string, isRemoval: boolean) => dispatch(changeVoucher(name, isRemoval)),
    { latestWins: true, onError: () => setHasRequestFailed(true) },
  );
  const change = (name: string, isRemoval: boolean) => {
    setHasRequestFailed(false);
    send(name, isRemoval);
  };
  return (
    <PromoCode
      promoCodes={voucher ? [voucher] : []}
      {...{ maxDiscountCap, maxCapDiscountFromError, voucherError, voucherErrorType }}
      loading={loading}
      onAddPromoCode={(name) => change(name, false)}
      onRemovePromoCode={(name) => change(name, true)}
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
