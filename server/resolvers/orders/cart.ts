/*
 * Prices a cart before any order exists. The mutation splits the requested items into units, pairs
 * each with the hub's offer and hands the resulting lines to `quote`, which works out bundle
 * discounts, the voucher and any refusal. The response is put together from those lines and that
 * quote, and the resolver itself stores nothing.
 */
import { toCents } from '../../rules/money.ts';
import type { CartLineItem, LineItemInput, Resolvers } from '../../schema/types.generated.ts';
import { findSignedInPerson } from '../../world/people.ts';
import { quote } from '../../world/quote.ts';
import { type Offer, hubOf, productOf } from '../../world/shop.ts';
import { toUnits } from '../../world/units.ts';

/**
 * Each line stands for one unit, so its total equals its unit price. An offer of 10 with a
 * compare-at price of 12 shows a discount of 2; without a compare-at price, the lower bound of 0
 * keeps it from becoming -10.
 */
function toCartLine(unit: LineItemInput, { product, amount, compareAtPrice }: Offer) {
  return {
    ...unit,
    name: product.title2,
    title: product.title,
    isBundle: Boolean(unit.bundleId),
    inventoryId: product.sku,
    origin: 'CART',
    price: amount,
    unitPrice: amount,
    displayUnitPrice: amount,
    compareAtPrice,
    totalPrice: amount,
    totalDiscount: toCents(Math.max(0, (compareAtPrice ?? 0) - amount)),
    refundAmountPerUnit: amount,
    discounts: [],
  } satisfies CartLineItem;
}

export const cartResolvers: Resolvers = {
  Mutation: {
    addCartState: (_parent, { hubId, lineItems, voucherCode, options }, context) => {
      const { world } = context;
      const hub = hubOf(world, hubId);
      const units = toUnits(lineItems ?? []);
      // A unit without an offer at this hub yields an empty array, so it is neither listed nor
      // quoted.
      const lines = units.flatMap((unit) => {
        const offer = productOf(world, hubId, unit.sku);
        return offer ? [toCartLine(unit, offer)] : [];
      });
      // The set gives one warning per sku, even when several units of it were requested.
      const missing = new Set(units.map(({ sku }) => sku));
      for (const { sku } of lines) missing.delete(sku);

      const customer = findSignedInPerson(context);
      const quoted = quote(world, hub, lines, voucherCode, customer?.id);
      const { cart, voucherDiscount, maximumShare, refusal, infos = [] } = quoted;
      const total = toCents(cart.bundleDiscountedSubtotal - voucherDiscount);
      const messages = [...missing].map((sku) => ({
        type: 'warning',
        title: 'line item not found',
        details: sku,
        externalErrorMessages: '',
      }));
      if (refusal) {
        // The voucher failure goes ahead of the missing items; the infos of the quote come last.
        messages.unshift({
          type: 'fail',
          title: 'voucher not applied',
          details: voucherCode ?? '',
          externalErrorMessages: JSON.stringify(refusal),
        });
      }
      const discount = { subtotalCartDiscountAmount: total, totalDiscountAmount: voucherDiscount };
      // A refused code appears in the messages but not as the cart's voucher or discount.
      const hasVoucher = Boolean(voucherCode) && !refusal;
      return {
        cart: {
          lineItems: lines,
          subtotal: toCents(lines.reduce((sum, { price }) => sum + price, 0)),
          bundleDiscountedSubtotal: cart.bundleDiscountedSubtotal,
          grossDiscountedSubtotal: total,
          total,
          netTotal: total,
          voucher: hasVoucher ? voucherCode : null,
          version: options.version,
          discounts: hasVoucher ? [{ type: 'VOUCHER', ...discount }] : [],
          maxDiscountCap: maximumShare ?? 0,
          internalDiscountAmount: cart.internalDiscountAmount,
          totalGrossDiscountAmount: toCents(cart.internalDiscountAmount + voucherDiscount),
          originalCartPrice: cart.originalCartPrice,
        },
        messages: [...messages, ...infos],
      };
    },
  },
};
