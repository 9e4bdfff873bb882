import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { LocationAttributes } from '@/api/parsers/products/productRecords';
import { useText } from '@/i18n/useText';
import { LOG } from '@/state/log/logger';
import type { SearchActions } from '../useSearchActions';
import { SearchResults } from './SearchResults';
import { useProductSearch } from './useProductSearch';

/** A search that ends sooner after the last keystroke leaves the previous results on screen. */
const SKELETON_DELAY_MS = 500;
const MIN_LENGTH_FOR_NO_RESULTS = 2;

interface ProductSearchResultsContainerProps extends SearchActions {
  currentTermToSearch: string;
  /** Grows with each search. */
  searchCount: number;
  timestampFromSearchInput?: number;
  disableWidgetsRecordInteractionOnMount: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

function useHasTypingPaused(lastKeystroke = 0): boolean {
  const [pausedAfter, setPausedAfter] = useState(0);
  useEffect(() => {
    const timer = setTimeout(() => setPausedAfter(lastKeystroke), SKELETON_DELAY_MS);
    return () => clearTimeout(timer);
  }, [lastKeystroke]);
  return pausedAfter === lastKeystroke;
}

const logError = (error: unknown) => LOG.warn('ProductSearchContainer Error', error);

function trackTileViewed(
  sku: string,
  queryId: string,
  index: number,
  locations: LocationAttributes[],
): void {
  AnalyticsService.trackProductTileViewed([sku], locations, undefined, {
    ...(queryId ? { 'Search Query Id': queryId } : {}),
    'Search Result Position': index,
  });
}

export function ProductSearchResultsContainer({
  currentTermToSearch,
  searchCount,
  timestampFromSearchInput,
  containerStyle,
  ...passed
}: ProductSearchResultsContainerProps) {
  const t = useText();
  const hasTypingPaused = useHasTypingPaused(timestampFromSearchInput);
  const { shownTerm, searchResults, searchQueryId, isLoading, needsCatalogue, error, retry } =
    useProductSearch(currentTermToSearch, searchCount);
  return (
    <View style={containerStyle}>
      <SearchResults
        {...passed}
        shownTerm={shownTerm}
        searchResults={searchResults}
        searchQueryId={searchQueryId}
        isLoading={isLoading}
        isSkeletonVisible={isLoading && hasTypingPaused}
        needsCatalogue={needsCatalogue}
        error={error}
        handleError={logError}
        showNoResultSuggestions={currentTermToSearch.length >= MIN_LENGTH_FOR_NO_RESULTS}
        onItemViewedCallback={trackTileViewed}
        noResultsLabel={t("Sorry! We don't have results for that, please try another search term.")}
        onRetry={retry}
        expandSwimlaneLabel={t('See All')}
      />
    </View>
  );
}
