import type { DiscountTiers } from '@/api/parsers/bundles/bundleRecords';

/** A step of a "buy more and save" bundle. After the last tier the cycle restarts. */
export interface Tier {
  /** The number of units that reaches the tier. */
  units: number;
  /** Percent off. */
  percent: number;
}

/** Ascending by threshold; thresholds that are not positive numbers are dropped. */
export function readTiers(discounts?: DiscountTiers | null): Tier[] {
  return Object.entries(discounts ?? {})
    .map(([units, percent]) => ({ units: Number.parseInt(units, 10), percent }))
    .filter(({ units }) => units > 0)
    .sort((a, b) => a.units - b.units);
}

/** Each tier reached is one activation. */
export function countReachedTiers(tiers: readonly Tier[], units: number): number {
  const unitsOfRound = tiers.at(-1)?.units ?? Infinity;
  const left = units % unitsOfRound;
  return (
    Math.floor(units / unitsOfRound) * tiers.length +
    tiers.filter((tier) => tier.units <= left).length
  );
}

/** Adds up the last tier of each full round and the tier that the rest reaches. */
export function sumOfRounds(
  tiers: readonly Tier[],
  activations: number,
  valueOf: (tier: Tier) => number,
): number {
  const [last, reached] = [tiers.at(-1), tiers[(activations % tiers.length) - 1]];
  if (!last) return 0;
  const rounds = Math.floor(activations / tiers.length);
  return rounds * valueOf(last) + (reached ? valueOf(reached) : 0);
}

/** The units that the activations of a "buy more and save" bundle use. */
export function getCountOfItemsAssignedToBundle(
  discounts: DiscountTiers | null | undefined,
  activations: number,
  units: number,
): number {
  return units && sumOfRounds(readTiers(discounts), activations, (tier) => tier.units);
}
