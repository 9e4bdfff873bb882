import { useEffect } from 'react';
import { loadCategories, loadPricesAndStock } from '@/catalog/loadCatalogue';
import {
  selectPollIntervalDynamicFields,
  selectPollIntervalDynamicFieldsPlus,
  selectPollIntervalStaticFields,
  selectPollIntervalStaticFieldsPlus,
} from '@/catalog/productsSelectors';
import { poll } from '@/lib/poll';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectHubIdOf } from '@/state/hub/hubSelectors';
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

/** Polls prices and stock separately from the categories, which change far less often. */
export function useCatalogueRefresh(): void {
  usePolled(loadPricesAndStock, Core, selectPollIntervalDynamicFields);
  usePolled(loadCategories, Core, selectPollIntervalStaticFields);
  usePolled(loadPricesAndStock, Plus, selectPollIntervalDynamicFieldsPlus);
  usePolled(loadCategories, Plus, selectPollIntervalStaticFieldsPlus);
}
