import type { CartSkuQuantities } from './bundles/bundleRecords';
import { type Cart, type CartItemLocation, NON_BUNDLED } from './cartRecords';

type Products = readonly { sku: string }[];

function countBy(
  units: readonly CartItemLocation[],
  keyOf: (unit: CartItemLocation) => string,
): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const unit of units) counts[keyOf(unit)] = (counts[keyOf(unit)] ?? 0) + 1;
  return counts;
}

/**
 * Unit counts by sku, then by bundle. Units removed from a bundle count under '', those that never
 * had one under `NON_BUNDLED`.
 */
export function countUnitsByBundle(cart: Cart): CartSkuQuantities {
  const quantities: CartSkuQuantities = {};
  for (const [sku, units] of Object.entries(cart)) {
    if (units.length) quantities[sku] = countBy(units, ({ bundleId }) => bundleId ?? NON_BUNDLED);
  }
  return quantities;
}

/** The units of one product by bundle, or `NON_BUNDLED`. */
export const groupUnits = (units: readonly CartItemLocation[]) =>
  countBy(units, ({ bundleId }) => bundleId || NON_BUNDLED);

/** Unit counts by bundle, then by sku. */
export function groupCartItemsByBundleIdMap(cart: Cart): Record<string, Record<string, number>> {
  const groups: Record<string, Record<string, number>> = {};
  for (const [sku, units] of Object.entries(cart)) {
    for (const [bundleId, quantity] of Object.entries(groupUnits(units))) {
      (groups[bundleId] ??= {})[sku] = quantity;
    }
  }
  return groups;
}

export const getCartSKUQuantities = (cart: Cart, products: Products): Record<string, number> =>
  Object.fromEntries(products.map(({ sku }) => [sku, cart[sku]?.length ?? 0]));

/** Only the units of the bundle, when one is given. */
export function getCartSKUQuantitiesV2(
  cart: Cart,
  bundleId: string | undefined,
  products: Products,
): Record<string, number> {
  if (!bundleId) return getCartSKUQuantities(cart, products);
  const counts = products.map(({ sku }) => [
    sku,
    cart[sku]?.filter((unit) => unit.bundleId === bundleId).length ?? 0,
  ]);
  return Object.fromEntries(counts);
}
