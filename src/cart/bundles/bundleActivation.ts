import { BUNDLE_TITLE_TEMPLATE_6 } from '@/api/parsers/bundles/bundleTitleTemplates';
import { LOG } from '@/state/log/logger';
import type { BundlesState, CartSkuQuantities, UpdatedSku } from './bundleRecords';
import { countReachedTiers, readTiers } from './progressiveTiers';

type UpdatedBundle = UpdatedSku & { bundleId: string };

export const getCountOfSKUsInCartWithBundleId = (
  quantities: CartSkuQuantities,
  sku: string,
  bundleId: string,
): number => quantities[sku]?.[bundleId] ?? 0;

/** A copy whose activations `updateBundle` may mutate, with those of `bundleIds` at 0. */
export function withResetActivations(
  bundles: BundlesState,
  bundleIds: readonly string[] = [],
): BundlesState {
  const activations = Object.entries(bundles.activatedBundles).map(([bundleId, { quantity }]) => [
    bundleId,
    { quantity: bundleIds.includes(bundleId) ? 0 : quantity },
  ]);
  return { ...bundles, activatedBundles: Object.fromEntries(activations) };
}

/** Updates the activation count of each bundle in `updatedSkus`. */
export function updateBundle(
  bundles: BundlesState,
  updatedSkus: readonly UpdatedSku[],
  quantities: CartSkuQuantities,
): void {
  const updated = updatedSkus.filter((entry): entry is UpdatedBundle => Boolean(entry.bundleId));
  if (!updated.length) return;
  const { activatedBundles, bundleRewards } = bundles;
  const before = new Map(
    updated.map(({ bundleId }) => [bundleId, activatedBundles[bundleId]?.quantity ?? 0]),
  );
  for (const entry of updated) {
    const template = bundleRewards[entry.bundleId]?.titleElements.titleTemplate;
    const quantity =
      template === BUNDLE_TITLE_TEMPLATE_6
        ? handleBundleActivationForTemplate5(bundles, quantities, entry)
        : handleOtherRequirements(bundles, before, quantities, entry);
    if (quantity !== undefined)
      (activatedBundles[entry.bundleId] ??= { quantity }).quantity = quantity;
  }
  cleanupActivatedBundles(bundles);
}

/** Progressive bundles: the count depends only on the units of the entry's own sku. */
export function handleBundleActivationForTemplate5(
  { bundleRewards }: BundlesState,
  quantities: CartSkuQuantities,
  { sku, bundleId }: UpdatedBundle,
): number | undefined {
  const reward = bundleRewards[bundleId];
  const tiers = readTiers(reward?.rewards.discounts);
  if (!reward || !tiers.length) return undefined;
  const units = getCountOfSKUsInCartWithBundleId(quantities, sku, bundleId);
  return Math.min(countReachedTiers(tiers, units), reward.maxActivationQuantity);
}

/** The number of complete sets in the cart; an increase is capped by `totalAddableBundles`. */
export function handleOtherRequirements(
  { bundleRequirements, secondaryProductBundleRequirements }: BundlesState,
  before: ReadonlyMap<string, number>,
  quantities: CartSkuQuantities,
  { sku, bundleId, totalAddableBundles }: UpdatedBundle,
): number | undefined {
  const own = bundleRequirements[sku];
  const mixed = secondaryProductBundleRequirements[bundleId];
  if (!mixed && !own) return 0;
  const required = mixed
    ? Object.entries(mixed)
    : [sku, ...(own?.otherRequiredSkus ?? [])].map(
        (item) => [item, bundleRequirements[item]?.requiredQuantity] as const,
      );
  let activations = (before.get(bundleId) ?? 0) + totalAddableBundles;
  for (const [item, quantity] of required) {
    if (quantity === undefined) {
      LOG.debug('Error on updating bundles [handleOtherRequirements]: ', `${item} has no bundle`);
      return undefined;
    }
    const units = getCountOfSKUsInCartWithBundleId(quantities, item, bundleId);
    activations = Math.min(activations, Math.floor(units / (quantity || 1)));
  }
  return activations;
}

/** Removes the activations of withdrawn bundles and of `NON_BUNDLED`. */
export function cleanupActivatedBundles({ activatedBundles, bundleRewards }: BundlesState): void {
  for (const bundleId of Object.keys(activatedBundles)) {
    if (!bundleRewards[bundleId]) delete activatedBundles[bundleId];
  }
}
