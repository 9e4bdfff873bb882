import { type IntlShape, defineMessages } from 'react-intl';
import { RefundStatus } from '@/state/schemaEnums.generated';

/** Texts that the orders list, a past order and the rating share. */
export const historyMessages = defineMessages({
  orders: { defaultMessage: 'Orders' },
  delivered: { defaultMessage: 'Delivered' },
  cancelled: { defaultMessage: 'Cancelled' },
  missingProduct: { defaultMessage: 'Product no longer available' },
});

/** Undefined for an order that is not refunded. */
export function formatRefundStatus(intl: IntlShape, status?: RefundStatus): string | undefined {
  switch (status) {
    case RefundStatus.PartiallyRefunded:
      return intl.formatMessage({ defaultMessage: 'Partially Refunded' });
    case RefundStatus.RefundInProgress:
      return intl.formatMessage({ defaultMessage: 'Refund in Progress' });
    case RefundStatus.Refunded:
      return intl.formatMessage({ defaultMessage: 'Fully Refunded' });
    default:
      return undefined;
  }
}

export const formatOrderNumber = (intl: IntlShape, orderId: string) =>
  intl.formatMessage({ defaultMessage: 'Order #{orderId}' }, { orderId });
