import type { RootState } from '@/state/rootState';
import { selectCartContainers } from './editorials/editorialsSelectors';
import {
  selectIsLoadedSponsoredProductsByCategoryId,
  selectSponsoredData,
  selectSponsoredProductsByCategoryId,
} from './sponsoredProductsSelectors';

/** The campaign whose products the cart recommends before checkout. */
export const selectCartActiveCampaign = (state: RootState) =>
  selectCartContainers(state)[0]?.campaignsWidgetData[0];

export const selectSponsoredProductsForCartCategoryId = (state: RootState) =>
  selectCartActiveCampaign(state)?.id ?? '';

export const selectSponsoredProductsForCart = (state: RootState) =>
  selectSponsoredProductsByCategoryId(state, selectSponsoredProductsForCartCategoryId(state));

export const selectIsLoadedSponsoredProductsForCart = (state: RootState) =>
  selectIsLoadedSponsoredProductsByCategoryId(
    state,
    selectSponsoredProductsForCartCategoryId(state),
  );

export const selectFetchStatusSponsoredProductsForCart = (state: RootState) =>
  selectSponsoredData(state)[selectSponsoredProductsForCartCategoryId(state)]?.fetchStatus;
