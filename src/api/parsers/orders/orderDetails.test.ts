/*
 * Checks how an order response becomes the record for the order details, and how the separate
 * status response is read. Partial orders are passed in, so the tests also cover absent fields.
 * Most cases concern amounts: their currency, their sign, and when a row is left out instead of
 * showing zero.
 */
import { expect, test } from 'vitest';
import type { OrderDetailsQuery } from '../../operations.generated';
import { parseOrderDetails } from './orderDetails';
import { parseAndValidateOrderStatuses } from './orderStatuses';

/**
 * The cast lets a test give just the fields that it needs.
 */
const response = (order: object) => ({ order }) as OrderDetailsQuery;
const line = (sku: string, unitPrice: string, quantity: number, url?: string) => ({
  quantity,
  unitPrice,
  cmsMetadata: { sku, title2: `Product ${sku}`, packshot1_front_grid_small: { url } },
});

test('an order gets a short number, formatted amounts and one line per product and price', () => {
  // The three zero amounts are texts on purpose: "0.00" is truthy as a text but zero as a number,
  // and the rows treat it differently.
  const details = parseOrderDetails(
    response({
      id: '65f0c1d2e3a4b5c6d7e8f901',
      products: [
        line('A', '4.99', 1, 'https://pictures/a?w=1'),
        line('B', '3.00', 1),
        line('A', '4.99', 2),
        line('A', '3.99', 1),
      ],
      subtotalPrice: '20.00',
      totalDiscount: '5.00',
      voucherDiscount: '0.00',
      pointsDiscountUnits: 1200,
      refundWalletPayment: '0.00',
      cashPayment: '0.00',
      attributes: [{ name: 'riderNotes', value: ' Ring twice ' }],
    }),
    'USD',
  );

  expect(details).toMatchObject({
    orderId: 'b5c6d7e8f901',
    orderIdLong: '65f0c1d2e3a4b5c6d7e8f901',
    deliveryType: 'INSTANT',
    riderNotes: 'Ring twice',
  });
  // Lines merge on sku and price together, so A at 3.99 stays apart from A at 4.99. A merged line
  // keeps the place of its first occurrence.
  expect(details.products.map((product) => [product.sku, product.price, product.purchasedCount]))
    // The third line joins the first.
    .toEqual([
      ['A', 4.99, 3],
      ['B', 3, 1],
      ['A', 3.99, 1],
    ]);
  expect(details.products[0]?.imageUrl).toBe('https://pictures/a?w=1&format=webp');
  // Zero discounts and a zero wallet payment leave their rows out, but a cash payment of "0.00" is
  // kept.
  expect(details.orderTotal).toMatchObject({
    subtotalPrice: '$20.00',
    totalDiscount: '-$5.00',
    voucherDiscount: undefined,
    pointsDiscountUnits: '1,200',
    refundWalletUsedAmount: undefined,
    cashPaymentAmount: '$0.00',
  });
});

test('an order has the currency of its country, and no catalogue prices in another', () => {
  // The catalogue price of 80 is in the hub's currency, so it may appear only when the hub and the
  // order share one.
  const cmsMetadata = { sku: 'A', price: { amount: 80 } };
  const order = response({
    currency: 'BRL',
    totalPrice: '46.85',
    products: [{ quantity: 1, unitPrice: '4.99', cmsMetadata }],
  });
  // The hub uses MXN, yet the order's own BRL decides the format. The escape is the no-break space
  // between symbol and number.
  expect(parseOrderDetails(order, 'MXN')).toMatchObject({
    currencyCode: 'BRL',
    orderTotal: { totalPrice: 'R$\u00a046,85' },
    products: [{ price: 4.99, amount: undefined }],
  });
  expect(parseOrderDetails(order, 'BRL').products).toMatchObject([{ amount: 80 }]);
});

test('an amount that is no number is not shown', () => {
  // The empty text and null both count as a price of 0, and with no sku to tell them apart they
  // merge into one line of 2 units. The unreadable price remains a line of its own.
  const products = ['n/a', '', null].map((unitPrice) => ({ quantity: 1, unitPrice }));
  const details = parseOrderDetails(response({ totalPrice: 'n/a', products }), 'BRL');
  expect(details.orderTotal.totalPrice).toBeUndefined();
  expect(details.products).toMatchObject([
    { price: undefined, purchasedCount: 1 },
    { price: 0, purchasedCount: 2 },
  ]);
});

test('a response without an order gives an empty record', () => {
  expect(parseOrderDetails({ order: null })).toMatchObject({
    orderId: '',
    products: [],
    orderTotal: {},
    shippingAddress: { latitude: 0, address: '' },
  });
});

test('order times are in the time zone of the device', () => {
  // The milliseconds and the empty arrival time check that the former are cut off and the latter
  // becomes undefined, while null statuses become empty texts.
  const statuses = parseAndValidateOrderStatuses({
    getOrderStatus: [
      {
        financialStatus: 'Paid',
        fulfillmentStatus: null,
        deliveryStatus: null,
        pickedStatus: null,
        orderCreatedAt: '2024-06-01T01:30:05.250Z',
        estimatedArrivalTime: '',
      },
    ],
  });
  // The expected offset needs a test run in a zone three hours behind UTC: 01:30 UTC is 22:30 on
  // the day before.
  expect(statuses).toEqual({
    financialStatus: 'Paid',
    fulfillmentStatus: '',
    deliveryStatus: '',
    pickedStatus: '',
    createdAt: '2024-05-31T22:30:05-03:00',
    estimatedArrivalTime: undefined,
  });
  expect(parseAndValidateOrderStatuses({ getOrderStatus: [] })).toBeUndefined();
});
