/*
 * Turns a stored order into the shapes the API returns: the full order, the response of a
 * mutation, the live status and the history entry. The full order and the history entry each
 * compute a bill with `billOf` and build their product lines from it through `linesOf`, so lines
 * and totals come from the same calculation. Status texts come from one helper for all of them.
 * Nothing here changes the order.
 */
import { toCents, toDecimalText } from '../../rules/money.ts';
import { statusTexts } from '../../rules/orderStages.ts';
import { POINT_VALUE } from '../../rules/orderTotals.ts';
import type { ProductSortType, ResolversTypes } from '../../schema/types.generated.ts';
import { type Bill, type Order, billOf, offerInOrder, personOf } from '../../world/orders.ts';
import { walletBalanceAt } from '../../world/people.ts';
import { hubOf } from '../../world/shop.ts';
import type { World } from '../../world/world.ts';

type OrderProduct = ResolversTypes['OrderProduct'];

/**
 * The texts follow from the stage, from whether payment happens at the door, and from
 * `cancelledIn` for a cancelled order. An order without a payment counts as not paid at the door.
 */
const textsOf = ({ stage, payment, cancelledIn }: Order) =>
  statusTexts(stage, Boolean(payment?.isAtDoor), cancelledIn);

/**
 * Takes milliseconds since the epoch. `toISOString` throws a `RangeError` on an invalid date, so
 * callers test optional times before passing them.
 */
export const isoText = (time: number) => new Date(time).toISOString();

/** Groups units into lines by sku and bundle; gifts get lines of their own. */
function linesOf(world: World, order: Order, { cart }: Bill) {
  // A map keeps insertion order, so lines appear in the order their first unit was added, with
  // gifts after the paid units.
  const lines = new Map<
    string,
    { sku: string; bundleId: string; quantity: number; isGift: boolean }
  >();
  // These are new objects, so adding up quantities below does not touch the units of the order.
  // Gifts are copied for the same reason.
  const units = order.units.map(({ sku, bundleId }) => ({
    sku,
    bundleId: bundleId ?? '',
    quantity: 1,
    isGift: false,
  }));
  for (const entry of [...units, ...cart.gifts.map((gift) => ({ ...gift, isGift: true }))]) {
    // Two breads in the same bundle share a key and become one line with quantity 2. A free bread
    // has a different key because of `isGift`, so it cannot merge with the paid ones and take on
    // their price.
    const key = `${entry.sku} ${entry.bundleId} ${entry.isGift}`;
    const line = lines.get(key);
    if (line) line.quantity += entry.quantity;
    else lines.set(key, entry);
  }
  // The grouping key is unique within the order, so together with the order id it makes a distinct
  // line id.
  return [...lines].map(([id, line]) => {
    // The hub may have stopped selling the product since.
    const offer = order.prices.get(line.sku) ?? offerInOrder(world, order, line.sku);
    // Without a stored price or an offer, the amount falls back to 0. Two gifts of 3 each get a
    // `price` of 0 and a `worth` of 6; two paid units of 58 get 116 for both.
    const unitPrice = line.isGift ? 0 : (offer?.amount ?? 0);
    return {
      ...line,
      id: `${order.id} ${id}`,
      product: world.products.get(line.sku),
      unitPrice,
      price: toCents(unitPrice * line.quantity),
      worth: toCents((offer?.amount ?? 0) * line.quantity),
      compareAtPrice: offer?.compareAtPrice ?? null,
    };
  });
}

/** A gift has a unit price of 0; its `price` is what it is worth, and all of that is discount. */
function toProducts(world: World, order: Order, bill: Bill): OrderProduct[] {
  // The spread must come first, because the decimal strings after it replace numbers of the same
  // name. A product no longer in the catalogue still gets its line, with `productExists` false and
  // no name.
  return linesOf(world, order, bill).map(({ product, isGift, ...line }) => ({
    ...line,
    origin: isGift ? 'REWARD' : 'CART',
    name: product?.title2,
    title2: product?.title2,
    vendor: product?.brand,
    price: toDecimalText(line.worth),
    preTaxPrice: toDecimalText(line.worth),
    unitPrice: toDecimalText(line.unitPrice),
    compareAtPrice: line.compareAtPrice ? toDecimalText(line.compareAtPrice) : null,
    totalDiscount: toDecimalText(line.worth - line.price),
    giftCard: false,
    productExists: Boolean(product),
    taxable: false,
    properties: [],
    taxes: [],
    uiContent1: product?.size.amount,
    uiContent1UOM: product?.size.unit,
    images: product,
    cmsMetadata: product,
  }));
}

/**
 * Returns a sorted copy. `DEFAULT` multiplies each comparison by 0, and as the sort is stable, the
 * lines keep their order. A missing name sorts as an empty string.
 */
