import { type IntlShape, useIntl } from 'react-intl';
import { Text } from 'react-native';
import { getShortenedOrderId } from '@/api/parsers/orders/orderFields';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import { OrderState } from '@/api/parsers/orders/orderState';
import { getScheduledDeliveryDay } from '@/api/parsers/orders/scheduledDeliveryDay';
import { useInventoryLookupFn } from '@/catalog/inventory';
import { type ActiveOrder, CurrentDeliveryModes } from '@/orders/active/activeOrderRecords';
import { useToday } from '@/platform/device/useToday';
import { Typography } from '@/ui/theme';
import { formatOrderNumber, formatRefundStatus, historyMessages } from '../historyMessages';
import { getOrderStatusIconByStatus, getOrderStatusLabel } from '../status/orderStatusTexts';
import { useOrderStatus } from '../status/useOrderStatus';
import { OrderPreviewCard, type OrderPreviewCardProps } from './OrderPreviewCard';
import { type ListedOrder, fullIdOf, isOrderDetailsData } from './orderRecords';
import { formatSlotTimes } from './slotTimes';

const DAY = { month: 'long', day: 'numeric' } as const;
/** A card's title has room for the end of the order number only. */
const SHORT_NUMBER_START = 5;

interface CardProps<Order> {
  order: Order;
  /** Without it the card is not a button. */
  onPress?: (order: Order) => void;
}

type Contents = Omit<OrderPreviewCardProps, 'getProductImage' | 'onPress'>;

/** Polls the order's status while it is mounted. */
export function ActiveOrderPreviewCardContainer(props: CardProps<ActiveOrder>) {
  useOrderStatus({ orderId: fullIdOf(props.order) });
  return <OrderPreviewCardContainer {...props} />;
}

export function OrderPreviewCardContainer<Order extends ListedOrder>({
  order,
  onPress,
}: CardProps<Order>) {
  const intl = useIntl();
  const today = useToday();
  const lookUp = useInventoryLookupFn();
  return (
    <OrderPreviewCard
      {...contentsOf(order, intl, today)}
      getProductImage={({ sku, imageUrl, backupImg }) =>
        lookUp(sku)?.imageUrl || imageUrl || backupImg
      }
      onPress={onPress && (() => onPress(order))}
    />
  );
}

const contentsOf = (order: ListedOrder, intl: IntlShape, today: number) =>
  isOrderDetailsData(order) ? activeContents(order, intl, today) : completedContents(order, intl);

function completedContents(order: HistoricalOrder, intl: IntlShape): Contents {
  const refundMessage = formatRefundStatus(intl, order.refundStatus);
  const isDelivered = order.status === OrderState.Fulfilled;
  return {
    icon: isDelivered
      ? 'delivery-status-delivered-success-small'
      : 'delivery-status-delivered-fail-small',
    title: intl.formatMessage(isDelivered ? historyMessages.delivered : historyMessages.cancelled),
    date: intl.formatDate(order.createdDateTime, DAY),
    message: refundMessage && <Text style={Typography.label1}>{refundMessage}</Text>,
    price: order.orderTotal.totalPrice ?? '',
    products: order.products,
    showEarnedPoints: isDelivered,
    earnedPoints: order.earnedPoints,
  };
}

function activeContents(order: ActiveOrder, intl: IntlShape, today: number): Contents {
  const { orderStatus, deliveryType, createdAt, slotBeginDate: begin, slotEndDate: end } = order;
  const isScheduled = deliveryType === CurrentDeliveryModes.SCHEDULED;
  const isPaymentPending = orderStatus === OrderState.PaymentPending;
  const { label } = getOrderStatusLabel(intl, orderStatus, deliveryType);
  const orderId = getShortenedOrderId(order.orderId, SHORT_NUMBER_START);
  return {
    icon: isScheduled ? 'timer-small' : getOrderStatusIconByStatus(orderStatus),
    title: isPaymentPending ? formatOrderNumber(intl, orderId) : label,
    date: createdAt ? intl.formatDate(createdAt, DAY) : '',
    price: order.orderTotal?.totalPrice ?? '',
    products: order.products ?? [],
    scheduledMessage:
      isScheduled && begin && end
        ? `${getScheduledDeliveryDay(new Date(begin), intl, today)} • ${formatSlotTimes(intl, begin, end)}`
        : undefined,
    statusDetailMessage: isPaymentPending ? label : undefined,
  };
}
