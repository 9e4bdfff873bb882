import { useIntl } from 'react-intl';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { setVoucherOnCart } from '@/cart/cartActions';
import { setCartErrorVisibility } from '@/cart/cartSlice';
import {
  selectCartMaxCapFromVoucherError,
  selectCartMaxDiscountCap,
  selectCartVoucher,
  selectCartVoucherError,
  selectCartVoucherType,
  selectPendingVoucherRequest,
} from '@/cart/vouchers/cartVoucherSelectors';
import { extractCartVoucherErrorFromCartMessages } from '@/cart/vouchers/voucherMessages';
import { type AppThunk, getState, useAppDispatch, useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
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
      const { voucherErrorMessage, voucherErrorType } = extractCartVoucherErrorFromCartMessages(
        cart.messages,
      );
      const isRefused = voucherErrorMessage || voucherErrorType;
      const isAccepted = !isRefused && (isRemoval || cart.voucher);
      track({ name, status: isAccepted ? 'Successful' : 'Failure' });
    } catch (error) {
      LOG.error(`Handle ${isRemoval ? 'remove' : 'add'} promo code error: `, error);
      track({ name, status: 'Failure' });
    }
  };

/** `PromoCode` bound to the cart's voucher. */
export function PromoCodeContainerCart() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const openDiscountDetails = useOpenDiscountDetails();
  const voucher = useAppSelector(selectCartVoucher);
  const maxDiscountCap = useAppSelector(selectCartMaxDiscountCap);
  const maxCapDiscountFromError = useAppSelector(selectCartMaxCapFromVoucherError);
  const voucherError = useAppSelector((state) => selectCartVoucherError(state, intl));
  const voucherErrorType = useAppSelector(selectCartVoucherType);
  const loading = useAppSelector((state) => Boolean(selectPendingVoucherRequest(state)));
  return (
    <PromoCode
      promoCodes={voucher ? [voucher] : []}
      {...{ maxDiscountCap, maxCapDiscountFromError, voucherError, voucherErrorType }}
      loading={loading}
      onAddPromoCode={(name) => void dispatch(changeVoucher(name, false))}
      onRemovePromoCode={(name) => void dispatch(changeVoucher(name, true))}
      onInfoPressHandler={() =>
        openDiscountDetails({
          ...selectDiscountDetails(getState()),
          maxDiscountCap: maxDiscountCap || maxCapDiscountFromError,
        })
      }
      onHidePreviousError={() => void dispatch(setCartErrorVisibility(false))}
    />
  );
}
