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
import type { SoldOutProducts } from './cartRecords';
import {
  selectCartSkuQuantity,
  selectProductsBeforeAutoUpdate,
  selectUniqueItemCartSize,
} from './cartSelectors';
import { noteSoldOutProducts } from './cartSlice';

/**
 * Notes which products have left the cart, to be told: after a change of hub or assortment on home too,
 * and what has merely sold out in the cart alone.
 */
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
  const isOtherShop = isUntold || isSwitching || didHubChange || isNewlyLoaded;

  useEffect(() => {
    if (!didCartUpdate) return;
    if (!isOtherShop) {
      dispatch(noteSoldOutProducts(selectReducedProducts(getState())));
      return;
    }
    const hasUnsoldProducts = selectHasLostProducts(getState());
    const hasEmptiedCart = selectUniqueItemCartSize(getState()) === 0;
    dispatch(noteCartCorrection({ names: adjustedItemNames, hasUnsoldProducts, hasEmptiedCart }));
  });
}

/** The names of the products of which the last correction has left fewer units, by sku. */
const selectReducedProducts = (state: RootState): SoldOutProducts =>
  Object.fromEntries(
    selectProductsBeforeAutoUpdate(state)
      .filter(({ sku, locations }) => selectCartSkuQuantity(state, sku) < locations.length)
      .map(({ sku, name }) => [sku, name]),
  );

/** Whether the catalogue lacks a product that the cart held before its last correction. */
const selectHasLostProducts = (state: RootState): boolean =>
  selectProductsBeforeAutoUpdate(state).some(({ sku }) => selectIsProductUnavailable(state, sku));
