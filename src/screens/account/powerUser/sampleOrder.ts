import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import { OrderState } from '@/api/parsers/orders/orderState';
import { OrderRatingStatus } from '@/state/schemaEnums.generated';

/** Lets staff try the rating flow. The server does not know this order, and stores nothing. */
export const sampleOrder: HistoricalOrder = {
  orderId: '3f6c1e52-8a47-4d0b-9c21-5b7e0d94a6f3',
  createdDateTime: '2022-07-01T09:26:56Z',
  totalQuantity: 1,
  status: OrderState.Fulfilled,
  currencyCode: 'USD',
  orderTotal: {
    subtotalPrice: '$5.00',
    totalPrice: '$3.00',
    totalDiscount: '$2.00',
    totalTax: '$0',
    deliveryFee: '$0',
    riderTip: '$0',
  },
  rating: { status: OrderRatingStatus.Unrated },
  products: [
    { sku: '7705231132115abfdasc', backupName: 'Burger', deliveredQuantity: 2, unitPrice: 12.5 },
    { sku: '1234567889001defgh', backupName: 'Coffee', deliveredQuantity: 2, unitPrice: 0 },
  ],
};
