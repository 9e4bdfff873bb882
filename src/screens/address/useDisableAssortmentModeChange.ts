import { selectIsInventoryLoadedWithPlus } from '@/catalog/inventorySelectors';
import { useAppSelector } from '@/state/access';
import {
  selectCurrentAssortmentSwitching,
  selectFetchInactiveHubConfigLoading,
  selectIsOtherAssortmentServed,
} from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import {
  selectAvailableAssortments,
  selectIsTovuPlusV1Enabled,
} from '@/state/session/sessionSelectors';

export const useAreBothAssortmentsOffered = (): boolean =>
  useAppSelector(selectAvailableAssortments).length === 2;

/** A switch is in progress, or the other hub or a catalogue has not arrived yet. */
export const selectIsAssortmentLoading = (state: RootState): boolean =>
  selectCurrentAssortmentSwitching(state) ||
  selectFetchInactiveHubConfigLoading(state) ||
  !selectIsInventoryLoadedWithPlus(
    state,
    selectIsTovuPlusV1Enabled(state) && selectIsOtherAssortmentServed(state),
  );

export function useDisableAssortmentModeChange(): boolean {
  const isLoading = useAppSelector(selectIsAssortmentLoading);
  return !useAreBothAssortmentsOffered() || isLoading;
}
