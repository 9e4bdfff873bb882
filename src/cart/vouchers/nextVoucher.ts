import type { AppThunk } from '@/state/access';
import { selectIsHubHeld, selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import { setVoucherOnCart } from '../cartActions';
import type { CartSliceState } from '../cartRecords';
import { selectUniqueItemCartSize } from '../cartSelectors';
import { setLeftVouchers, setVoucher } from '../cartSlice';
import {
  isSameVoucher,
  selectPendingVoucherRequest,
  selectStorableVoucher,
} from './cartVoucherSelectors';

export type VoucherEvent =
  | { type: 'lost' | 'forgotten' | 'opened' }
  /** With the cart of `isPlus`, or else the open one. Until the restore only storage has the `voucher`. */
  | { type: 'left'; isPlus?: boolean; voucher?: string }
  | { type: 'changed'; voucher?: string | null; previous?: string | null }
  | { type: 'used'; voucher: string }
  | { type: 'unpaid'; voucher: string; isPlus: boolean };

const cartOf = (isPlus: boolean) => (isPlus ? 'plus' : 'core');

/**
 * The open cart may have a voucher, which the next order gets. Besides, one can wait in each cart until
 * that opens for the same customer. `setVoucherOnCart` applies and removes it in the cart; what else can
 * happen to it is in this table. Returns what changes: `open` is the open cart's, `core` and `plus` wait.
 *
 * | event     | when                                                    | the voucher                          |
 * | --------- | ------------------------------------------------------- | ------------------------------------ |
 * | lost      | the cart is emptied; the checkout removes or refuses it | is gone                              |
 * | forgotten | the customer logs out, or deletes the account           | is gone from both carts              |
 * | left      | its units stay in the other cart, or return to it       | waits there                          |
 * | left      | the session ends, maybe in the middle of an order       | waits in the cart                    |
 * | opened    | a cart opens, or a customer signs in                    | returns; is gone if there is another |
 * | changed   | the order in checkout gets one, or loses its own        | is the order's, unless changed since |
 * | used      | its order is placed                                     | is gone from both carts              |
 * | unpaid    | its order was placed, but never paid                    | returns to the order's cart          |
 */
export function nextVoucher(
  state: RootState,
  event: VoucherEvent,
): CartSliceState['leftVouchers'] & { open?: string } {
  const open = selectStorableVoucher(state);
  const left = state.cart.leftVouchers;
  const isPlus = selectIsTovuPlusModeSelected(state);
  const own = cartOf(isPlus);
  const customerId = selectUserId(state) || undefined;
  // The customer is applying or removing one in the cart, which is newer than the event.
  const isChanging = Boolean(selectPendingVoucherRequest(state));
  switch (event.type) {
    case 'lost':
      return { open: undefined, [own]: undefined };
    case 'forgotten':
      return { open: undefined, core: undefined, plus: undefined };
    case 'left': {
      const { voucher = open, isPlus: isWithPlus = isPlus } = event;
      return { open: undefined, ...(voucher && { [cartOf(isWithPlus)]: { voucher, customerId } }) };
    }
    case 'opened': {
      const waiting = left[own];
      if (!waiting || isChanging) return {};
      if (open) return { [own]: undefined };
      const isTheirs = (waiting.customerId ?? customerId) === customerId;
      return isTheirs ? { open: waiting.voucher, [own]: undefined } : {};
    }
    case 'changed': {
      // The checkout holds the hub. Once the customer has left it, another in the cart is newer.
      const isNewest = event.voucher && selectIsHubHeld(state);
      const isUnchanged = !isChanging && isSameVoucher(open, event.previous);
      return isNewest || isUnchanged ? { open: event.voucher ?? undefined } : {};
    }
    case 'used':
      return {
        ...(isSameVoucher(open, event.voucher) && { open: undefined }),
        ...(isSameVoucher(left.core?.voucher, event.voucher) && { core: undefined }),
        ...(isSameVoucher(left.plus?.voucher, event.voucher) && { plus: undefined }),
      };
    case 'unpaid': {
      const { voucher } = event;
      const cart = cartOf(event.isPlus);
      if (cart === own && !open && !isChanging) return { open: voucher };
      return { [cart]: left[cart] ?? { voucher, customerId } };
    }
  }
}

/**
 * Call it with what has happened, and with the `state` from before if the cart or the customer has changed
 * already.
 */
export const updateVoucher =
  (event: VoucherEvent, state?: RootState): AppThunk =>
  (dispatch, getState) => {
    const changes = nextVoucher(state ?? getState(), event);
    const { open, ...left } = changes;
    // What gains it is stored first, or the voucher could be lost if the app is closed in between.
    if (open) dispatch(setVoucher({ voucher: open }));
    dispatch(setLeftVouchers(left));
    if ('core' in left) void AppStorage.setLeftVoucher(false, left.core);
    if ('plus' in left) void AppStorage.setLeftVoucher(true, left.plus);
    if (open || !('open' in changes)) return;
    const isPriced = selectIsLoggedIn(getState()) && selectUniqueItemCartSize(getState()) > 0;
    if (isPriced) void dispatch(setVoucherOnCart({ voucher: null }));
    // At once, or the cart would keep the voucher and its total until the response.
    dispatch(setVoucher({ voucher: null }));
  };
