import { useIntl } from 'react-intl';
import { OrderState } from '@/api/parsers/orders/orderState';
import { useText } from '@/i18n/useText';
import type { AdyenSession, PixQrCode } from '../status/paymentRecords';

interface WaitingPayment {
  adyenSession?: AdyenSession;
  pixQrCode?: PixQrCode;
}

interface OrderStatusViewModel {
  description?: string;
}

/** The line under an order's status label, for the states that have one. */
export function useGetOrderStatusViewModel({
  orderStatus,
  ...payment
}: WaitingPayment & { orderStatus?: OrderState }): OrderStatusViewModel {
  const { scheduledDeliverySublabel } = useOrderStatusMessages();
  const paymentPending = useGetPaymentPendingOrderStatusModel(payment);
  switch (orderStatus) {
    case OrderState.PaymentPending:
      return paymentPending;
    case OrderState.Paid:
    case OrderState.Placed:
    case OrderState.POSPlaced:
    case OrderState.POSProcessing:
      return { description: scheduledDeliverySublabel };
    default:
      return {};
  }
}

function useGetPaymentPendingOrderStatusModel({
  adyenSession,
  pixQrCode,
}: WaitingPayment): OrderStatusViewModel {
  const { formatTime } = useIntl();
  const expires = adyenSession?.expires;
  const messages = useOrderStatusMessages({
    expirationTime: expires ? formatTime(expires, { hour: 'numeric', minute: '2-digit' }) : '',
  });
  if (pixQrCode) return { description: messages.completePaymentViaPix };
  return adyenSession ? { description: messages.completePaymentViaClickToPay } : {};
}

function useOrderStatusMessages({ expirationTime = '' }: { expirationTime?: string } = {}) {
  const t = useText();
  return {
    completePaymentViaPix: t('Complete payment via PIX to confirm your order'),
    completePaymentViaClickToPay: t(
      'You have until {expirationTime} to complete the payment with Click to Pay',
      { expirationTime },
    ),
    scheduledDeliverySublabel: t('We will let you know when the order is being prepared, okay?'),
  };
}
