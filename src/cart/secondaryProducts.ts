import type { BundleRequirement, ParsedBundles } from '@/api/parsers/bundleRecords';
import type { Cart, OrphanConversion } from './cartRecords';

type SecondaryRequirements = ParsedBundles['secondaryProductBundleRequirements'];

/** Whether a unit that counts towards a bundle does so without leading to it. */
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
 * each product that is left with more units there than the sku.
 */
export function getConvertedZombieIndexes(
  removedSku: string,
  secondaryRequirements: SecondaryRequirements,
  cart: Cart,
  getBundleId: (sku: string) => string,
  bundleId?: string,
): OrphanConversion[] {
  const unitsLeft = (cart[removedSku]?.length ?? 0) - 1;
  return Object.keys(secondaryRequirements[bundleId ?? ''] ?? {}).flatMap((sku) => {
    const units = sku === removedSku ? [] : (cart[sku] ?? []);
    const unitsInBundle = units.filter((unit) => unit.bundleId === bundleId).length;
    if (unitsInBundle <= unitsLeft) return [];
    const index = units.findIndex((unit) => unit.bundleId === bundleId);
    return { sku, index, newBundleId: getBundleId(sku) };
  });
}