export function sortProducts(products: OrderProduct[], sortBy?: ProductSortType | null) {
  const direction = { DEFAULT: 0, NAME_ASC: 1, NAME_DESC: -1 }[sortBy ?? 'DEFAULT'];
  return products.toSorted((a, b) => direction * (a.name ?? '').localeCompare(b.name ?? ''));
}

/** Maps an order to its GraphQL type, where amounts are decimal strings. */
export function toOrderRecord(world: World, order: Order): ResolversTypes['Order'] {
  // The bill is computed once and shared with the product lines, so all amounts in the record
  // describe the same state of the order.
  const bill = billOf(world, order);
  const hub = hubOf(world, order.hubId);
  const person = personOf(world, order);
  const { profile } = person;
  // `delivery.value` is the hub's regular fee, with which the billed fee is compared. At 4.90
  // regular and 0 billed, the record shows a discount of 4.90 and a strikethrough price of 4.90;
  // with equal fees the strikethrough price is null.
  const { deliveryConfiguration: delivery, hubConfiguration } = hub;
  const { internalDiscountAmount, originalCartPrice } = bill.cart;
  // Adds the cart's internal discount and the voucher, for example 6 + 10 = 16. Points are
  // reported in a field of their own.
  const totalGrossDiscountAmount = toCents(internalDiscountAmount + bill.voucherDiscount);
  // An order is open until it has a payment. `freeDeliveryCanChange` needs this, a token in hand,
  // and either a fee to save or a token already chosen. The last case lets the customer take a
  // token back after the delivery has become free anyway.
  const isOpen = !order.payment;
  // A tip of 0 percent comes first, and is the sole option when the hub lists none. The amounts
  // are taken from the discounted subtotal, so 10 percent of 50 is 5.
  const tipPercentages = [0, ...(hubConfiguration.tipPercentageOptions ?? [])];
  // The same address serves for billing and shipping. The order id is its default id, which an
  // `id` in the stored address would override.
  const address = { id: order.id, ...order.shippingAddress };
  const { financialStatus, fulfillmentStatus } = textsOf(order);
  // A lost voucher takes the place of the bill's infos in `messages` and is not added to them.
  // Optional parts such as the slot or the card digits stay undefined when the order has none.
  return {
    id: order.id,
    appVersion: order.appVersion,
    hubId: hub.id,
    createdAt: isoText(order.createdAt),
    processedAt: order.payment && isoText(order.stageSince),
    cancelledAt: order.stage === 'cancelled' ? isoText(order.stageSince) : null,
    customer: {
      id: person.id,
      email: profile?.email,
      firstName: profile?.firstName,
      lastName: profile?.lastName,
      phone: person.phoneNumber,
      verifiedPhone: true,
      acceptsMarketing: profile?.wantsNewsletter,
    },
    taxDetails: order.taxDetails,
    currency: hub.currencyCode,
    refundWalletBalance: toDecimalText(walletBalanceAt(person, hub)),
    refundWalletPayment: toDecimalText(bill.walletPayment),
    cashPayment: toDecimalText(bill.cashPayment),
    subtotalPrice: toDecimalText(bill.subtotal),
    totalPrice: toDecimalText(bill.total),
    totalDiscount: toDecimalText(totalGrossDiscountAmount),
    voucherDiscount: toDecimalText(bill.voucherDiscount),
    pointsDiscount: toDecimalText(bill.pointsDiscount),
    pointsDiscountUnits: String(bill.pointsUsed),
    totalTax: toDecimalText(bill.tax),
    deliveryFee: toDecimalText(bill.deliveryFee),
    deliveryFeeTax: '0.00',
    tip: toDecimalText(bill.tip),
    taxesIncluded: true,
    paymentMethod: order.payment?.method,
    paymentServiceProvider: order.payment?.provider,
    paymentGateway: 'adyen',
    paymentGatewayMerchantId: `Tovu${hub.country}`,
    cardDigits: order.payment?.cardDigits,
    financialStatus,
    fulfilmentStatus: fulfillmentStatus,
    lastStatus: order.lastStatus,
    lastMessage: order.lastMessage,
    enableIdentificationInfo: hubConfiguration.enableIdentificationInfo,
    billingAddress: address,
    shippingAddress: address,
    products: toProducts(world, order, bill),
    voucher: order.voucherCode,
    attributes: order.attributes,
    test: false,
    deliveryProperties: {
      deliveryType: order.slot ? 'SCHEDULED' : 'INSTANT',
      scheduledDeliverySlot: order.slot && {
        slotId: order.slot.id,
        slotStart: isoText(order.slot.begin),
        slotEnd: isoText(order.slot.end),
      },
      deliveryFeeValue: toDecimalText(bill.deliveryFee),
      deliveryFeeName: delivery.name,
      deliveryFeeOriginalAmount: toDecimalText(delivery.value),
      deliveryFeeDiscountAmount: toDecimalText(delivery.value - bill.deliveryFee),
      deliveryStrikethroughPrice:
        bill.deliveryFee < delivery.value ? toDecimalText(delivery.value) : null,
      freeDeliveryTokensAvailable: person.deliveryTokens,
      freeDeliveryTokenUsed: order.usesDeliveryToken,
      freeDeliveryCanChange:
        isOpen &&
        delivery.freeDeliveryTokenEnabled &&
        person.deliveryTokens > 0 &&
        (bill.fullDeliveryFee > 0 || order.usesDeliveryToken),
    },
    messages: order.lostVoucher
      ? [{ key: 'INVALID_COUPON', type: 'Warning', title: order.lostVoucher, details: '' }]
      : (bill.infos ?? []),
    totalAvailableUnits: [
      {
        type: 'POINTS',
        value: String(person.points),
        currencyAmount: toDecimalText(person.points * POINT_VALUE),
        typeUnitToCurrencyConversionFactor: POINT_VALUE,
      },
    ],
    phoneVerificationEnabled: false,
    tipOptions: tipPercentages.map((percentage) => ({
      percentage,
      amount: toCents((bill.grossDiscountedSubtotal * percentage) / 100),
    })),
    maxDiscountCap: bill.maximumShare ?? 0,
    internalDiscountAmount,
    totalGrossDiscountAmount,
    originalCartPrice,
    grossDiscountedSubtotal: bill.grossDiscountedSubtotal,
    earnedPoints: bill.earnedPoints,
  };
}

