import { useEffect } from 'react';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { loadCategories, loadPricesAndStock } from '@/catalog/loadCatalogue';
import {
  selectIsCatalogueLate,
  selectPollIntervalDynamicFields,
  selectPollIntervalDynamicFieldsPlus,
  selectPollIntervalStaticFields,
  selectPollIntervalStaticFieldsPlus,
} from '@/catalog/productsSelectors';
import { setIsCatalogueLate } from '@/catalog/productsSlice';
import { poll } from '@/lib/poll';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectHubId, selectHubIdOf } from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { AssortmentType } from '@/state/schemaEnums.generated';

const { Core, Plus } = AssortmentType;

function usePolled(
  load: typeof loadCategories,
  assortmentType: AssortmentType,
  selectIntervalMs: (state: RootState) => number,
): void {
  const dispatch = useAppDispatch();
  const hubId = useAppSelector((state) => selectHubIdOf(state, assortmentType));
  const intervalMs = useAppSelector(selectIntervalMs);
  useEffect(() => {
    if (!hubId) return;
    return poll(() => dispatch(load(assortmentType)).unwrap(), intervalMs);
  }, [dispatch, load, assortmentType, hubId, intervalMs]);
}

const MAX_SKELETON_MS = 10_000;

/** Tells every screen when the skeletons for the catalogue have to give way to a way to ask again. */
function useLateCatalogue(): void {
  const dispatch = useAppDispatch();
  const hubId = useAppSelector(selectHubId);
  const isLoaded = useAppSelector(selectIsInventoryLoaded);
  useEffect(() => {
    dispatch(setIsCatalogueLate(false));
  }, [dispatch, hubId, isLoaded]);

  const isLate = useAppSelector(selectIsCatalogueLate);
  useEffect(() => {
    if (isLoaded || isLate) return undefined;
    const timer = setTimeout(() => dispatch(setIsCatalogueLate(true)), MAX_SKELETON_MS);
    return () => clearTimeout(timer);
  }, [dispatch, hubId, isLoaded, isLate]);
}

/** Polls prices and stock separately from the categories, which change far less often. */
export function useCatalogueRefresh(): void {
  useLateCatalogue();
  usePolled(loadPricesAndStock, Core, selectPollIntervalDynamicFields);
  usePolled(loadCategories, Core, selectPollIntervalStaticFields);
  usePolled(loadPricesAndStock, Plus, selectPollIntervalDynamicFieldsPlus);
  usePolled(loadCategories, Plus, selectPollIntervalStaticFieldsPlus);
}
