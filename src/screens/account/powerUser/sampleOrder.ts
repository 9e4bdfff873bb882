import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import { OrderRatingStatus, OrderState } from '@/state/enums/enumerations';

/** Lets staff try the rating flow. The server does not know this order, and stores nothing. */
export const sampleOrder: HistoricalOrder = {
  orderId: 'sample-order',
  createdDateTime: '2024-05-14T15:30:00.000Z',
  totalQuantity: 3,
  status: OrderState.Fulfilled,
  refundMessage: '',
  orderTotal: {
    subtotalPrice: '$30.00',
    totalPrice: '$35.00',
    totalDiscount: '$0.00',
    totalTax: '$0.00',
    deliveryFee: '$5.00',
    riderTip: '$0.00',
  },
  rating: { status: OrderRatingStatus.Unrated },
  products: [
    { sku: 'sample-milk', backupName: 'Milk', deliveredQuantity: 2, unitPrice: 6 },
    { sku: 'sample-coffee', backupName: 'Coffee', deliveredQuantity: 1, unitPrice: 18 },
  ],
};
