/*
 * Counts the units of a cart and adds up their prices from the products that a lookup function
 * returns.
 */
import type { InventoryProduct, ProductLookup } from '@/api/parsers/products/productRecords';
import { LOG } from '@/state/log/logger';
import type { Cart } from './cartRecords';

export interface CartTotalDetails {
  /** What reduced prices take off. */
  strikeThroughDiscount: number;
  totalWithDiscounts: number;
  originalTotal: number;
}

/**
 * Counts units, not skus: three of milk and one of bread make 4.
 */
export const getCartTotalSize = (cart: Cart): number =>
  Object.values(cart).reduce((size, units) => size + units.length, 0);

/** Not rounded here: amounts are rounded for display only. */
export function getCartTotalDetails(cart: Cart, getProduct: ProductLookup): CartTotalDetails {
  const total = { strikeThroughDiscount: 0, totalWithDiscounts: 0, originalTotal: 0 };
  for (const [{ amount, compareAtPrice }, units] of pricedLines(cart, getProduct)) {
    // Three units at 8 with a compare price of 10 add 6 here, 24 to the discounted total and 30 to
    // the original one. Without a compare price they add 0, 24 and 24.
    total.strikeThroughDiscount += units * Math.max(0, (compareAtPrice ?? 0) - amount);
    total.totalWithDiscounts += units * amount;
    total.originalTotal += units * (compareAtPrice || amount);
  }
  return total;
}

/**
 * Looks each sku up once. An unknown product is logged and adds nothing to the totals.
 */
function pricedLines(cart: Cart, getProduct: ProductLookup): [InventoryProduct, units: number][] {
  return Object.entries(cart).flatMap(([sku, units]) => {
    const product = getProduct(sku);
    if (product) return [[product, units.length]];
    LOG.warn(
      `cartUtils getCartVarTotalValueInternal missing product with sku: ${sku}. Skipping product.`,
    );
    return [];
  });
}
