import { lruMemoize } from '@reduxjs/toolkit';
import { useState } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useQuery } from '@/api/client/queryHooks';
import { SearchProductsDocument, type SearchProductsQuery } from '@/api/operations.generated';
import { mapSearchResultsWithTopsortAttributes } from '@/api/parsers/products/searchResults';
import { useInventoryLookupFn } from '@/catalog/inventory';
import { mapProductsToSkus } from '@/catalog/productRecord';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { useAppSelector } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';

const mapResponse = lruMemoize(mapSearchResultsWithTopsortAttributes);

/** Searches the hub and tracks each response. Results stay until the next term's have arrived. */
export function useProductSearch(rawTerm: string) {
  const searchTerm = rawTerm.replace(/\s+/g, ' ').trim();
  const hubId = useAppSelector(selectHubId);
  const lookupProduct = useInventoryLookupFn();

  const trackSearch = (response: SearchProductsQuery) => {
    if (!searchTerm) return;
    const results = mapResponse(response, lookupProduct);
    AnalyticsService.trackSearchTriggered(
      {
        'Search Term': searchTerm.toLowerCase(),
        'Number of Results': results.length,
        'Query Id': response.searchProducts?.queryId ?? '',
      },
      mapProductsToSkus(results),
      results.map(({ locationAttributes }) => locationAttributes ?? {}),
    );
  };
  const { data, loading, error, refetch } = useQuery(SearchProductsDocument, {
    variables: { hubId, searchTerm },
    skip: !searchTerm,
    fetchPolicy: 'cache-and-network',
    onCompleted: trackSearch,
  });

  // The response is kept, not its products, so that prices and stock follow the store.
  const [lastResponse, setLastResponse] = useState<SearchProductsQuery>();
  const latest = loading ? lastResponse : data;
  const response = searchTerm ? latest : undefined;
  if (response !== lastResponse) setLastResponse(response);

  return {
    searchResults: mapResponse(response, lookupProduct),
    searchQueryId: response?.searchProducts?.queryId ?? '',
    isLoading: loading,
    error,
    retry: () => ignoreFailure(refetch()),
  };
}
