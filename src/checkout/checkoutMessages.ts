import type { IntlShape } from 'react-intl';
import {
  PromoCodeErrors,
  getFormattedPromoCodeError as getCartText,
} from '@/cart/vouchers/promoCodeErrors';

/** The texts of the checkout's error notification, and one that orders show too. */
export const checkoutMessages = {
  somethingWrong: { defaultMessage: 'Something went wrong, please try again.' },
  paymentFailed: {
    defaultMessage:
      "It wasn't possible to complete your payment. Please try again later or try a different payment method.",
  },
  orderChanged: {
    defaultMessage:
      "Your total or delivery time has changed. You haven't been charged: please check and confirm again.",
  },
  methodLost: {
    defaultMessage:
      'The payment method you chose is no longer available. Please choose another one.',
  },
  underAge: {
    defaultMessage:
      'You have products that are only allowed for people over 18 in your bag. Please remove these products to continue your purchase.',
  },
  couponLost: {
    defaultMessage: 'Your promo code is no longer applicable.',
  },
  closedButSchedulable: {
    defaultMessage: 'The store is closed at the moment, but you can schedule your order.',
  },
  slotLost: {
    defaultMessage:
      'Oops! The time slot you chose is no longer available. Please select another option to schedule your order.',
  },
  pointsUsed: {
    defaultMessage: '{points} {count, plural, one {point used} other {points used}}',
  },
};

/** The cart's text for a refused promo code, except for an unknown code. */
export const getCheckoutPromoCodeError = (intl: IntlShape, code?: string): string =>
  code === PromoCodeErrors.COUPON_NOT_FOUND
    ? intl.formatMessage({ defaultMessage: "We don't know this coupon code." })
    : getCartText(intl, code);
