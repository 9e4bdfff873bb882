import { isAnyOf } from '@reduxjs/toolkit';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { fetchSponsoredProducts } from '@/catalog/sponsored/fetchSponsoredProducts';
import { selectSponsoredData } from '@/catalog/sponsored/sponsoredProductsSelectors';
import { createAppListener } from '@/state/access';

export const sponsoredProductsListener = createAppListener();

const isSettled = isAnyOf(fetchSponsoredProducts.fulfilled, fetchSponsoredProducts.rejected);

/** Tracks a view for each product of the response; after a failure, for the previous list. */
sponsoredProductsListener.startListening({
  matcher: isSettled,
  effect: ({ meta }, { getState }) => {
    const { products = [] } = selectSponsoredData(getState())[meta.arg.categoryId ?? ''] ?? {};
    for (const { sku, locationAttributes = {} } of products) {
      AnalyticsService.trackProductTileViewed([sku], [locationAttributes]);
    }
  },
});
