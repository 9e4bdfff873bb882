import type { RequiredProduct } from './bundleItems';
import type { DiscountTiers } from './bundleRecords';
import { BUNDLE_TITLE_TEMPLATE_6, getBundleTileFromId } from './bundleTitleTemplates';

/**
 * How many activations the stock allows, capped at `maxActivations`. Negative when the bundle is
 * already activated more often than is now allowed.
 */
export function getMaxActivationQuantity(
  items: readonly RequiredProduct[],
  maxActivations: number,
  ruleId: number | string | null | undefined,
  discounts: DiscountTiers | null | undefined,
  unitsInUse: Record<string, number> = {},
): number {
  return getBundleTileFromId(ruleId) === BUNDLE_TITLE_TEMPLATE_6
    ? reachableTiers(sellableUnits(items[0]), maxActivations, discounts)
    : activationsInStock(items, maxActivations, unitsInUse);
}

const sellableUnits = (item?: RequiredProduct) =>
  Math.min(item?.product?.quantity ?? 0, item?.product?.maxQuantitySold || Infinity);

function activationsInStock(
  items: readonly RequiredProduct[],
  maxActivations: number,
  unitsInUse: Record<string, number>,
): number {
  let activations = maxActivations;
  for (const item of items) {
    if (!item.product?.quantity) return Math.min(0, maxActivations);
    const available = Math.max(0, sellableUnits(item) - (unitsInUse[item.req.sku] ?? 0));
    activations = Math.min(activations, Math.floor(available / item.req.quantity));
  }
  return activations;
}

/** Each tier reached counts as one activation; after the last tier they start again. */
function reachableTiers(
  units: number,
  maxRounds: number,
  discounts: DiscountTiers | null | undefined,
): number {
  const thresholds = Object.keys(discounts ?? {}).map(Number);
  const unitsOfRound = Math.max(0, ...thresholds);
  if (!unitsOfRound) return 0;
  const rounds = Math.floor(units / unitsOfRound);
  if (rounds >= maxRounds) return maxRounds * thresholds.length;
  const left = units - rounds * unitsOfRound;
  return rounds * thresholds.length + thresholds.filter((threshold) => threshold <= left).length;
}
