import { useEffect, useRef } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { displayChatService } from '@/analytics/chatService';
import { OrderState } from '@/api/parsers/orders/orderState';
import type { RootStackParamList } from '@/navigation/routes';
import { isFromCheckout } from '../status/OrderScreenNavigation';
import type { useOrderStatus } from '../status/useOrderStatus';

type FollowedOrder = ReturnType<typeof useOrderStatus>;

/** Tracks the screen view once, when the details are there. From checkout no state is needed. */
export function useTrackOrderViewed(
  { orderStatus, orderDetails }: FollowedOrder,
  { orderId, isPending, fromScreen }: RootStackParamList['OrderScreen'],
): void {
  const isTracked = useRef(false);
  useEffect(() => {
    if (isTracked.current || !orderDetails.orderId) return;
    if (!orderStatus && !isFromCheckout(fromScreen)) return;
    isTracked.current = true;
    const state = orderStatus ?? OrderState.Paid;
    AnalyticsService.trackCurrentOrderScreenViewed({
      Status: isPending ? OrderState.Pending : state,
      'Order ID': orderId,
      'Payment Service Provider': orderDetails.paymentServiceProvider,
      'Payment Method': orderDetails.paymentMethod,
      'Payment Status': state,
    });
  }, [orderStatus, orderDetails, orderId, isPending, fromScreen]);
}

export function contactSupport({ orderDetails, orderStatus, orderStatusPayload }: FollowedOrder) {
  void displayChatService();
  AnalyticsService.trackCustomerSupportClicked({
    'Order ID': orderDetails.orderIdLong,
    'Order Status': orderStatus,
    'Order Date & Time': orderStatusPayload?.createdAt,
    'Order ETA': orderStatusPayload?.estimatedArrivalTime,
  });
}
