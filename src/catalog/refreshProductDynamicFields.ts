import { fetchDynamicProductFields } from '@/api/services/catalog';
import { createAppAsyncThunk } from '@/state/access';
import { AssortmentType } from '@/state/enums/serverEnumerations';
import {
  selectCoreHubId,
  selectCurrentAssortment,
  selectPlusHubId,
} from '@/state/hub/hubSelectors';
import { processProductsDynamicFieldsResponse } from './catalogRefresh';

/** Fetches prices and stock at once, after a change that the next poll would show too late. */
export const refreshProductDynamicFields = createAppAsyncThunk(
  'products/refreshDynamicFields',
  async (_: void, { dispatch, getState }) => {
    // Read first: the assortment may change while the request is in flight.
    const assortmentType = selectCurrentAssortment(getState());
    const selectHub = assortmentType === AssortmentType.Plus ? selectPlusHubId : selectCoreHubId;
    const hubId = selectHub(getState());
    const { data, error } = await fetchDynamicProductFields(hubId);
    if (error || !data) throw new Error('Product dynamic fields could not be refreshed');
    // After a move these are another hub's prices and stock.
    if (hubId !== selectHub(getState())) return;
    dispatch(processProductsDynamicFieldsResponse({ data, assortmentType }));
  },
);
