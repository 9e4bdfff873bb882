import { createSelector } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import type { BundleReward } from '@/api/parsers/bundles/bundleRecords';
import { selectSkusOrIds } from '@/catalog/inventorySelectors';
import type { RootState } from '@/state/rootState';
import { selectBundlesEnabled } from '@/state/session/sessionSelectors';
import type { BundlesState, ProductBundleData } from './bundleRecords';

export const selectBundlesPollInterval = (state: RootState) => state.bundles.settings.pollInterval;
export const selectIsBundlesLoaded = (state: RootState) => state.bundles.bundleLoaded;
/** Whether the first request for bundles is still to end. It may find none, or fail. */
export const selectAreBundlesAwaited = (state: RootState) =>
  selectBundlesEnabled(state) && !selectIsBundlesLoaded(state) && !state.bundles.isFirstLookupOver;
export const selectBundleRequirements = (state: RootState) => state.bundles.bundleRequirements;
export const selectBundleRewards = (state: RootState) => state.bundles.bundleRewards;
export const selectActivatedBundles = (state: RootState) => state.bundles.activatedBundles;
export const selectSecondaryProductBundleRequirements = (state: RootState) =>
  state.bundles.secondaryProductBundleRequirements;

// By bundle
export const selectBundleRewardByBundleId = (state: RootState, bundleId: string) =>
  selectBundleRewards(state)[bundleId];
export const selectBundleRewardTitleByBundleId = (state: RootState, bundleId: string) =>
  selectBundleRewardByBundleId(state, bundleId)?.titleElements;
export const selectBundleUserSegmentsByBundleId = (state: RootState, bundleId: string) =>
  selectBundleRewardByBundleId(state, bundleId)?.userSegments;
export const selectSecondaryProductBundleRequirementsByBundleId = (
  state: RootState,
  bundleId: string,
) => selectSecondaryProductBundleRequirements(state)[bundleId];
export const selectActivatedBundleQuantityByBundleId = (state: RootState, bundleId: string) =>
  selectActivatedBundles(state)[bundleId]?.quantity ?? 0;

// By sku, through the bundle in which it is a primary product
export const selectBundleRequirementBySku = (state: RootState, sku: string) =>
  selectBundleRequirements(state)[sku];
export const selectBundleIdBySku = (state: RootState, sku: string) =>
  selectBundleRequirementBySku(state, sku)?.bundleId ?? '';
export const selectBundleRewardBySku = (state: RootState, sku: string) =>
  selectBundleRewardByBundleId(state, selectBundleIdBySku(state, sku));
export const selectBundleTypeBySku = (state: RootState, sku: string) =>
  selectBundleRewardBySku(state, sku)?.type;
export const selectBundleRewardGiftsBySku = (state: RootState, sku: string) =>
  selectBundleRewardBySku(state, sku)?.rewards.gifts;
export const selectActivatedBundleQuantityBySku = (state: RootState, sku: string) =>
  selectActivatedBundleQuantityByBundleId(state, selectBundleIdBySku(state, sku));

/** Every sku that a bundle requires, a primary one first. */
export const selectBundleRequiredSkusByBundleId = createSelector(
  [selectBundleRequirements, (_state: RootState, bundleId: string) => bundleId],
  (requirements, bundleId) => {
    const found = Object.entries(requirements).find(([, entry]) => entry.bundleId === bundleId);
    return found && [found[0], ...found[1].otherRequiredSkus];
  },
);

export const selectBundleIdsBySkus = createSelector(
  [selectBundleRequirements, selectSkusOrIds],
  (requirements, skus) => [...new Set(skus.flatMap((sku) => requirements[sku]?.bundleId ?? []))],
  { memoizeOptions: { resultEqualityCheck: shallowEqual } },
);

const selectBundleRewardGiftsBySkus = createSelector(
  [selectBundleIdsBySkus, selectBundleRewards],
  (bundleIds, rewards) => {
    const gifts = bundleIds.flatMap((id) => (rewards[id] ? [[id, rewards[id].rewards.gifts]] : []));
    return bundleIds.length
      ? (Object.fromEntries(gifts) as Record<string, BundleReward['rewards']['gifts']>)
      : undefined;
  },
);

/** The gifts of the bundles that are active now. */
export const selectBundleRewardActivatedGiftsBySkus = createSelector(
  [selectBundleRewardGiftsBySkus, selectActivatedBundles],
  (gifts = {}, activated) =>
    Object.fromEntries(Object.entries(gifts).filter(([id]) => activated[id]?.quantity)),
  { memoizeOptions: { resultEqualityCheck: shallowEqual } },
);

/** The units of a product that the active bundles give for free. */
function getQuantityFromBundleRewards(
  rewards: BundlesState['bundleRewards'],
  activated: BundlesState['activatedBundles'],
  sku: string,
): number {
  let units = 0;
  for (const [bundleId, { quantity }] of Object.entries(activated)) {
    const gift = rewards[bundleId]?.rewards.gifts.find((given) => given.sku === sku);
    if (gift) units += gift.quantity * quantity;
  }
  return units;
}

export const selectQuantityFromBundleRewardsFromSku = createSelector(
  [selectBundleRewards, selectActivatedBundles, (_state: RootState, sku: string) => sku],
  getQuantityFromBundleRewards,
);

const selectProductBundleData = createSelector(
  [
    selectBundleRequirementBySku,
    selectBundleRewardBySku,
    selectQuantityFromBundleRewardsFromSku,
    (state: RootState, sku: string) =>
      selectActivatedBundles(state)[selectBundleIdBySku(state, sku)]?.quantity,
  ],
  (
    bundleRequirement,
    reward,
    quantityFromBundleRewards,
    bundleActivationCount,
  ): ProductBundleData => ({
    bundleRequirement,
    bundleType: reward?.type,
    bundleDiscount: reward?.rewards.discount ?? 0,
    quantityFromBundleRewards,
    bundleActivationCount,
  }),
);

// Memoized per sku, so all cards can share one instance.
export const makeSelectProductBundleData = () => selectProductBundleData;
