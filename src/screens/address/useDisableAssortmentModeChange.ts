import { selectIsInventoryLoadedWithPlus } from '@/catalog/inventorySelectors';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import {
  selectCurrentAssortmentSwitching,
  selectFetchInactiveHubConfigLoading,
} from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { selectIsTovuPlusV1Enabled } from '@/state/session/sessionSelectors';

export function useAreBothAssortmentsOffered(): boolean {
  const isPlusOffered = useFeatureFlag('tovuPlusV1');
  const isCoreOffered = useFeatureFlag('showCoreAssortment');
  return isPlusOffered && isCoreOffered;
}

/** A switch is in progress, or the other hub or a catalogue has not arrived yet. */
export const selectIsAssortmentLoading = (state: RootState): boolean =>
  selectCurrentAssortmentSwitching(state) ||
  selectFetchInactiveHubConfigLoading(state) ||
  !selectIsInventoryLoadedWithPlus(state, selectIsTovuPlusV1Enabled(state));

export function useDisableAssortmentModeChange(): boolean {
  const isLoading = useAppSelector(selectIsAssortmentLoading);
  return !useAreBothAssortmentsOffered() || isLoading;
}
