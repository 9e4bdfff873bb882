import { useEffect, useState } from 'react';
import { fetchAllCategories, fetchDynamicProductFields } from '@/api/services/catalog';
import {
  processInventoryResponse,
  processProductsDynamicFieldsResponse,
} from '@/catalog/catalogRefresh';
import {
  selectPollIntervalDynamicFields,
  selectPollIntervalDynamicFieldsPlus,
  selectPollIntervalStaticFields,
  selectPollIntervalStaticFieldsPlus,
} from '@/catalog/productsSelectors';
import { poll } from '@/lib/poll';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/access';
import { AssortmentType } from '@/state/enums/serverEnumerations';
import { selectCoreHubId, selectIsAddressUpdated, selectPlusHubId } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { errorJson } from '@/state/log/redact';
import { useDidAddressChange, useDidHubChange } from '@/state/session/changeDetectors';

const { Core, Plus } = AssortmentType;

/** Fetches part of a hub's catalogue; resolves to the thunk that stores the response. */
type Refresh = (hubId: string, assortmentType: AssortmentType) => Promise<AppThunk>;

const refreshPricesAndStock: Refresh = async (hubId, assortmentType) => {
  const { data } = await fetchDynamicProductFields(hubId);
  return processProductsDynamicFieldsResponse({ data, assortmentType });
};

const refreshCategories: Refresh = async (hubId, assortmentType) => {
  const { data } = await fetchAllCategories(hubId);
  return processInventoryResponse({ data, assortmentType });
};

/** A number that changes whenever a new address also brings a new hub. */
function useMoves(): number {
  const addressChanges = useAppSelector(selectIsAddressUpdated);
  const didAddressChange = useDidAddressChange();
  const didHubChange = useDidHubChange();
  const [moves, setMoves] = useState(0);
  if (didAddressChange && didHubChange && moves !== addressChanges) setMoves(addressChanges);
  return moves;
}

/** Runs `refresh` now and every `intervalMs`; restarts when `hubId` or `moves` changes. */
function usePolled(
  query: string,
  refresh: Refresh,
  assortmentType: AssortmentType,
  { hubId, intervalMs, moves }: Record<'intervalMs' | 'moves', number> & { hubId: string },
): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!hubId) return;
    return poll(async (isCurrent) => {
      try {
        const store = await refresh(hubId, assortmentType);
        if (isCurrent()) dispatch(store);
      } catch (error) {
        LOG.error(`Bootstrap ${query} error`, errorJson(error));
        throw error;
      }
    }, intervalMs);
  }, [dispatch, query, refresh, assortmentType, hubId, intervalMs, moves]);
}

/** Polls prices and stock separately from the categories, which change far less often. */
export function useCatalogueRefresh(): void {
  const moves = useMoves();
  const core = { hubId: useAppSelector(selectCoreHubId), moves };
  const plus = { hubId: useAppSelector(selectPlusHubId), moves: 0 };

  usePolled('getDynamicProductFieldsLazyQuery', refreshPricesAndStock, Core, {
    ...core,
    intervalMs: useAppSelector(selectPollIntervalDynamicFields),
  });
  usePolled('getAllCategoriesLazyQuery', refreshCategories, Core, {
    ...core,
    intervalMs: useAppSelector(selectPollIntervalStaticFields),
  });
  usePolled('getDynamicProductFieldsLazyQueryPlus', refreshPricesAndStock, Plus, {
    ...plus,
    intervalMs: useAppSelector(selectPollIntervalDynamicFieldsPlus),
  });
  usePolled('getAllCategoriesLazyQueryPlus', refreshCategories, Plus, {
    ...plus,
    intervalMs: useAppSelector(selectPollIntervalStaticFieldsPlus),
  });
}
