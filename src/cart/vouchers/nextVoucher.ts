import type { AppThunk } from '@/state/access';
import { selectIsHubHeld, selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import { setVoucherOnCart } from '../cartActions';
import { selectUniqueItemCartSize } from '../cartSelectors';
import { setCartLoading, setVoucher } from '../cartSlice';
import {
  isSameVoucher,
  selectCartVoucher,
  selectPendingVoucherRequest,
  selectStorableVoucher,
} from './cartVoucherSelectors';

/**
 * The voucher of the next order is in one place, as each unit is: in the open cart, or left with a cart
 * until that opens for the same customer.
 *
 * | what happens                                       | the voucher                                |
 * | -------------------------------------------------- | ------------------------------------------ |
 * | applied or removed in the cart                     | follows the response to `setVoucherOnCart` |
 * | refused later, as below a minimum                  | stays, and the cart says why               |
 * | the cart is emptied, or its customer signs out     | is gone                                    |
 * | the other assortment's cart opens                  | moves with the units, or is left with them |
 * | the session ends, maybe in the middle of an order  | is left for its customer                   |
 * | a cart opens: start, sign-in, change of assortment | returns if it was left there               |
 * | applied in the checkout                            | is the order's                             |
 * | removed in the checkout, or lost by its order      | is gone at once                            |
 * | used by an order                                   | is gone, wherever it is                    |
 * | its order is never paid                            | returns to the cart of that order          |
 */

/** Leaves the voucher that the open cart has in `state` with that cart, or with the other assortment's. */
export function leaveVoucher(state: RootState, isPlus = selectIsTovuPlusModeSelected(state)): void {
  const voucher = selectStorableVoucher(state);
  const customerId = selectUserId(state) || undefined;
  if (voucher) void AppStorage.setLeftVoucher(isPlus, { voucher, customerId });
}

/** Call it when a cart or its customer has returned. */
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

/** Does not wait for the response, until which the cart would keep the voucher and its total. */
export const removeVoucherAtOnce = (): AppThunk => (dispatch) => {
  void dispatch(setVoucherOnCart({ voucher: null }));
  dispatch(setVoucher({ voucher: null }));
};

/** Call it once the other assortment's cart is open; the voucher has come along, or `isLeft`. */
export const switchVoucher =
  (isLeft: boolean): AppThunk =>
  (dispatch, getState) => {
    if (isLeft) {
      leaveVoucher(getState(), !selectIsTovuPlusModeSelected(getState()));
      dispatch(removeVoucherAtOnce());
    }
    void dispatch(returnLeftVoucher());
  };

/**
 * Call it when the order's voucher has changed from `previous`, or was not removed. The next order gets
 * the same, unless the customer has changed the cart's since they left the checkout.
 */
export const followOrder =
  (voucher?: string | null, previous?: string | null): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const isNewest = Boolean(voucher) && selectIsHubHeld(state);
    const isUnchanged =
      !selectPendingVoucherRequest(state) && isSameVoucher(selectCartVoucher(state), previous);
    if (!isNewest && !isUnchanged) return;
    dispatch(voucher ? setVoucher({ voucher }) : removeVoucherAtOnce());
  };

/** Units that were added since keep the cart, but not the voucher. */
export const forgetUsedVoucher =
  (used: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isSameVoucher(selectCartVoucher(getState()), used)) dispatch(removeVoucherAtOnce());
    for (const isPlus of [false, true]) {
      const left = await AppStorage.getLeftVoucher(isPlus);
      if (left && isSameVoucher(left.voucher, used)) await AppStorage.setLeftVoucher(isPlus);
    }
  };

/** The customer may have another for that cart since. */
export const returnUnpaidVoucher =
  (voucher: string, isPlus: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (await AppStorage.getLeftVoucher(isPlus)) return;
    const customerId = selectUserId(getState());
    await AppStorage.setLeftVoucher(isPlus, { voucher, customerId });
    void dispatch(returnLeftVoucher());
  };
