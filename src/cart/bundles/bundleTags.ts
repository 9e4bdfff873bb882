import type { BundleRequirement, BundleReward } from '@/api/parsers/bundles/bundleRecords';
import type { Cart, CartItemLocation } from '../cartRecords';

function mapUnits(cart: Cart, change: (unit: CartItemLocation, sku: string) => CartItemLocation) {
  const entries = Object.entries(cart).map(([sku, units]) => [
    sku,
    units.map((unit) => change(unit, sku)),
  ]);
  return Object.fromEntries(entries) as Cart;
}

/** Untags the units of withdrawn bundles. */
export const removeStaleBundleIds = (cart: Cart, rewards: Record<string, BundleReward>): Cart =>
  mapUnits(cart, (unit) =>
    unit.bundleId && !rewards[unit.bundleId] ? { ...unit, bundleId: undefined } : unit,
  );

/** Tags untagged units with the bundle in which their sku is a primary product. */
export const addBundleIdsToPrimarySkus = (
  cart: Cart,
  requirements: Record<string, BundleRequirement>,
): Cart =>
  mapUnits(cart, (unit, sku) => {
    const own = requirements[sku]?.bundleId;
    return own && !unit.bundleId ? { ...unit, bundleId: own } : unit;
  });
