import { useRoute } from '@react-navigation/native';
import { useIntl } from 'react-intl';
import {
  selectActivatedBundleQuantityByBundleId,
  selectBundleRewardByBundleId,
  selectBundleRewardTitleByBundleId,
} from '@/cart/bundles/bundleSelectors';
import { getFormattedTitle } from '@/cart/bundles/bundleTitles';
import { selectCartSkuQuantity, selectCartTotalQuantityWithGifts } from '@/cart/cartSelectors';
import { unitsAddedMessage } from '@/cart/unitsAddedMessage';
import { useText } from '@/i18n/useText';
import { announce } from '@/platform/device/announce';
import { type AppThunk, getState, useAppDispatch, useAppSelector } from '@/state/access';
import { trigger } from '@/ui';
import {
  addBundleSet,
  addSaveMoreTier,
  removeSaveMoreTier,
  selectSaveMoreSku,
  selectSaveMoreSurplus,
  selectSaveMoreUnits,
} from './bundleChanges';
import { getSaveMoreTiers } from './bundleSteps';

/** A press handler that gives the haptic tick, changes the cart, and has the new count said. */
export function useCartChange(change: AppThunk): () => void {
  const t = useText();
  const dispatch = useAppDispatch();
  return () => {
    trigger();
    dispatch(change);
    announce(t(unitsAddedMessage, { count: selectCartTotalQuantityWithGifts(getState()) }));
  };
}

export const useBundleActivations = (bundleId: string): number =>
  useAppSelector((state) => selectActivatedBundleQuantityByBundleId(state, bundleId));

export function useBundleTitle(bundleId: string): string {
  const { locale } = useIntl();
  const title = useAppSelector((state) => selectBundleRewardTitleByBundleId(state, bundleId));
  return title ? getFormattedTitle(locale, title, false) : '';
}

export function useIncrementBundle({ bundleId }: { bundleId: string }): () => void {
  return useCartChange(addBundleSet(bundleId, useRoute().name));
}

/** The tiers of a "buy more and save" bundle, and the presses that move between them. */
export function useBundleSaveMore({ bundleId }: { bundleId: string }) {
  const reward = useAppSelector((state) => selectBundleRewardByBundleId(state, bundleId));
  const units = useAppSelector((state) =>
    selectCartSkuQuantity(state, selectSaveMoreSku(state, bundleId)),
  );
  const unitsInBundle = useAppSelector((state) => selectSaveMoreUnits(state, bundleId));
  const surplus = useAppSelector((state) => selectSaveMoreSurplus(state, bundleId));
  const tiers = getSaveMoreTiers(reward);
  const activeTier = tiers.findLast(({ buy }) => buy <= units);
  return {
    incrementBundle: useCartChange(addSaveMoreTier(bundleId, useRoute().name)),
    decrementBundle: useCartChange(removeSaveMoreTier(bundleId)),
    allBundleDiscountOptions: tiers,
    isActiveDiscount: (buy: number) => buy === activeTier?.buy,
    countOfCartItemsAssignedToBundleForProgDiscount: unitsInBundle,
    surplus,
  };
}
