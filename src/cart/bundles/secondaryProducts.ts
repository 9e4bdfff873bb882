import type { BundleRequirement, ParsedBundles } from '@/api/parsers/bundles/bundleRecords';
import type { Cart, OrphanConversion } from '../cartRecords';

type SecondaryRequirements = ParsedBundles['secondaryProductBundleRequirements'];

/** Whether a unit tagged with `bundleId` is a secondary product of that bundle. */
export function isSkuASecondaryProductWithinABundle(
  sku: string,
  bundleId: string,
  secondaryRequirements: SecondaryRequirements,
  bundleRequirements: Record<string, BundleRequirement>,
): boolean {
  return bundleId in secondaryRequirements && bundleRequirements[sku]?.bundleId !== bundleId;
}

/**
 * When one unit of `removedSku` is about to leave a bundle, the bundle may need fewer units of its other
 * products. Returns one unit of each product that it then has too many of, to be tagged with the product's
 * own bundle.
 */
export function getConvertedZombieIndexes(
  removedSku: string,
  secondaryRequirements: SecondaryRequirements,
  cart: Cart,
  getBundleId: (sku: string) => string,
  bundleId?: string,
): OrphanConversion[] {
  const required = secondaryRequirements[bundleId ?? ''] ?? {};
  const unitsLeft = (cart[removedSku]?.length ?? 0) - 1;
  return Object.entries(required).flatMap(([sku, quantity]) => {
    const units = sku === removedSku ? [] : (cart[sku] ?? []);
    const unitsInBundle = units.filter((unit) => unit.bundleId === bundleId).length;
    const usable = Math.ceil((unitsLeft * quantity) / (required[removedSku] || 1));
    if (unitsInBundle <= usable) return [];
    const index = units.findIndex((unit) => unit.bundleId === bundleId);
    return { sku, index, newBundleId: getBundleId(sku) };
  });
}
