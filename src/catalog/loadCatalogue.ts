import { repeatQueriesInFlight } from '@/api/client/repeatingLink';
import { fetchAllCategories, fetchDynamicProductFields } from '@/api/services/catalog';
import { askAgain } from '@/lib/askAgain';
import { type AppThunk, asyncThunksOf } from '@/state/access';
import { selectCurrentAssortment, selectHubIdOf } from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import { errorJson } from '@/state/log/redact';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { processInventoryResponse, processProductsDynamicFieldsResponse } from './catalogRefresh';
import { selectIsInventoryLoaded } from './inventorySelectors';
import { setIsCatalogueLate } from './productsSlice';

/** A catalogue belongs to the hub of its own assortment, whether that is selected or not. */
const createCatalogueThunk = asyncThunksOf(selectHubIdOf);

const logFailure = (query: string, assortmentType: AssortmentType) => (error: unknown) => {
  const ending = assortmentType === AssortmentType.Plus ? 'Plus' : '';
  LOG.error(`Bootstrap ${query}LazyQuery${ending} error`, errorJson(error));
  throw error;
};

export const loadPricesAndStock = createCatalogueThunk(
  'products/refreshDynamicFields',
  async (assortmentType: AssortmentType, { dispatch, getState }) => {
    const hubId = selectHubIdOf(getState(), assortmentType);
    const { data } = await fetchDynamicProductFields(hubId).catch(
      logFailure('getDynamicProductFields', assortmentType),
    );
    if (!data) throw new Error('Product dynamic fields could not be refreshed');
    dispatch(processProductsDynamicFieldsResponse({ data, assortmentType }));
  },
);

export const loadCategories = createCatalogueThunk(
  'products/loadCategories',
  async (assortmentType: AssortmentType, { dispatch, getState }) => {
    const hubId = selectHubIdOf(getState(), assortmentType);
    const { data } = await fetchAllCategories(hubId).catch(
      logFailure('getAllCategories', assortmentType),
    );
    dispatch(processInventoryResponse({ data, assortmentType }));
  },
);

/** For a customer who waits for the catalogue: requests it now, also when it is under way. */
export const loadMissingCatalogue =
  (): AppThunk<Promise<unknown>> => async (dispatch, getState) => {
    const assortmentType = selectCurrentAssortment(getState());
    const hubId = selectHubIdOf(getState(), assortmentType);
    if (!hubId || selectIsInventoryLoaded(getState())) return;
    dispatch(setIsCatalogueLate(false));
    repeatQueriesInFlight();
    await Promise.all([
      // Polls that have failed share these requests, and need not repeat them later.
      ...askAgain(),
      dispatch(loadCategories(assortmentType)),
      dispatch(loadPricesAndStock(assortmentType)),
    ]);
    const isSameHub = selectHubIdOf(getState(), assortmentType) === hubId;
    if (isSameHub && !selectIsInventoryLoaded(getState())) dispatch(setIsCatalogueLate(true));
  };
