import type { BundleReward, ParsedBundles } from '@/api/parsers/bundles/bundleRecords';
import type { ProductLookup } from '@/api/parsers/products/productRecords';
import { LOG } from '@/state/log/logger';
import { getConvertedZombieIndexes } from '../bundles/secondaryProducts';
import type { Cart, CartItemLocation } from '../cartRecords';
import { findIndexWithLowestPriceOrNonBundled } from './trimmingChoice';

export interface AdjustmentContext {
  secondaryProductBundleRequirements: ParsedBundles['secondaryProductBundleRequirements'];
  /** The sku's own bundle, '' when it has none. */
  getBundleId: (sku: string) => string;
  /** Called for each removal; a dry run passes a no-op to skip analytics. */
  onRemove: (sku: string, units: CartItemLocation[]) => void;
}

// These functions mutate the cart that they are given, so callers pass a copy.

/** Removes skus missing from `fieldsBySku`; called with the static and the dynamic fields. */
function filterUnavailableSkus(
  cart: Cart,
  fieldsBySku: Record<string, unknown>,
  context: AdjustmentContext,
): { cart: Cart; hasBeenUpdated: boolean } {
  const unavailable = Object.entries(cart).filter(([sku]) => !fieldsBySku[sku]);
  for (const [sku, units] of unavailable) {
    LOG.info(
      `cartUtils filterUnavailableSkus missing product with sku ${sku}. Removing sku from cart`,
    );
    context.onRemove(sku, [...units]);
    while (units.length) removeUnit(cart, sku, 0, context);
  }
  return { cart, hasBeenUpdated: unavailable.length > 0 };
}
export const cartVarFilterUnavailableStaticSkus = filterUnavailableSkus;
export const cartVarFilterUnavailableDynamicSkus = filterUnavailableSkus;

/** Leaves no more units of a product than its stock. */
export function cartVarAdjustQuantitiesForInventory(
  cart: Cart,
  getProduct: ProductLookup,
  bundleRewards: Record<string, BundleReward>,
  context: AdjustmentContext,
): { cart: Cart; hasBeenAdjusted: boolean } {
  let hasBeenAdjusted = false;
  for (const [sku, units] of Object.entries(cart)) {
    const product = getProduct(sku);
    if (!product) LOG.warn(`cartUtils adjustQuantities missing product in inventory: ${sku}`);
    // Soon-to-expire products leave the catalogue when sold out, so missing means 0.
    const stock = product ? product.quantity : 0;
    if (stock == null) {
      delete cart[sku];
      continue;
    }
    while (units.length > Math.max(0, stock)) {
      const index = stock > 0 ? findIndexWithLowestPriceOrNonBundled(units, bundleRewards) : 0;
      context.onRemove(sku, units.slice(index, index + 1));
      removeUnit(cart, sku, index, context);
      hasBeenAdjusted = true;
    }
  }
  return { cart, hasBeenAdjusted };
}

/** Removes one unit and retags the units that its bundle no longer uses. */
function removeUnit(cart: Cart, sku: string, index: number, context: AdjustmentContext): void {
  const units = cart[sku] ?? [];
  const orphans = getConvertedZombieIndexes(
    sku,
    context.secondaryProductBundleRequirements,
    cart,
    context.getBundleId,
    units[index]?.bundleId,
  );
  for (const orphan of orphans) {
    const unit = cart[orphan.sku]?.[orphan.index];
    if (unit) unit.bundleId = orphan.newBundleId;
  }
  units.splice(index, 1);
  if (!units.length) delete cart[sku];
}
