/*
 * Flattens an order response into one record with formatted amounts, address, products and
 * delivery data. The currency is settled first, because it decides both the format of the totals
 * and whether current catalogue prices may be shown on the products. Required fields fall back to
 * empty texts, zeros or an instant delivery, so a response without an order still gives a complete
 * record. Optional fields stay undefined.
 */
import { localizer, numberLocalizer } from '@/i18n/currency';
import { readAmount } from '@/lib/readAmount';
import { DeliveryType } from '@/state/schemaEnums.generated';
import type { OrderDetailsQuery } from '../../operations.generated';
import { getShortenedOrderId, getValueForOrderAttr, isNonZeroValue } from './orderFields';
import { type OrderProduct, parseAndValidateOrderProduct } from './orderProducts';

/** Formatted amounts; a row without one is not shown. */
export interface OrderTotal {
  /**
   * This and the other plain amounts are left out when the server's value cannot be read as a
   * number.
   */
  subtotalPrice?: string;
  totalPrice?: string;
  /**
   * Carries a minus sign, as in "-$5.00", and is absent when the discount is zero.
   */
  totalDiscount?: string;
  totalTax?: string;
  deliveryFee?: string;
  riderTip?: string;
  pointsDiscount?: string;
  /** The number of points, not money. */
  pointsDiscountUnits?: string;
  voucherDiscount?: string;
  /**
   * Absent unless more than zero was paid from the wallet.
   */
  refundWalletUsedAmount?: string;
  /** What is left for the payment method. */
  cashPaymentAmount?: string;
}

export interface OrderDetails {
  /** The short order number that customers see. */
  orderId: string;
  /**
   * The identifier in full; the short one is cut from its end.
   */
  orderIdLong: string;
  paymentMethod: string;
  paymentServiceProvider: string;
  /**
   * Empty when neither the order nor the caller gives a currency.
   */
  currencyCode: string;
  orderTotal: OrderTotal;
  shippingAddress: {
    latitude: number;
    longitude: number;
    firstName: string;
    lastName: string;
    address: string;
    phone: string;
    /**
     * Taken from the shipping address, unlike the optional apartmentNumber of the order itself,
     * which comes from an order attribute.
     */
    apartmentNumber: string;
    email: string;
    /**
     * The note on the customer's record, not the one for the rider.
     */
    customerNote: string;
  };
  products: OrderProduct[];
  apartmentNumber?: string;
  riderNotes?: string;
  createdAt: string;
  /**
   * Both slot times are absent for an order without a scheduled slot.
   */
  slotBeginDate?: string;
  slotEndDate?: string;
  deliveryType: DeliveryType;
  earnedPoints?: number;
}

type Order = NonNullable<OrderDetailsQuery['order']>;

/**
 * The second parameter is the currency of the current hub. It stands in when the order names none,
 * and is compared with the order's currency.
 */
export function parseOrderDetails(
  response?: OrderDetailsQuery | null,
  hubCurrencyCode = '',
): OrderDetails {
  const order = response?.order;
  // An empty currency text also falls back to the hub's, which the operator ?? would not do.
  const currencyCode = order?.currency || hubCurrencyCode;
  // The empty object keeps the destructuring from throwing when there is no order.
  const { shippingAddress, customer, deliveryProperties, attributes } = order ?? {};
  const slot = deliveryProperties?.scheduledDeliverySlot;
  return {
    orderId: getShortenedOrderId(order?.id ?? ''),
    orderIdLong: order?.id ?? '',
    paymentMethod: order?.paymentMethod ?? '',
    paymentServiceProvider: order?.paymentServiceProvider ?? '',
    currencyCode,
    orderTotal: order ? parseOrderTotal(order, currencyCode) : {},
    shippingAddress: {
      latitude: Number(shippingAddress?.latitude ?? 0),
      longitude: Number(shippingAddress?.longitude ?? 0),
      firstName: customer?.firstName ?? '',
      lastName: customer?.lastName ?? '',
      address: shippingAddress?.address1 ?? '',
      phone: customer?.phone ?? '',
      apartmentNumber: shippingAddress?.apartmentNumber ?? '',
      email: customer?.email ?? '',
      customerNote: customer?.note ?? '',
    },
    products: parseAndValidateOrderProduct(response, currencyCode === hubCurrencyCode),
    apartmentNumber: getValueForOrderAttr('apartmentsNumber', attributes),
    riderNotes: getValueForOrderAttr('riderNotes', attributes),
    createdAt: order?.createdAt ?? '',
    slotBeginDate: slot?.slotStart ?? undefined,
    slotEndDate: slot?.slotEnd ?? undefined,
    deliveryType: deliveryProperties?.deliveryType ?? DeliveryType.Instant,
    earnedPoints: order?.earnedPoints ?? undefined,
  };
}

type Amount = number | string | null;

/**
 * Negating "5.00" gives -5, while "0.00" gives -0 and an unreadable text NaN; both of these are
 * falsy, so the discount becomes undefined and its row disappears.
 */
function parseOrderTotal(order: Order, currencyCode: string): OrderTotal {
  const money = (amount: Amount) => localizer(currencyCode, readAmount(amount));
  /** Discounts are shown as negative amounts, and only when there is one. */
  const discount = (amount: Amount) => localizer(currencyCode, -Number(amount) || undefined);
  // These two are tested in different ways: the wallet payment by its numeric value, so "0.00" is
  // hidden, the cash payment by truthiness, so that only null, an empty text or the number 0 hides
  // it.
  const { refundWalletPayment, cashPayment } = order;
  return {
    subtotalPrice: money(order.subtotalPrice),
    totalPrice: money(order.totalPrice),
    totalDiscount: discount(order.totalDiscount),
    totalTax: money(order.totalTax),
    deliveryFee: money(order.deliveryFee),
    riderTip: money(order.tip),
    pointsDiscount: discount(order.pointsDiscount),
    pointsDiscountUnits: numberLocalizer(
      currencyCode,
      Number(order.pointsDiscountUnits) || undefined,
    ),
    voucherDiscount: discount(order.voucherDiscount),
    refundWalletUsedAmount: isNonZeroValue(refundWalletPayment)
      ? money(refundWalletPayment)
      : undefined,
    // The text "0.00" is an amount to show: all was paid in another way.
    cashPaymentAmount: cashPayment ? money(cashPayment) : undefined,
  };
}
