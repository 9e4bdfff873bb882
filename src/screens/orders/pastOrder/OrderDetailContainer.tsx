import { type IntlShape, useIntl } from 'react-intl';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { getShortenedOrderId } from '@/api/parsers/orders/orderFields';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import { OrderState } from '@/api/parsers/orders/orderState';
import { bulkAddToCartThunk } from '@/cart/cartActions';
import { selectCartSKUQuantities, selectCartTotalQuantityWithGifts } from '@/cart/cartSelectors';
import { unitsAddedMessage } from '@/cart/unitsAddedMessage';
import { getProductFromInventory } from '@/catalog/inventory';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { CurrentDeliveryModes } from '@/orders/active/activeOrderRecords';
import { announce } from '@/platform/device/announce';
import { getState, useAppDispatch, useAppSelector } from '@/state/access';
import { trigger } from '@/ui';
import { formatSlotTimes } from '../history/slotTimes';
import { formatRefundStatus, formatOrderNumber } from '../historyMessages';
import { OrderDetail, type OrderDetailActions } from './OrderDetail';
import { type ReorderNotice, planReorder } from './pastOrderLines';

interface OrderDetailContainerProps extends OrderDetailActions {
  order: HistoricalOrder;
  setNotice: (notice?: ReorderNotice) => void;
}

export function OrderDetailContainer({ order, setNotice, ...actions }: OrderDetailContainerProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const canAddAll = useAppSelector(selectIsInventoryLoaded);

  const addAllToCart = () => {
    trigger();
    const unitsInCart = selectCartSKUQuantities(getState(), order.products);
    const { bulkItems, notice } = planReorder(order.products, getProductFromInventory, unitsInCart);
    setNotice(notice);
    dispatch(bulkAddToCartThunk({ bulkItems }));
    if (Object.keys(bulkItems).length > 0) {
      const count = selectCartTotalQuantityWithGifts(getState());
      announce(intl.formatMessage(unitsAddedMessage, { count }));
    }
    AnalyticsService.trackOrderAgainClicked();
  };

  return (
    <OrderDetail
      {...actions}
      title={formatOrderNumber(intl, getShortenedOrderId(order.orderId))}
      date={intl.formatDate(order.createdDateTime, {
        month: 'short',
        day: 'numeric',
        hour: 'numeric',
        minute: 'numeric',
      })}
      isDelivered={order.status === OrderState.Fulfilled}
      scheduledMessage={describeSlot(order, intl)}
      refundMessage={formatRefundStatus(intl, order.refundStatus)}
      rating={order.rating}
      earnedPoints={order.earnedPoints}
      canAddAll={canAddAll}
      onAddAllPress={addAllToCart}
    />
  );
}

function describeSlot(order: HistoricalOrder, intl: IntlShape): string | undefined {
  const { deliveryType, slotBeginDate: begin, slotEndDate: end } = order;
  if (deliveryType?.toUpperCase() !== CurrentDeliveryModes.SCHEDULED || !begin || !end) return;
  const label = intl.formatMessage({ defaultMessage: 'Scheduled:' });
  const day = intl.formatDate(begin, { month: '2-digit', day: '2-digit' });
  return `${label} ${day} • ${formatSlotTimes(intl, begin, end)}`;
}
