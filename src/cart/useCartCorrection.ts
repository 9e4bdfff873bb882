import { useEffect } from 'react';
import { selectIsInventoryLoaded, selectIsProductUnavailable } from '@/catalog/inventorySelectors';
import { usePrevious } from '@/lib/usePrevious';
import { getState, useAppDispatch, useAppSelector } from '@/state/access';
import { selectCurrentAssortmentSwitching } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import {
  HUB_CHANGE_WINDOW_MS,
  useDidCartChange,
  useDidHubChange,
} from '@/state/session/changeDetectors';
import { noteCartCorrection } from '@/state/session/sessionSlice';
import { selectAreBundlesAwaited } from './bundles/bundleSelectors';
import { selectProductsBeforeAutoUpdate, selectUniqueItemCartSize } from './cartSelectors';

/** Notes which products have left the cart by themselves, to be told. */
export function useCartCorrection(): void {
  const dispatch = useAppDispatch();
  const { didCartUpdate, adjustedItemNames } = useDidCartChange();
  const didHubChange = useDidHubChange();
  const isSwitching = useAppSelector(selectCurrentAssortmentSwitching);
  // The cart is corrected to a new catalogue once that and its bundles are there, however late.
  const isLoaded = useAppSelector(
    (state) => selectIsInventoryLoaded(state) && !selectAreBundlesAwaited(state),
  );
  const isNewlyLoaded = usePrevious(isLoaded, HUB_CHANGE_WINDOW_MS) === false && isLoaded;
  const isSellOut = !isSwitching && !didHubChange && !isNewlyLoaded;

  useEffect(() => {
    if (!didCartUpdate) return;
    const hasUnsoldProducts = !isSellOut && selectHasLostProducts(getState());
    const hasEmptiedCart = selectUniqueItemCartSize(getState()) === 0;
    const names = adjustedItemNames;
    dispatch(noteCartCorrection({ names, hasUnsoldProducts, hasEmptiedCart, isSellOut }));
  });
}

/** Whether the catalogue lacks a product that the cart held before its last correction. */
const selectHasLostProducts = (state: RootState): boolean =>
  selectProductsBeforeAutoUpdate(state).some(({ sku }) => selectIsProductUnavailable(state, sku));
