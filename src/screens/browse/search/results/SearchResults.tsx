import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { InventoryProduct, LocationAttributes } from '@/api/parsers/products/productRecords';
import { ScreenStyles } from '@/navigation/tabBarLayout';
import { IS_IOS } from '@/platform/constants';
import {
  AD_LABEL,
  LocalizedProductCardContainer,
  WHOLE_SCREEN,
  WaitForCatalogue,
  useImpressions,
  useKeptPlaces,
} from '@/screens/product';
import {
  LAYOUTS,
  LoadingView,
  ProductCardPlaceholder,
  SEARCH_BAR_HEIGHT,
  generateTestID,
} from '@/ui';
import { Styles, WINDOW_WIDTH, vp } from '@/ui/theme';
import {
  EmptySearchListComponent,
  type EmptySearchListComponentProps,
} from '../empty/EmptySearchListComponent';
import { ProductRequestWidget } from '../ProductRequestWidget';

const COLUMNS = 3;
const CELL_MARGIN = vp(3);
const ROW_WIDTH = COLUMNS * (vp(109) + 2 * CELL_MARGIN);
const NO_RESULTS: InventoryProduct[] = [];

interface SearchResultsProps extends EmptySearchListComponentProps {
  shownTerm: string;
  searchResults: InventoryProduct[];
  searchQueryId: string;
  isLoading: boolean;
  isSkeletonVisible: boolean;
  /** Whether there are no products yet to find. */
  needsCatalogue: boolean;
  handleError: (error: unknown) => void;
  onItemViewedCallback: (
    sku: string,
    queryId: string,
    index: number,
    locations: LocationAttributes[],
  ) => void;
}

export function SearchResults({
  shownTerm,
  isSkeletonVisible,
  needsCatalogue,
  handleError,
  searchResults,
  ...grid
}: SearchResultsProps) {
  useEffect(() => {
    if (grid.error) handleError(grid.error);
  }, [grid.error, handleError]);

  if (needsCatalogue) {
    return (
      <WaitForCatalogue>
        <SearchPlaceholders />
      </WaitForCatalogue>
    );
  }
  if (isSkeletonVisible) return <SearchPlaceholders />;
  // Another term's results start at the top.
  return <ResultsGrid key={shownTerm} {...grid} searchResults={searchResults} />;
}

function ResultsGrid({
  searchResults,
  searchQueryId,
  isLoading,
  onItemViewedCallback,
  showNoResultSuggestions,
  ...passed
}: Omit<SearchResultsProps, 'shownTerm' | 'isSkeletonVisible' | 'needsCatalogue' | 'handleError'>) {
  const kept = useKeptPlaces(searchResults, WHOLE_SCREEN);
  const products = passed.error ? NO_RESULTS : kept;
  const onItemViewed = (product: InventoryProduct, index: number) => {
    const { sku, locationAttributes } = product;
    if (sku) onItemViewedCallback(sku, searchQueryId, index, [{ ...locationAttributes }]);
  };
  const { viewabilityConfig, onViewableItemsChanged } = useImpressions({
    onItemViewed,
    viewabilityConfig: {
      minimumViewTime: 100,
      itemVisiblePercentThreshold: 100,
      waitForInteraction: false,
    },
  });

  return (
    <FlatList
      {...generateTestID('search-results')}
      data={products}
      numColumns={COLUMNS}
      keyExtractor={({ sku }) => sku}
      renderItem={({ item, index }) => (
        <View style={styles.cell}>
          <LocalizedProductCardContainer
            layout={LAYOUTS.SMALL}
            isRemoveButtonHidden
            productData={item}
            locationAttributes={item.locationAttributes}
            tag={item.locationAttributes?.topSortRank ? AD_LABEL : undefined}
            searchQueryId={searchQueryId}
            searchResultPosition={index + 1}
            onPress={passed.onProductCardPress}
          />
        </View>
      )}
      ListEmptyComponent={
        <View {...generateTestID('empty-search-list')}>
          <EmptySearchListComponent
            {...passed}
            showNoResultSuggestions={showNoResultSuggestions && !isLoading}
          />
        </View>
      }
      ListFooterComponent={
        !isLoading && products.length > 0 ? (
          <View style={Styles.marginTop20}>
            <ProductRequestWidget />
          </View>
        ) : undefined
      }
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={onViewableItemsChanged}
      initialNumToRender={3}
      windowSize={5}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      removeClippedSubviews={false}
      showsVerticalScrollIndicator={false}
      columnWrapperStyle={styles.row}
      contentContainerStyle={styles.content}
    />
  );
}

function SearchPlaceholders() {
  return (
    <LoadingView style={styles.placeholders}>
      {Array.from({ length: 3 * COLUMNS }, (_, index) => (
        <ProductCardPlaceholder key={index} style={styles.placeholder} />
      ))}
    </LoadingView>
  );
}

const cell = { marginTop: 12, marginHorizontal: CELL_MARGIN };

const styles = StyleSheet.create({
  content: {
    paddingBottom:
      ScreenStyles.tabBarBottomScreenPadding.paddingBottom +
      SEARCH_BAR_HEIGHT +
      vp(IS_IOS ? 40 : 30),
  },
  row: { marginLeft: (WINDOW_WIDTH - ROW_WIDTH) / 2 },
  cell,
  placeholders: { ...Styles.row, flexWrap: 'wrap', justifyContent: 'center', width: WINDOW_WIDTH },
  placeholder: { ...cell, marginRight: CELL_MARGIN, marginBottom: 0 },
});
