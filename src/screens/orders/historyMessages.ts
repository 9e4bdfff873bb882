import { type IntlShape, defineMessages } from 'react-intl';

/** Texts that the orders list, a past order and the rating share. */
export const historyMessages = defineMessages({
  orders: { defaultMessage: 'Orders' },
  delivered: { defaultMessage: 'Delivered' },
  cancelled: { defaultMessage: 'Cancelled' },
  missingProduct: { defaultMessage: 'Product no longer available' },
});

export const formatOrderNumber = (intl: IntlShape, orderId: string) =>
  intl.formatMessage({ defaultMessage: 'Order #{orderId}' }, { orderId });
