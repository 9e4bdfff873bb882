// @vitest-environment node
import { describe, expect, test } from 'vitest';
import { type Voucher, redeemVoucher } from './vouchers.ts';

/**
 * Fixed, so that the cases can put a start one millisecond after it and an end exactly on it.
 */
const now = Date.parse('2026-03-10T12:00:00Z');
/**
 * Percentages and the least order go by the bundle subtotal, so 15 % gives 13.5. The other two
 * prices count only towards a maximum share.
 */
const cart = {
  originalCartPrice: 100,
  internalDiscountAmount: 10,
  bundleDiscountedSubtotal: 90,
  gifts: [],
};

/**
 * Without a voucher, `voucher &&` passes undefined on, which is the case of an unknown code.
 */
function redeem(voucher?: Partial<Voucher>, figures: Partial<typeof cart> = {}) {
  return redeemVoucher(voucher && { code: 'CODE', usesLeft: 1, ...voucher }, {
    cart: { ...cart, ...figures },
    customerId: 'ana',
    now,
    maximumReachedText: 'No more discount',
  });
}

describe('a voucher takes off', () => {
  // A share of 0.3 allows 30 off the original 100, and 10 are already taken, so 20 remain. Half of
  // 90 is 45 and gets cut to 20; 10 % is 9 and fits, so the share comes back as null.
  test.each<[string, Partial<Voucher>, number, number | null]>([
    ['a percentage', { percent: 15 }, 13.5, null],
    ['an amount', { amount: 12.5 }, 12.5, null],
    ['never more than the cart costs', { amount: 200 }, 90, null],
    ['what the share of all discounts leaves', { percent: 50, maximumShare: 0.3 }, 20, 0.3],
    ['all of it below that share', { percent: 10, maximumShare: 0.3 }, 9, null],
    ['its amount at exactly the least order', { amount: 5, minimumSubtotal: 90 }, 5, null],
    ['its amount for the customer it was issued to', { amount: 5, recipientId: 'ana' }, 5, null],
  ])('%s', (_name, voucher, discount, maximumShare) => {
    expect(redeem(voucher)).toEqual({ discount, maximumShare });
  });
});

describe('a voucher is refused', () => {
  // Each row breaks one condition. The end is exclusive: a voucher that ends now has expired.
  test.each<[string, Partial<Voucher> | undefined]>([
    ['CouponNotFound', undefined],
    ['CouponStartDateInFuture', { amount: 5, startsAt: now + 1 }],
    ['CouponExpired', { amount: 5, endsAt: now }],
    ['CouponLimitReached', { amount: 5, usesLeft: 0 }],
    ['CouponRecipientDoesNotMatch', { amount: 5, recipientId: 'bruno' }],
    ['CouponRejectedByCondition', { amount: 5, minimumSubtotal: 90.01 }],
  ])('%s', (title, voucher) => {
    expect(redeem(voucher)).toEqual({ refusal: [{ type: 'internal error', title, details: '' }] });
  });

  test('when the cart has reached the discount cap', () => {
    // The 30 already taken off use up 100 × 0.3, so no room is left.
    const outcome = redeem({ percent: 50, maximumShare: 0.3 }, { internalDiscountAmount: 30 });
    expect(outcome).toEqual({
      refusal: [
        { type: 'error', details: 'No more discount' },
        { type: 'misc', title: 'MaxCap', details: '0.3' },
      ],
    });
  });
});
