import { defineMessages } from 'react-intl';

export const discountMessages = defineMessages({
  withoutDiscounts: { defaultMessage: 'Subtotal without discounts' },
  voucher: { defaultMessage: 'Voucher' },
  total: { defaultMessage: 'Total discounts' },
});

export const cartMessages = defineMessages({
  subtotal: { defaultMessage: 'Subtotal' },
  recommendationsTitle: { defaultMessage: 'Did you forget something?' },
  importTitle: { defaultMessage: 'Add list from web' },
});
