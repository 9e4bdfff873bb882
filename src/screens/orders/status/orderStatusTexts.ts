import { type IntlShape, type MessageDescriptor, defineMessages } from 'react-intl';
import { OrderState } from '@/api/parsers/orders/orderState';
import { CurrentDeliveryModes } from '@/orders/active/activeOrderRecords';
import type { IconName } from '@/ui';

export const statusLabels = defineMessages({
  placed: { defaultMessage: 'Order placed' },
  scheduled: { defaultMessage: 'Order Scheduled' },
  preparing: { defaultMessage: 'Preparing your order' },
  enRoute: { defaultMessage: 'En route' },
  arrived: { defaultMessage: 'Rider arrived' },
  delivered: { defaultMessage: 'Order delivered' },
  cancelled: { defaultMessage: 'Cancelled' },
  paymentPending: { defaultMessage: 'Payment Pending' },
  paymentFailed: { defaultMessage: 'Payment Failed' },
  processing: { defaultMessage: 'Processing' },
  received: { defaultMessage: 'Order received' },
});

interface StatusLook {
  icon: IconName;
  label: MessageDescriptor;
  scheduledLabel?: MessageDescriptor;
}

const placed: StatusLook = {
  icon: 'delivery-status-placed-success-small',
  label: statusLabels.placed,
  scheduledLabel: statusLabels.scheduled,
};
const enRoute: StatusLook = {
  icon: 'delivery-status-on-route-success-small',
  label: statusLabels.enRoute,
};

const looks: Partial<Record<OrderState, StatusLook>> = {
  [OrderState.Placed]: placed,
  [OrderState.POSPlaced]: placed,
  [OrderState.PreparingOrder]: { ...placed, scheduledLabel: statusLabels.preparing },
  [OrderState.InDelivery]: enRoute,
  [OrderState.POSInDelivery]: enRoute,
  [OrderState.Arrived]: { icon: 'delivery-status-nearby-success', label: statusLabels.arrived },
  [OrderState.Delivered]: {
    icon: 'delivery-status-delivered-success-small',
    label: statusLabels.delivered,
  },
  [OrderState.DeliveryCancelled]: {
    icon: 'delivery-status-on-route-fail-small',
    label: statusLabels.cancelled,
  },
  [OrderState.OrderCancelled]: {
    icon: 'delivery-status-placed-fail-small',
    label: statusLabels.cancelled,
  },
  [OrderState.PaymentPending]: {
    icon: 'delivery-status-paid-pending-small',
    label: statusLabels.paymentPending,
  },
  [OrderState.PaymentFailed]: {
    icon: 'delivery-status-paid-fail-small',
    label: statusLabels.paymentFailed,
  },
  [OrderState.POSProcessing]: {
    icon: 'delivery-status-paid-pending-small',
    label: statusLabels.processing,
    scheduledLabel: statusLabels.scheduled,
  },
  [OrderState.Paid]: {
    icon: 'delivery-status-delivered-pending',
    label: statusLabels.received,
    scheduledLabel: statusLabels.scheduled,
  },
};

/** Until the details arrive, an order without a `deliveryType` may be for now or for next week. */
function labelOf(
  { label, scheduledLabel = label }: StatusLook,
  deliveryType?: string,
): MessageDescriptor {
  if (!deliveryType && scheduledLabel !== label) return statusLabels.processing;
  return deliveryType === CurrentDeliveryModes.SCHEDULED ? scheduledLabel : label;
}

/** The label is empty for a state that customers are not shown. */
export function getOrderStatusLabel(
  intl: IntlShape,
  state?: OrderState,
  deliveryType?: string,
): { label: string } {
  const look = state && looks[state];
  return { label: look ? intl.formatMessage(labelOf(look, deliveryType)) : '' };
}

export const getOrderStatusIconByStatus = (state?: OrderState): IconName =>
  ((state && looks[state]) ?? placed).icon;
