import type { AppThunk } from '@/state/access';
import { selectCurrentAssortment } from '@/state/hub/hubSelectors';
import { loadPricesAndStock } from './loadCatalogue';

/** Fetches prices and stock at once, after a change that the next poll would show too late. */
export const refreshProductDynamicFields = (): AppThunk<Promise<unknown>> => (dispatch, getState) =>
  dispatch(loadPricesAndStock(selectCurrentAssortment(getState())));
