import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { clamp } from 'es-toolkit/math/clamp';
import { useEffect, useEffectEvent, useState } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useSingleProductQuery } from '@/api/operations.generated';
import { parseAndValidateAdditionalProductDetails } from '@/api/parsers/products/productDetails';
import type { CardProduct, LocationAttributes } from '@/api/parsers/products/productRecords';
import { selectQuantityFromBundleRewardsFromSku } from '@/cart/bundles/bundleSelectors';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import {
  selectIsInventoryLoaded,
  selectIsProductUnavailable,
  selectProduct,
} from '@/catalog/inventorySelectors';
import { useText } from '@/i18n/useText';
import { useStableCallback } from '@/lib/useStableCallback';
import type { ProductDetailsParamList } from '@/navigation/routes';
import { useRouteParams } from '@/navigation/useRouteParams';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { useAppSelector } from '@/state/access';
import { selectHubId } from '@/state/hub/hubSelectors';
import {
  FlatListModalWrapper,
  type FlatListModalWrapperProps,
  LoadedContent,
  generateTestID,
} from '@/ui';
import { WINDOW_HEIGHT, vp } from '@/ui/theme';
import { isSoldOut } from '../card/productStock';
import { DEFAULT_VIEWABILITY, type ViewChange } from '../impressions/useImpressions';
import { BundleDetailsContainer } from './bundles/BundleDetailsContainer';
import { DescriptionRoom, ProductDescription } from './ProductDescription';
import { ProductDisclaimer } from './ProductDisclaimer';
import { ProductImages } from './ProductImages';
import { PurchaseInfo } from './PurchaseInfo';
import {
  RecommendedProductsContainer,
  SimilarProductsContainer,
} from './RecommendedProductsContainer';
import { useLaneTracker } from './useLaneTracker';

const { SIMILAR_PRODUCTS, RECOMMENDED_PRODUCTS } = WidgetTypes;

/** Analytics numbers the lanes by their place in this list. */
const ROWS = [
  'Purchase Info',
  'Bundle Info',
  'Product Info',
  'Similar Products',
  'Recommended Products',
] as const;
type Row = (typeof ROWS)[number];

type SheetProps = Pick<
  FlatListModalWrapperProps<Row>,
  | 'onClose'
  | 'onGoBack'
  | 'onCartButtonPress'
  | 'isHeaderTransparent'
  | 'showBackButton'
  | 'headerAnimThreshold'
  | 'headerTitle'
  | 'bottomPadding'
>;

/** Shows the record that it was opened with at once; details and lanes fill in as they arrive. */
export function ProductDetailsScreen(sheet: SheetProps) {
  const navigation = useNavigation<NativeStackNavigationProp<ProductDetailsParamList>>();
  const {
    product: opened,
    location = {},
    campaignTrackerArgs,
  } = useRouteParams<'ProductDetailsScreen'>();
  const { sku } = opened;
  const t = useText();
  const product = useAppSelector((state) => selectProduct(state, sku)) ?? opened;
  const isOutOfStock = useAppSelector((state) =>
    isSoldOut(product, selectQuantityFromBundleRewardsFromSku(state, sku)),
  );
  const isUnavailable = useAppSelector(
    (state) => selectIsInventoryLoaded(state) && selectIsProductUnavailable(state, sku),
  );
  const hubId = useAppSelector(selectHubId);
  const { data, loading, refetch } = useSingleProductQuery({
    variables: { sku, hubId },
    fetchPolicy: 'no-cache',
  });
  const details = parseAndValidateAdditionalProductDetails(data?.products?.[0]);

  const trackView = useEffectEvent(() =>
    AnalyticsService.trackProductDetailPageViewed([sku], [location], campaignTrackerArgs),
  );
  useEffect(() => runAfterInteractions(trackView), []);

  // State, not a ref: on Android the sheet mounts its list a frame later.
  const [list, setList] = useState<FlatList<Row> | null>(null);
  useEffect(() => runAfterInteractions(() => list?.recordInteraction()), [list]);

  const similar = useLaneTracker(SIMILAR_PRODUCTS, ROWS.indexOf('Similar Products'));
  const recommended = useLaneTracker(RECOMMENDED_PRODUCTS, ROWS.indexOf('Recommended Products'));
  const noteSeenLanes = useStableCallback(({ changed }: { changed: ViewChange<Row>[] }) => {
    for (const { item, isViewable } of changed) {
      if (isViewable && item === 'Similar Products') similar.onSeen();
      if (isViewable && item === 'Recommended Products') recommended.onSeen();
    }
  });

  const pushProduct = useStableCallback((next: CardProduct, from?: LocationAttributes) => {
    // The second tap of a double tap must not push a second page.
    if (!navigation.isFocused()) return;
    const soldOut = next.quantity === 0 ? 1 : 0;
    AnalyticsService.trackProductTileClicked(
      { 'Number of SKUs': 1 - soldOut, 'Number of SKUs Out of Stock': soldOut },
      [next.sku],
      [from ?? {}],
      { ...campaignTrackerArgs },
    );
    navigation.push('ProductDetailsScreen', { product: next, location: from });
  });

  const lane = { sku: [sku], topSortEnabled: true, onPressItem: pushProduct };
  const rows = {
    'Purchase Info': (
      <PurchaseInfo
        product={product}
        location={location}
        loyaltyPoints={details?.loyaltyPoints}
        isOutOfStock={isOutOfStock || isUnavailable}
      />
    ),
    'Bundle Info': <BundleDetailsContainer sku={sku} onPressProduct={pushProduct} />,
    'Product Info': (
      <DescriptionRoom isLoading={loading}>
        <LoadedContent
          isEmpty={!data}
          isLoading={loading}
          loader={null}
          onRetry={() => void refetch()}
        >
          <ProductDescription details={details} />
        </LoadedContent>
      </DescriptionRoom>
    ),
    'Similar Products': (
      <View {...generateTestID('similar-products-pdp')} style={styles.lane}>
        <SimilarProductsContainer
          {...lane}
          {...similar.laneProps}
          swimlaneId={`${SIMILAR_PRODUCTS}-${sku}`}
        />
      </View>
    ),
    'Recommended Products': (
      <View {...generateTestID('recommended-products-pdp')} style={styles.lane}>
        <RecommendedProductsContainer
          {...lane}
          {...recommended.laneProps}
          swimlaneId={`${RECOMMENDED_PRODUCTS}-${sku}`}
          title={t('Often Bought With')}
          productCardTestIDSuffix="-recommended-products"
        />
      </View>
    ),
  };

  return (
    <FlatListModalWrapper<Row>
      {...sheet}
      ref={setList}
      fullScreen
      removeDefaultPadding
      cartButtonStyle={styles.cartButton}
      data={ROWS}
      renderItem={({ item }) => rows[item]}
      ListHeaderComponent={
        <ProductImages
          product={product}
          imageUrls={details?.imageUrls}
          isOutOfStock={isOutOfStock}
          isUnavailable={isUnavailable}
        />
      }
      ListFooterComponent={ProductDisclaimer}
      viewabilityConfig={DEFAULT_VIEWABILITY}
      onViewableItemsChanged={noteSeenLanes}
    />
  );
}

const styles = StyleSheet.create({
  lane: { marginBottom: vp(15) },
  // Between the steppers of a deal's first two products, which are further up on a tall phone.
  cartButton: { bottom: clamp(WINDOW_HEIGHT - vp(758), vp(54), vp(90)) },
});
