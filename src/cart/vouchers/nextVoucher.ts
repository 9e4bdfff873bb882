import type { AppThunk } from '@/state/access';
import { selectIsHubHeld, selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import { setVoucherOnCart } from '../cartActions';
import type { LeftVouchers } from '../cartRecords';
import { selectUniqueItemCartSize } from '../cartSelectors';
import { setLeftVouchers, setVoucher } from '../cartSlice';
import {
  isSameVoucher,
  selectPendingVoucherRequest,
  selectStorableVoucher,
} from './cartVoucherSelectors';

export interface Vouchers extends LeftVouchers {
  /** In the open cart. */
  open?: string;
}

export type VoucherEvent =
  | { type: 'lost' | 'forgotten' | 'opened' }
  | { type: 'left'; isPlus: boolean; voucher?: string; customerId?: string }
  | { type: 'order changed'; voucher?: string | null; previous?: string | null }
  | { type: 'used'; voucher: string }
  | { type: 'returned'; isPlus: boolean; voucher: string };

interface Circumstances {
  isPlus: boolean;
  customerId?: string;
  /** The customer has just applied or removed one in the cart. */
  isChanging?: boolean;
  isInCheckout?: boolean;
}

const cartOf = (isPlus: boolean) => (isPlus ? 'plus' : 'core');

/**
 * What changes by an event. The voucher of the next order is in one place, as each unit is: in the open
 * cart, or left with a cart until that opens for the same customer.
 *
 * | event         | when                                                       | the voucher             |
 * | ------------- | ---------------------------------------------------------- | ----------------------- |
 * | lost          | the cart is emptied; the checkout removes or refuses it    | is gone                 |
 * | forgotten     | the customer logs out or deletes the account               | is gone from both carts |
 * | left          | its units stay behind when another cart opens, or its      | waits with them         |
 * |               | customer's session ends                                    |                         |
 * | opened        | a cart opens, or its customer signs in                     | returns if it was left  |
 * | order changed | the order in checkout has got another, or lost it          | is the order's          |
 * | used          | its order is placed                                        | is gone, wherever it is |
 * | returned      | its units return to a cart: not sold here, or never paid   | returns with them       |
 *
 * In the cart, `setVoucherOnCart` applies and removes it.
 */
export function nextVoucher(
  vouchers: Vouchers,
  event: VoucherEvent,
  circumstances: Circumstances,
): Partial<Vouchers> {
  const { isPlus, customerId, isChanging, isInCheckout } = circumstances;
  const { open, core, plus } = vouchers;
  const own = cartOf(isPlus);
  switch (event.type) {
    case 'lost':
      return { open: undefined, [own]: undefined };
    case 'forgotten':
      return { open: undefined, core: undefined, plus: undefined };
    case 'left': {
      const { voucher = open, customerId: owner = customerId } = event;
      const left = voucher && { [cartOf(event.isPlus)]: { voucher, customerId: owner } };
      return { open: undefined, ...left };
    }
    case 'opened': {
      const left = vouchers[own];
      const isOthers = left?.customerId && left.customerId !== customerId;
      if (!left || isChanging || (isOthers && !open)) return {};
      return { ...(!open && { open: left.voucher }), [own]: undefined };
    }
    case 'order changed': {
      // Once the customer has left the checkout, another in the cart is newer.
      const isNewest = event.voucher && isInCheckout;
      const isUnchanged = !isChanging && isSameVoucher(open, event.previous);
      return isNewest || isUnchanged ? { open: event.voucher ?? undefined } : {};
    }
    case 'used':
      return {
        ...(isSameVoucher(open, event.voucher) && { open: undefined }),
        ...(isSameVoucher(core?.voucher, event.voucher) && { core: undefined }),
        ...(isSameVoucher(plus?.voucher, event.voucher) && { plus: undefined }),
      };
    case 'returned': {
      const cart = cartOf(event.isPlus);
      const left = { [cart]: vouchers[cart] ?? { voucher: event.voucher, customerId } };
      if (cart !== own) return left;
      return { ...left, ...nextVoucher({ ...vouchers, ...left }, { type: 'opened' }, circumstances) };
    }
  }
}

/** Call it when something has happened to the next order's voucher; nothing else changes it. */
export const updateVoucher =
  (event: VoucherEvent): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const changes = nextVoucher(
      { open: selectStorableVoucher(state), ...state.cart.leftVouchers },
      event,
      {
        isPlus: selectIsTovuPlusModeSelected(state),
        customerId: selectUserId(state) || undefined,
        isChanging: Boolean(selectPendingVoucherRequest(state)),
        isInCheckout: selectIsHubHeld(state),
      },
    );
    const { open, ...left } = changes;
    dispatch(setLeftVouchers(left));
    if ('core' in left) void AppStorage.setLeftVoucher(false, left.core);
    if ('plus' in left) void AppStorage.setLeftVoucher(true, left.plus);
    if (!('open' in changes)) return;
    // Does not wait for the response, until which the cart would keep the voucher and its total.
    const isServerTold = !open && selectIsLoggedIn(state) && selectUniqueItemCartSize(state) > 0;
    if (isServerTold) void dispatch(setVoucherOnCart({ voucher: null }));
    dispatch(setVoucher({ voucher: open }));
  };
