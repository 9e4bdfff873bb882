import { defineMessages } from 'react-intl';

export const discountMessages = defineMessages({
  withoutDiscounts: { defaultMessage: 'Subtotal without discounts' },
  voucher: { defaultMessage: 'Voucher' },
  total: { defaultMessage: 'Total discounts' },
});
