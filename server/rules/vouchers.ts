import type { CartFigures } from './cartPricing.ts';
import { toCents } from './money.ts';

export interface Voucher {
  code: string;
  /** Percent off the products, or else an amount. */
  percent?: number;
  amount?: number;
  /** The most that all discounts of a cart may take off together: 0.3 is 30 %. */
  maximumShare?: number;
  minimumSubtotal?: number;
  /** The only customer who may use it. */
  recipientId?: string;
  /** Milliseconds since the epoch. */
  startsAt?: number;
  endsAt?: number;
  usesLeft: number;
}

/** Why a voucher is refused, in the promotion engine's error format. */
export type VoucherRefusal = { type: string; title?: string; details: string }[];

type VoucherOutcome =
  | { discount: number; maximumShare: number | null }
  | { refusal: VoucherRefusal };

const refuse = (title: string): VoucherOutcome => ({
  refusal: [{ type: 'internal error', title, details: '' }],
});

interface VoucherUse {
  cart: CartFigures;
  customerId?: string;
  now: number;
  /** The message for a cart that has reached the discount cap. */
  maximumReachedText: string;
}

export function redeemVoucher(voucher: Voucher | undefined, use: VoucherUse): VoucherOutcome {
  const { cart, customerId, now } = use;
  const subtotal = cart.bundleDiscountedSubtotal;
  if (!voucher) return refuse('CouponNotFound');
  if (voucher.startsAt && now < voucher.startsAt) return refuse('CouponStartDateInFuture');
  if (voucher.endsAt && now >= voucher.endsAt) return refuse('CouponExpired');
  if (voucher.usesLeft < 1) return refuse('CouponLimitReached');
  if (voucher.recipientId && voucher.recipientId !== customerId)
    return refuse('CouponRecipientDoesNotMatch');
  if (subtotal < (voucher.minimumSubtotal ?? 0)) return refuse('CouponRejectedByCondition');

  const { percent, amount = 0, maximumShare } = voucher;
  const offered = Math.min(percent ? (subtotal * percent) / 100 : amount, subtotal);
  if (!maximumShare) return { discount: toCents(offered), maximumShare: null };

  const room = cart.originalCartPrice * maximumShare - cart.internalDiscountAmount;
  if (room <= 0) {
    return {
      refusal: [
        { type: 'error', details: use.maximumReachedText },
        { type: 'misc', title: 'MaxCap', details: String(maximumShare) },
      ],
    };
  }
  return {
    discount: toCents(Math.min(offered, room)),
    maximumShare: offered >= room ? maximumShare : null,
  };
}
