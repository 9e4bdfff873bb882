import { type IntlShape, defineMessages } from 'react-intl';

/** Texts that the orders list, a past order and the rating share. */
export const historyMessages = defineMessages({
  orders: { id: 'HmAY47', defaultMessage: 'Orders' },
  delivered: { id: 'gCZHBQ', defaultMessage: 'Delivered' },
  cancelled: { id: 'T2JcJT', defaultMessage: 'Cancelled' },
  missingProduct: { id: '7TIolc', defaultMessage: 'Product no longer available' },
});

export const formatOrderNumber = (intl: IntlShape, orderId: string) =>
  intl.formatMessage({ id: 'zc1fUR', defaultMessage: 'Order #{orderId}' }, { orderId });
