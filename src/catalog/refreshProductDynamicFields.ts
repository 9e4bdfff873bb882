import { fetchDynamicProductFields } from '@/api/services/catalog';
import { createAppAsyncThunk } from '@/state/access';
import { selectCurrentAssortment, selectHubId } from '@/state/hub/hubSelectors';
import { processProductsDynamicFieldsResponse } from './catalogRefresh';

/** Fetches prices and stock at once, after a change that the next poll would show too late. */
export const refreshProductDynamicFields = createAppAsyncThunk(
  'products/refreshDynamicFields',
  async (_: void, { dispatch, getState }) => {
    // Read first: the assortment may change while the request is in flight.
    const assortmentType = selectCurrentAssortment(getState());
    const { data, error } = await fetchDynamicProductFields(selectHubId(getState()));
    if (error || !data) throw new Error('Product dynamic fields could not be refreshed');
    if (assortmentType) dispatch(processProductsDynamicFieldsResponse({ data, assortmentType }));
  },
);
