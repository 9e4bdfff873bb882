import { useIntl } from 'react-intl';
import { OrderState, isToPayAtDoor } from '@/api/parsers/orders/orderState';
import { useText } from '@/i18n/useText';
import { ProgressiveProfilingErrorToast } from '@/screens/account';
import { useAppSelector } from '@/state/access';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { isFromCheckout } from '../status/OrderScreenNavigation';
import { getOrderStatusLabel, statusLabels } from '../status/orderStatusTexts';
import { useOrderStatus } from '../status/useOrderStatus';
import { OrderScreenScrollView } from './OrderScreenScrollView';
import { usePaymentFailedSheet, usePushReminderSheet } from './orderSheets';
import { OrderStatusPlaceholder } from './OrderStatusPlaceholder';
import { contactSupport, useTrackOrderViewed } from './orderTracking';
import { ProcessingPaymentLoader } from './ProcessingPaymentLoader';
import { useGetOrderStatusViewModel } from './useGetOrderStatusViewModel';
import { useInAppReview } from './useInAppReview';

interface OrderContainerProps {
  orderId: string;
  orderPending?: boolean;
  fromScreen?: string;
  onBackPress: () => void;
}

const CREATION_TIME = {
  month: 'long',
  day: '2-digit',
  hour: 'numeric',
  minute: '2-digit',
} as const;

export function OrderContainer({
  orderId,
  orderPending,
  fromScreen,
  onBackPress,
}: OrderContainerProps) {
  const t = useText();
  const { formatDate } = useIntl();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const order = useOrderStatus({ orderId, isPending: orderPending });
  const { orderStatus, orderDetails, adyenSession, isInitialLoading } = order;
  // The server also sends a code that is paid or has expired.
  const payablePixQr = order.shouldShowPixQrCode ? order.pixQr : undefined;
  const { description } = useGetOrderStatusViewModel({
    orderStatus,
    adyenSession,
    pixQrCode: payablePixQr,
  });

  useTrackOrderViewed(order, { orderId, isPending: orderPending, fromScreen });
  usePaymentFailedSheet(orderId, orderStatus, {
    isJustPlaced: isFromCheckout(fromScreen),
    isPix: Boolean(order.pixQr?.code),
  });
  usePushReminderSheet(isFromCheckout(fromScreen), isInitialLoading);
  useInAppReview();

  if (isInitialLoading) return <OrderStatusPlaceholder onBackPress={onBackPress} />;

  const createdAt = order.orderStatusPayload?.createdAt ?? orderDetails.createdAt;
  return (
    <>
      <ProgressiveProfilingErrorToast />
      <ProcessingPaymentLoader orderId={orderId} />
      <OrderScreenScrollView
        onBackPress={onBackPress}
        title={t('Order details')}
        deliveryAddressLabel={t('Delivery Address')}
        orderData={orderDetails}
        etaValue={orderDetails.estimatedArrivalTime}
        orderCreatedAt={createdAt && formatDate(createdAt, CREATION_TIME)}
        orderStatus={orderStatus ?? OrderState.Pending}
        orderStatusLabel={
          orderStatus
            ? getOrderStatusLabel(orderStatus, orderDetails.deliveryType).label
            : t(statusLabels.processing)
        }
        orderStatusDescription={description}
        isPending={order.isPending}
        isPaidAtDelivery={isToPayAtDoor(order.orderStatusPayload)}
        isOutdated={order.isOutdated}
        IsAuthenticated={isLoggedIn}
        onCustomerSupportClick={() => contactSupport(order)}
        pixQrData={payablePixQr}
        shouldShowPix={order.shouldShowPixQrCode}
        shouldShowClickToPay={order.shouldShowClickToPay}
        onPayViaClickToPay={order.onPayViaClickToPay}
        refreshOrderData={order.refreshOrderData}
        isRefreshingOrder={order.isRefreshingOrder}
      />
    </>
  );
}
