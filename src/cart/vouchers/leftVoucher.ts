import type { AppThunk } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import { selectUniqueItemCartSize } from '../cartSelectors';
import { setCartLoading, setVoucher } from '../cartSlice';
import { selectCartVoucher, selectPendingVoucherRequest } from './cartVoucherSelectors';

/**
 * Applies the voucher that was left with this cart when the assortment changed, when its customer's
 * session ended, or when its order was never paid. Call it when the cart or the customer has returned.
 */
export const returnLeftVoucher = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isPlus = selectIsTovuPlusModeSelected(getState());
  // The cart's own replaces it, also once the customer has removed that.
  if (selectCartVoucher(getState())) void AppStorage.setLeftVoucher(isPlus);
  const canTakeVoucher = () =>
    selectIsTovuPlusModeSelected(getState()) === isPlus &&
    selectIsLoggedIn(getState()) &&
    !selectCartVoucher(getState()) &&
    !selectPendingVoucherRequest(getState()) &&
    selectUniqueItemCartSize(getState()) > 0;
  if (!canTakeVoucher()) return;
  // At once, or an order that a sign-in has interrupted would go on without the voucher.
  dispatch(setCartLoading(true));
  const left = await AppStorage.getLeftVoucher(isPlus);
  const customerId = selectUserId(getState());
  dispatch(setCartLoading(false));
  if (!left || (left.customerId ?? customerId) !== customerId || !canTakeVoucher()) return;
  dispatch(setVoucher({ voucher: left.voucher }));
  void AppStorage.setLeftVoucher(isPlus);
};
