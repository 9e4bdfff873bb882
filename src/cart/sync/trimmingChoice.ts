import type { BundleReward } from '@/api/parsers/bundles/bundleRecords';
import { LOG } from '@/state/log/logger';
import { type Tier, readTiers } from '../bundles/progressiveTiers';
import type { CartItemLocation } from '../cartRecords';
import { findIndexBasedOnTopsort } from '../unitChoice';

/**
 * The percentages of the reached tier and the higher ones, except the last tier. Empty at or past
 * the last tier.
 */
function tiersFrom(units: number, tiers: readonly Tier[]): number[] {
  const next = tiers.findIndex((tier) => tier.units > units);
  return next > 0 ? tiers.slice(next - 1, -1).map(({ percent }) => percent) : [];
}

/**
 * The unit to give up when a cart holds more units of a product than the stock: one without a
 * bundle, else one of a gift bundle, else the one with the deepest discount.
 */
export function findIndexWithLowestPriceOrNonBundled(
  units: readonly CartItemLocation[],
  bundleRewards: Record<string, BundleReward>,
): number {
  const loose = units.filter((unit) => !unit.bundleId);
  const looseChoice = loose[findIndexBasedOnTopsort(loose)];
  if (looseChoice) return units.indexOf(looseChoice);

  const choice = { index: 0, percent: -Infinity };
  for (const [index, { bundleId = '' }] of units.entries()) {
    const reward = bundleRewards[bundleId]?.rewards;
    if (!reward) {
      LOG.warn('findIndexWithLowestPriceOrNonBundled found no reward for bundle. returning 0');
      return 0;
    }
    const tiers = readTiers(reward.discounts);
    if (!reward.discount && !tiers.length && reward.gifts.length) return index;
    const offered = reward.discount ? [reward.discount] : tiersFrom(units.length, tiers);
    const percent = offered.find((deeper) => deeper > choice.percent);
    if (percent !== undefined) Object.assign(choice, { index, percent });
  }
  return choice.index;
}
