import type { IntlShape, MessageDescriptor } from 'react-intl';
import { type CheckoutPaymentMethod, PaymentMethodType } from '../state/checkoutRecords';

const labels: Partial<Record<PaymentMethodType, MessageDescriptor>> = {
  [PaymentMethodType.PSE]: { defaultMessage: 'Pay with PSE' },
  [PaymentMethodType.PAY_WITH_CARD_AT_DOOR]: { defaultMessage: 'Pay with Card at Delivery' },
};

/** Brands have the same name in every language. */
export function formatMethodLabel(intl: IntlShape, { type, label }: CheckoutPaymentMethod): string {
  const text = labels[type];
  return text ? intl.formatMessage(text) : label;
}

export function formatUnusableReason(
  intl: IntlShape,
  { type, minimumAmount }: CheckoutPaymentMethod,
): string | undefined {
  if (type === PaymentMethodType.PSE) {
    return intl.formatMessage({ defaultMessage: 'Not available in the app' });
  }
  const reason = intl.formatMessage({ defaultMessage: 'Minimum order:' });
  return minimumAmount && `${reason} ${minimumAmount}`;
}
