import type { BundleRequirement, ParsedBundles } from '@/api/parsers/bundles/bundleRecords';
import { LOG } from '@/state/log/logger';
import type { ActivatedBundles } from './bundles/bundleRecords';
import { type CartItemLocation, NON_BUNDLED } from './cartRecords';

type Units = readonly CartItemLocation[];

export interface BundleContext {
  bundleRequirements?: Record<string, BundleRequirement>;
  secondaryProductBundleRequirements?: ParsedBundles['secondaryProductBundleRequirements'];
  activatedBundles?: ActivatedBundles;
}

/** Ranks a unit's ad attribution: none (0), an auction (1), a rank (2) or both (3). */
const sponsoredLevel = ({ auctionId, topSortRank }: CartItemLocation) =>
  (topSortRank ? 2 : 0) + (auctionId ? 1 : 0);

const indexOfLowest = (scores: readonly number[]) =>
  Math.max(0, scores.indexOf(Math.min(...scores)));

/** The unit with the least sponsored attribution. */
export const findIndexBasedOnTopsort = (units: Units) => indexOfLowest(units.map(sponsoredLevel));

/** The unit that a tap on a product's stepper takes. */
export function findManualRemovedSkuWithLowestPriority(
  units: Units,
  sku: string,
  bundleRequirements: Record<string, BundleRequirement>,
  bundleId?: string,
): number {
  const indexInBundle = (id?: string) => units.findIndex((unit) => id && unit.bundleId === id);
  if (bundleId) {
    const index = indexInBundle(bundleId);
    if (index >= 0) return index;
    LOG.warn(
      `cartUtils needs to remove sku from bundle context but couldn't find sku with bundleId in cart. sku: ${sku}, bundleID: ${bundleId}. falling back to first index`,
    );
    return 0;
  }
  const loose = units.findIndex((unit) => !unit.bundleId);
  const own = indexInBundle(bundleRequirements[sku]?.bundleId);
  return [loose, own].find((index) => index >= 0) ?? findIndexBasedOnTopsort(units);
}

/** Whether a bundle holds more units of a sku than its activations use. */
export function getIsOddProductInBundle(
  units: Units,
  sku: string,
  bundleId: string | undefined,
  { bundleRequirements, secondaryProductBundleRequirements, activatedBundles }: BundleContext,
): boolean {
  const activations = activatedBundles?.[bundleId ?? '']?.quantity;
  if (!bundleId || !activations) return false;
  const required =
    bundleRequirements?.[sku]?.requiredQuantity ??
    secondaryProductBundleRequirements?.[bundleId]?.[sku] ??
    0;
  return units.filter((unit) => unit.bundleId === bundleId).length > required * activations;
}

/**
 * The unit that a removal from the cart, a bundle or a listener takes. Units of the given bundle and
 * those that their bundle can spare go first, sponsored ones last.
 */
export function findIndexWithLowestPriority(
  units: Units,
  sku: string,
  bundleId: string | undefined,
  context: BundleContext,
): number {
  const scores = units.map((unit) => {
    const level = sponsoredLevel(unit);
    const isSpare = getIsOddProductInBundle(units, sku, unit.bundleId, context);
    if (level) return 2 * level + (isSpare && !bundleId ? 1 : 0);
    const isMeant = (unit.bundleId || NON_BUNDLED) === (bundleId || NON_BUNDLED);
    return isMeant || isSpare ? 0 : 1;
  });
  return indexOfLowest(scores);
}
