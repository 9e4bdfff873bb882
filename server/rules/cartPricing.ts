import type { Bundle, CartUnit, ProductLookup } from './bundleRules.ts';
import { type GiftUnits, saveWithBundles } from './bundleSavings.ts';
import { toCents } from './money.ts';

export interface CartFigures {
  /** Before any discount, gifts included. */
  originalCartPrice: number;
  /** Taken off by reduced prices and bundles. */
  internalDiscountAmount: number;
  /** The price of the units after bundles, before a voucher. */
  bundleDiscountedSubtotal: number;
  gifts: GiftUnits[];
}

/** Prices a cart; units whose product the hub does not sell are ignored. */
export function priceCart(
  units: CartUnit[],
  bundles: Bundle[],
  productOf: ProductLookup,
): CartFigures {
  let subtotal = 0;
  let original = 0;
  let strikeThrough = 0;
  for (const { sku } of units) {
    const product = productOf(sku);
    if (!product) continue;
    const { amount, compareAtPrice } = product;
    subtotal += amount;
    original += compareAtPrice || amount;
    strikeThrough += Math.max(0, (compareAtPrice ?? 0) - amount);
  }
  const { discount, giftValue, gifts } = saveWithBundles(units, bundles, productOf);
  return {
    originalCartPrice: toCents(original + giftValue),
    internalDiscountAmount: toCents(strikeThrough + discount + giftValue),
    bundleDiscountedSubtotal: toCents(subtotal - discount),
    gifts,
  };
}
