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
 * The units to move to their own bundle when one unit of a sku is about to leave `bundleId`: one of
 * each product that has more units there than the bundle can use with what is left of the sku.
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
