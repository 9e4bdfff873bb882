import type { AppThunk } from '@/state/access';
import { selectCartActiveCampaign } from './cartCampaignSelectors';
import { fetchSponsoredProducts } from './fetchSponsoredProducts';
import { mapProductsToSkus } from './productRecord';

/** Asks for the sponsored row among the products that the cart recommends. */
export const fetchSponsoredProductsForCart = (): AppThunk<unknown> => (dispatch, getState) => {
  const campaign = selectCartActiveCampaign(getState());
  return dispatch(
    fetchSponsoredProducts({
      categoryId: campaign?.id,
      skus: mapProductsToSkus(campaign?.products),
      limited: true,
      topsortEnabled: true,
    }),
  );
};
