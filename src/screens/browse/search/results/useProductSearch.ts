import { lruMemoize } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useSearchProductsQuery } from '@/api/operations.generated';
import { mapSearchResultsWithTopsortAttributes } from '@/api/parsers/products/searchResults';
import { useInventoryLookupFn } from '@/catalog/inventory';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { loadMissingCatalogue } from '@/catalog/loadCatalogue';
import { mapProductsToSkus } from '@/catalog/productRecord';
import { selectIsCatalogueLate } from '@/catalog/productsSelectors';
import { useText } from '@/i18n/useText';
import { announce } from '@/platform/device/announce';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import { useShownResponse } from '../useShownResponse';

const mapResponse = lruMemoize(mapSearchResultsWithTopsortAttributes);

/**
 * Searches the hub. Each response is tracked, and said by screen readers. Results stay until the next
 * term's have arrived. `searchCount` grows with each search, which tries again what has failed.
 */
export function useProductSearch(rawTerm: string, searchCount: number) {
  const searchTerm = rawTerm.replace(/\s+/g, ' ').trim();
  const t = useText();
  const hubId = useAppSelector(selectHubId);
  const lookupProduct = useInventoryLookupFn();
  const isCatalogueLoaded = useAppSelector(selectIsInventoryLoaded);
  const isCatalogueLate = useAppSelector(selectIsCatalogueLate);
  const dispatch = useAppDispatch();

  const query = useSearchProductsQuery({
    variables: { hubId, searchTerm },
    skip: !searchTerm,
    fetchPolicy: 'cache-and-network',
  });
  const { loading, error, refetch } = query;
  // The response is kept, not its products, so that prices and stock follow the store.
  const response = useShownResponse(query);
  const [shownTerm, setShownTerm] = useState(searchTerm);
  if (!loading && shownTerm !== searchTerm) setShownTerm(searchTerm);
  const searchResults = mapResponse(response, lookupProduct);
  const searchQueryId = response?.searchProducts?.queryId ?? '';

  const reportResults = useEffectEvent(() => {
    // The notice that shows in place of results is said by itself.
    const count = searchResults.length;
    if (count) {
      announce(t('{count, plural, one {# product found} other {# products found}}', { count }));
    }
    AnalyticsService.trackSearchTriggered(
      {
        'Search Term': searchTerm.toLowerCase(),
        'Number of Results': searchResults.length,
        'Query Id': searchQueryId,
      },
      mapProductsToSkus(searchResults),
      searchResults.map(({ locationAttributes }) => locationAttributes ?? {}),
    );
  });
  const hasResponse = Boolean(response) && !loading && !error && isCatalogueLoaded;
  useEffect(() => {
    if (hasResponse) reportResults();
  }, [hasResponse, response]);

  const tryAgain = useEffectEvent(() => {
    if (error) void refetch();
    if (isCatalogueLate) void dispatch(loadMissingCatalogue());
  });
  useEffect(() => tryAgain(), [searchCount]);

  return {
    /** The term of `searchResults`. */
    shownTerm,
    searchResults,
    searchQueryId,
    isLoading: loading,
    /** The server names the products that it finds, and the catalogue has the rest of them. */
    needsCatalogue: Boolean(searchTerm) && !isCatalogueLoaded,
    error,
    retry: () => void refetch(),
  };
}