/** The response of every mutation that changes an order. */
export const toOrderResponse = (world: World, order: Order, status = 'SUCCESS') => ({
  order: toOrderRecord(world, order),
  status,
  message: '',
});

export function toStatusRecord(order: Order) {
  // A chosen slot takes precedence over the computed arrival. An order with neither, such as one
  // still waiting for its payment, has no estimated time.
  const arrival = order.slot?.begin ?? order.arrivesAt;
  return {
    ...textsOf(order),
    orderCreatedAt: isoText(order.createdAt),
    estimatedArrivalTime: arrival ? isoText(arrival) : undefined,
  };
}

/**
 * Amounts are plain numbers here, unlike the decimal strings of the full order.
 */
export function toHistoryRecord(world: World, order: Order): ResolversTypes['OrderHistory'] {
  const bill = billOf(world, order);
  const { deliveryStatus } = textsOf(order);
  // Each stage other than `cancelled` is reported as `Fulfilled`, so the caller should pass
  // finished orders. Cancellation also sets the refund status, leaves the delivered quantities
  // null and brings the earned points to 0.
  const isCancelled = order.stage === 'cancelled';
  // Gifts are among these lines, so two breads with two free waters give a total quantity of 4. A
  // gift's line price is 0 here, while the full order shows its worth.
  const lines = linesOf(world, order, bill);
  // One unit counts as undelivered on a line whose sku is the refund's missing one: 3 ordered
  // become 2 delivered.
  return {
    orderId: order.id,
    status: isCancelled ? 'Cancelled' : 'Fulfilled',
    createdDateTime: isoText(order.createdAt),
    hub: order.hubId,
    deliveryStatus,
    customerShippingAddress: order.shippingAddress.address1,
    country: hubOf(world, order.hubId).fullAddress.countryName,
    totalQuantity: lines.reduce((sum, { quantity }) => sum + quantity, 0),
    discountCode: order.voucherCode,
    totalAmount: bill.total,
    totalTaxes: bill.tax,
    totalDiscountAmount: toCents(bill.cart.internalDiscountAmount + bill.voucherDiscount),
    deliveryFeeAmount: bill.deliveryFee,
    tipAmount: bill.tip,
    subtotalAmount: bill.subtotal,
    refundStatus: isCancelled ? 'REFUNDED' : (order.refund?.status ?? 'NO_REFUND_NEEDED'),
    products: lines.map(({ sku, quantity, unitPrice, price, product }) => ({
      sku,
      quantity,
      deliveredQuantity: isCancelled ? null : quantity - (sku === order.refund?.missingSku ? 1 : 0),
      unitPrice,
      lineItemPrice: price,
      cmsProduct: product,
    })),
    rating: order.rating ?? { status: 'Unrated' },
    deliveryType: order.slot ? 'SCHEDULED' : 'INSTANT',
    slotBeginDate: order.slot && isoText(order.slot.begin),
    slotEndDate: order.slot && isoText(order.slot.end),
    earnedPoints: isCancelled ? 0 : bill.earnedPoints,
  };
}
