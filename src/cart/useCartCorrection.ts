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
import { selectUntoldCartCorrection } from '@/state/session/sessionSelectors';
import { noteCartCorrection } from '@/state/session/sessionSlice';
import { selectIsBundlesLoaded } from './bundles/bundleSelectors';
import { selectProductsBeforeAutoUpdate, selectUniqueItemCartSize } from './cartSelectors';

/** Notes which products a change of hub or assortment has taken out of the cart, to be told. */
export function useCartCorrection(): void {
  const dispatch = useAppDispatch();
  const { didCartUpdate, adjustedItemNames } = useDidCartChange();
  const didHubChange = useDidHubChange();
  const isSwitching = useAppSelector(selectCurrentAssortmentSwitching);
  const isUntold = useAppSelector((state) => selectUntoldCartCorrection(state) !== undefined);
  // The cart is corrected to a new catalogue once that and its bundles are there, however late.
  const isLoaded = useAppSelector(
    (state) => selectIsInventoryLoaded(state) && selectIsBundlesLoaded(state),
  );
  const isNewlyLoaded = usePrevious(isLoaded, HUB_CHANGE_WINDOW_MS) === false && isLoaded;
  const isDue = didCartUpdate && (isUntold || isSwitching || didHubChange || isNewlyLoaded);

  useEffect(() => {
    if (!isDue) return;
    const hasUnsoldProducts = selectHasLostProducts(getState());
    const hasEmptiedCart = selectUniqueItemCartSize(getState()) === 0;
    dispatch(noteCartCorrection({ names: adjustedItemNames, hasUnsoldProducts, hasEmptiedCart }));
  });
}

/** Whether the catalogue lacks a product that the cart held before its last correction. */
const selectHasLostProducts = (state: RootState): boolean =>
  selectProductsBeforeAutoUpdate(state).some(({ sku }) => selectIsProductUnavailable(state, sku));
