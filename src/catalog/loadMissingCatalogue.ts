import { fetchAllCategories, fetchDynamicProductFields } from '@/api/services/catalog';
import { createAppAsyncThunk } from '@/state/access';
import { selectCurrentAssortment, selectHubId } from '@/state/hub/hubSelectors';
import { processInventoryResponse, processProductsDynamicFieldsResponse } from './catalogRefresh';
import { selectIsInventoryLoaded } from './inventorySelectors';

/** Requests a catalogue that failed to load now, rather than at the poll's next retry. */
export const loadMissingCatalogue = createAppAsyncThunk(
  'products/loadMissingCatalogue',
  async (_: void, { dispatch, getState }) => {
    const hubId = selectHubId(getState());
    const assortmentType = selectCurrentAssortment(getState());
    if (!hubId || selectIsInventoryLoaded(getState())) return;
    const [categories, prices] = await Promise.all([
      fetchAllCategories(hubId),
      fetchDynamicProductFields(hubId),
    ]);
    if (hubId !== selectHubId(getState())) return;
    dispatch(processInventoryResponse({ data: categories.data, assortmentType }));
    dispatch(processProductsDynamicFieldsResponse({ data: prices.data, assortmentType }));
  },
);
