import type { BundleReward } from '@/api/parsers/bundles/bundleRecords';
import type { CardProduct } from '@/api/parsers/products/productRecords';
import { readTiers } from '@/cart/bundles/progressiveTiers';

/** The units that complete the next set of `required`. */
export const getQuantityForIncrement = (units: number, required: number): number =>
  required - (units % required);

/** The same for a bundle that is not active: a product whose set is complete needs no more. */
export const getQuantityForActivation = (units: number, required: number): number =>
  units > 0 && units % required === 0 ? 0 : getQuantityForIncrement(units, required);

/** Whether an addition would exceed the product's stock or its limit per order. */
export const isMax = (
  { quantity, maxQuantitySold }: Pick<CardProduct, 'quantity' | 'maxQuantitySold'>,
  unitsInCart: number,
  unitsToAdd: number,
): boolean => unitsInCart + unitsToAdd > Math.min(quantity ?? 0, maxQuantitySold || Infinity);

/** A tier of a "buy more and save" bundle: `discount` per cent off from `buy` units. */
export interface SaveMoreTier {
  buy: number;
  discount: number;
}

/** The tiers that stock and activation limit let a customer reach, in ascending order. */
export const getSaveMoreTiers = (reward?: BundleReward): SaveMoreTier[] =>
  readTiers(reward?.titleElements.discounts)
    .slice(0, Math.max(0, reward?.maxActivationQuantity ?? 0))
    .map(({ units, percent }) => ({ buy: units, discount: percent }));

/**
 * Where a customer stands in a "buy more and save" bundle. Each tier reached is one activation, and
 * after the last tier a new round starts at the first.
 */
export interface SaveMoreProgress {
  tiers: readonly SaveMoreTier[];
  activations: number;
  /** All units of the product in the cart, whatever bundle they are tagged with. */
  units: number;
  /** Those beyond what the bundle can still use, once it may not be activated any more. */
  surplus?: number;
}

const threshold = (tiers: SaveMoreProgress['tiers'], index: number) => tiers.at(index)?.buy ?? 0;

/** The units to add to reach the next tier; never negative. */
export function getUnitsToNextTier({ tiers, activations, units }: SaveMoreProgress): number {
  if (tiers.length === 0) return 0;
  const unitsInRound = activations === 0 ? units : units % threshold(tiers, -1);
  return Math.max(0, threshold(tiers, activations % tiers.length) - unitsInRound);
}

/** The units to remove to fall back by one tier, or one unit while there is a surplus. */
export function getUnitsToPreviousTier(progress: SaveMoreProgress): number {
  const { tiers, activations, units, surplus } = progress;
  if (surplus) return 1;
  const reached = (activations - 1) % tiers.length;
  if (!reached) return threshold(tiers, 0);
  const from = threshold(tiers, reached);
  const isAtEndOfFirstRound = activations === tiers.length;
  return (isAtEndOfFirstRound ? Math.max(from, units) : from) - threshold(tiers, reached - 1);
}

/** The units to remove so that fewer remain than the first tier needs. */
export function getUnitsToLeaveTiers({ tiers, activations, units }: SaveMoreProgress): number {
  const first = threshold(tiers, 0);
  const reached = threshold(tiers, Math.min(activations, tiers.length) - 1);
  return units - reached >= first ? units - first + 1 : reached;
}
