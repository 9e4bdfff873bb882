/*
 * Turns the server's order history into records of ended orders, and leaves out entries that lack
 * what a record needs. Orders and their products are checked one by one: a failed check logs a
 * warning and yields undefined, which the surrounding flatMap drops. A bad product therefore
 * doesn't cost its order, nor a bad order the list. Sorting is a separate step that changes the
 * given array.
 */
import { localizer } from '@/i18n/currency';
import { readAmount } from '@/lib/readAmount';
import { LOG } from '@/state/log/logger';
import type { RefundStatus } from '@/state/schemaEnums.generated';
import type { OrderHistoriesQuery } from '../../operations.generated';
import type { OrderTotal } from './orderDetails';
import { OrderState } from './orderState';

/**
 * An entry may itself be null, so NonNullable is needed at each level before its fields can be
 * named.
 */
type HistoryEntry = NonNullable<OrderHistoriesQuery['orderHistories']>[number];
type HistoryProduct = NonNullable<NonNullable<HistoryEntry>['products']>[number];
type Rating = NonNullable<NonNullable<HistoryEntry>['rating']>;

export interface HistoricalOrderProduct {
  sku: string;
  /**
   * Falls back to the ordered quantity when the server sends none; 0 is kept and means that
   * nothing was delivered.
   */
  deliveredQuantity: number;
  /** Absent when the server has sent no readable one. */
  unitPrice?: number;
  /** Name and picture for a product that the catalogue no longer has. */
  backupName?: string;
  backupImg?: string;
  /**
   * Without the null and empty tags of the server.
   */
  tags?: string[];
}

/** An order that has ended. */
export interface HistoricalOrder {
  orderId: string;
  createdDateTime: string;
  totalQuantity: number;
  /**
   * parseOrder refuses orders in other states, which is what lets the type be this narrow.
   */
  status: typeof OrderState.Fulfilled | typeof OrderState.Cancelled;
  refundStatus?: RefundStatus;
  deliveryType?: string;
  slotBeginDate?: string;
  slotEndDate?: string;
  earnedPoints?: number;
  /** Absent while it is not known, and all formatted amounts with it. */
  currencyCode?: string;
  /**
   * Discounts are formatted with the sign the server sends, not negated as in the order details.
   * Points, voucher, wallet and cash rows are not filled in.
   */
  orderTotal: OrderTotal;
  /**
   * The number is absent when the server sends null, as for an unrated order.
   */
  rating: { status: NonNullable<Rating['status']>; rating?: number };
  products: HistoricalOrderProduct[];
}

/**
 * Returns undefined for a country whose currency is not known; the order is then kept, but without
 * amounts.
 */
type CurrencyOfCountry = (countryName: string | null) => string | undefined;

/** The ended orders in the server's order; what cannot be shown is left out with a warning. */
export const parseAndValidateHistoricalOrders = (
  response: OrderHistoriesQuery | null | undefined,
  currencyOf: CurrencyOfCountry,
): HistoricalOrder[] =>
  (response?.orderHistories ?? []).flatMap((order) => parseOrder(order, currencyOf) ?? []);

/** Newest first. */
export const sortOrderHistoryInPlace = (orders: HistoricalOrder[]): HistoricalOrder[] =>
  orders.sort((a, b) => Date.parse(b.createdDateTime) - Date.parse(a.createdDateTime));

/**
 * Required fields are checked in turn and the first failure ends the parsing, so an order gives at
 * most one warning about itself.
 */
function parseOrder(
  order: HistoryEntry,
  currencyOf: CurrencyOfCountry,
): HistoricalOrder | undefined {
  if (!order) return skipOrder('undefined order');
  const { orderId, createdDateTime, status, totalQuantity, products, rating } = order;
  if (!orderId) return skipOrder('order without orderId');
  if (!createdDateTime) return skipOrder('order without createdDateTime');
  // Also narrows the type of status for the record returned below.
  if (status !== OrderState.Fulfilled && status !== OrderState.Cancelled) {
    return skipOrder(`order with invalid OrderState ${status}`);
  }
  // Compares with null, as a plain falsy test would also refuse a quantity of 0.
  if (totalQuantity == null) return skipOrder('order without totalQuantity');
  if (!products) return skipOrder('order without products');
  if (!rating?.status) return skipOrder('order without rating status');

  const currencyCode = currencyOf(order.country);
  // A null amount becomes a formatted zero, whereas an unreadable one gives undefined. Without a
  // currency there is nothing to format with, so no amount is given at all.
  const money = (amount: number | null) =>
    currencyCode === undefined ? undefined : localizer(currencyCode, readAmount(amount ?? 0));
  return {
    orderId,
    createdDateTime,
    totalQuantity,
    status,
    refundStatus: order.refundStatus ?? undefined,
    deliveryType: order.deliveryType ?? undefined,
    slotBeginDate: order.slotBeginDate ?? undefined,
    slotEndDate: order.slotEndDate ?? undefined,
    earnedPoints: order.earnedPoints ?? undefined,
    currencyCode,
    orderTotal: {
      subtotalPrice: money(order.subtotalAmount),
      totalPrice: money(order.totalAmount),
      totalDiscount: money(order.totalDiscountAmount),
      totalTax: money(order.totalTaxes),
      deliveryFee: money(order.deliveryFeeAmount),
      riderTip: money(order.tipAmount),
    },
    rating: { status: rating.status, rating: rating.rating ?? undefined },
    products: products.flatMap((product) => parseProduct(product) ?? []),
  };
}

/**
 * Checks a product line and works out its unit price, preferring the one the server sent.
 */
function parseProduct(product: HistoryProduct): HistoricalOrderProduct | undefined {
  if (!product) return skipProduct('product');
  const { sku, quantity, lineItemPrice, cmsProduct } = product;
  if (!sku) return skipProduct('product sku');
  if (quantity == null) return skipProduct('product quantity');
  if (lineItemPrice == null) return skipProduct('product lineItemPrice');
  // A quantity of 0 is logged but doesn't drop the line.
  if (!quantity) {
    LOG.warn(
      `parseAndValidateHistoricalOrders line item and unit price isNaN p.lineItemPrice: ${lineItemPrice}, p.unitPrice: ${product.unitPrice} p.quantity=${quantity}. Defaulting to 0`,
    );
  }
  // The line price covers all units: 10 for 4 gives 2.5. Dividing by a quantity of 0 would give
  // NaN or Infinity, hence the fixed 0.
  const unitPrice = quantity ? readAmount(lineItemPrice / quantity) : 0;
  // The computed price is used just when the server's own is missing or unreadable.
  return {
    sku,
    deliveredQuantity: product.deliveredQuantity ?? quantity,
    unitPrice: readAmount(product.unitPrice) ?? unitPrice,
    backupName: cmsProduct?.title2 ?? undefined,
    backupImg: cmsProduct?.packshot1_front_grid_small?.url ?? undefined,
    tags: cmsProduct?.tags?.filter((tag): tag is string => Boolean(tag)),
  };
}

/**
 * Returns undefined so that a check can log and leave in one statement; the caller turns that into
 * an empty list for flatMap.
 */
function skipOrder(found: string): undefined {
  LOG.warn(`parseAndValidateHistoricalOrders received ${found}. Skipping this order`);
}

/**
 * Does for a product what skipOrder does for an order; the text names the missing part.
 */
function skipProduct(missing: string): undefined {
  LOG.warn(`parseAndValidateHistoricalOrders missing ${missing}. Skipping this product`);
}
