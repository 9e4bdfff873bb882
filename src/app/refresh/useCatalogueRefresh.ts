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

/** Asks for a part of a hub's catalogue; gives what stores the answer. */
type Refresh = (hubId: string, assortmentType: AssortmentType) => Promise<AppThunk>;

const refreshPricesAndStock: Refresh = async (hubId, assortmentType) => {
  const { data } = await fetchDynamicProductFields(hubId);
  return processProductsDynamicFieldsResponse({ data, assortmentType });
};

const refreshCategories: Refresh = async (hubId, assortmentType) => {
  const { data } = await fetchAllCategories(hubId);
  return processInventoryResponse({ data, assortmentType });
};

/** Changes when the customer has moved into the area of another hub. */
function useMoves(): number {
  const addressChanges = useAppSelector(selectIsAddressUpdated);
  const didAddressChange = useDidAddressChange();
  const didHubChange = useDidHubChange();
  const [moves, setMoves] = useState(0);
  if (didAddressChange && didHubChange && moves !== addressChanges) setMoves(addressChanges);
  return moves;
}

/** Refreshes at once and then at the interval; starts over for another hub and after each move. */
function usePolled(
  query: string,
  refresh: Refresh,
  assortmentType: AssortmentType,
  { hubId, interval, moves }: Record<'interval' | 'moves', number> & { hubId: string },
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
    }, interval);
  }, [dispatch, query, refresh, assortmentType, hubId, interval, moves]);
}

/** Prices and stock change by the minute, the categories with their products hardly in a day. */
export function useCatalogueRefresh(): void {
  const moves = useMoves();
  const core = { hubId: useAppSelector(selectCoreHubId), moves };
  const plus = { hubId: useAppSelector(selectPlusHubId), moves: 0 };

  usePolled('getDynamicProductFieldsLazyQuery', refreshPricesAndStock, Core, {
    ...core,
    interval: useAppSelector(selectPollIntervalDynamicFields),
  });
  usePolled('getAllCategoriesLazyQuery', refreshCategories, Core, {
    ...core,
    interval: useAppSelector(selectPollIntervalStaticFields),
  });
  usePolled('getDynamicProductFieldsLazyQueryPlus', refreshPricesAndStock, Plus, {
    ...plus,
    interval: useAppSelector(selectPollIntervalDynamicFieldsPlus),
  });
  usePolled('getAllCategoriesLazyQueryPlus', refreshCategories, Plus, {
    ...plus,
    interval: useAppSelector(selectPollIntervalStaticFieldsPlus),
  });
}
