import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { useTopSortProducts } from '@/catalog/sponsored/useTopSortProducts';
import { useText } from '@/i18n/useText';
import { useDebounced } from '@/lib/useDebounced';
import { useStableCallback } from '@/lib/useStableCallback';
import {
  generateTestID,
  ProductCardsListPlaceholder,
  SMALL_SIZE,
  Swimlane,
  type SwimlaneHandle,
} from '@/ui';
import { Styles } from '@/ui/theme';
import type { CardLayout, ProductPressHandler } from '../card/LocalizedProductCardContainer';
import { useProductImpressions } from '../impressions/useProductImpressions';
import { CARD_GAP, ProductsSwimLaneItem } from './ProductsSwimLaneItem';
import { SwimlanePlaceholder } from './SwimlanePlaceholder';
import { useKeptPlaces } from './useKeptPlaces';

const SCROLL_REPORT_DELAY_MS = 2000;
const NO_PRODUCTS: InventoryProduct[] = [];
const CARD_STEP = SMALL_SIZE.width + CARD_GAP;

export type ProductLaneHandle = SwimlaneHandle<InventoryProduct>;

export interface ProductCardsSwimlaneProps<EditorialItem = unknown> {
  /** Empty while the lane shows its skeleton or has no products. */
  ref?: Ref<ProductLaneHandle>;
  /** The lane's campaign; also the key of its sponsored products. */
  id?: string;
  title?: string;
  expandText?: string;
  isExpandTextShown?: boolean;
  data?: InventoryProduct[];
  loading?: boolean;
  /** Whether the lane still shows its skeleton, for the ads to be in front. */
  isWaitingForAds?: boolean;
  onPressItem?: ProductPressHandler;
  /** Has the shape of a feed row's press handler; "See All" has no position in the row. */
  onExpandPress?: (id: string, position: undefined, index: number) => void;
  /** The tag of sponsored cards. */
  adProductLabel?: string;
  containerType?: string;
  campaignType?: string;
  /** The lane's row in its owner's list. */
  index?: number;
  cardSize?: CardLayout;
  titleStyle?: StyleProp<TextStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  topSortEnabled?: boolean;
  enableVondRecSort?: boolean;
  productCardTestIDSuffix?: string;
  editorialItem?: EditorialItem;
  /** Whether a skeleton hides the lane, so that its cards may still change places. */
  isCovered?: () => boolean;
  /** Called once the lane's sponsored products are known. */
  onWidgetViewed?: (editorialItem: EditorialItem, index: number, hasTopsortData: true) => void;
}

/** A titled lane of product cards, sponsored ones first unless they are late, that reports its views and scrolls. */
export function ProductCardsSwimlane<EditorialItem>({
  ref,
  id,
  title,
  expandText,
  isExpandTextShown = true,
  data = NO_PRODUCTS,
  loading = false,
  isWaitingForAds = false,
  onPressItem,
  onExpandPress,
  adProductLabel,
  containerType,
  campaignType,
  index = 0,
  cardSize,
  titleStyle,
  contentContainerStyle,
  topSortEnabled,
  enableVondRecSort,
  productCardTestIDSuffix,
  editorialItem,
  isCovered,
  onWidgetViewed,
}: ProductCardsSwimlaneProps<EditorialItem>) {
  const t = useText();
  const campaign = { containerType, campaignId: id };
  const { products: sorted, hasTopsortData } = useTopSortProducts(
    id ?? '',
    data,
    topSortEnabled,
    enableVondRecSort,
  );
  const lane = useRef<ProductLaneHandle>(null);
  useImperativeHandle(ref, () => lane.current as ProductLaneHandle);
  const products = useKeptPlaces(sorted, lane, () => isWaitingForAds || Boolean(isCovered?.()));
  const { viewabilityConfigCallbackPairs } = useProductImpressions({ ...campaign, title });

  const reportWidgetViewed = useEffectEvent((item: EditorialItem, row: number) =>
    onWidgetViewed?.(item, row, true),
  );
  useEffect(() => {
    if (hasTopsortData && editorialItem) reportWidgetViewed(editorialItem, index);
  }, [hasTopsortData, editorialItem, index]);

  const reportScroll = useDebounced(
    (scrolled: CampaignTrackerArgs) => AnalyticsService.trackSwimlaneScroll(scrolled),
    SCROLL_REPORT_DELAY_MS,
  );
  // Stable, so that an owner's new handler does not render every card again.
  const pressCard = useStableCallback<Parameters<ProductPressHandler>, void>((product, location) =>
    onPressItem?.(product, location),
  );
  const expand = () => {
    AnalyticsService.trackViewMoreCampaignClicked(campaign);
    onExpandPress?.(id ?? '', undefined, index);
  };

  if (loading) return <ProductCardsListPlaceholder flexWrap="nowrap" />;
  if (products.length === 0) return null;
  if (isWaitingForAds) return <SwimlanePlaceholder cardSize={cardSize} titleStyle={titleStyle} />;

  const expandLabel = expandText ?? t('See All');
  return (
    <Swimlane
      {...generateTestID(`campaign-swimlane-${containerType}`)}
      ref={lane}
      title={title}
      titleStyle={titleStyle}
      expandText={isExpandTextShown ? expandLabel : ''}
      onExpandPress={onExpandPress && expand}
      contentContainerStyle={[Styles.paddingStart16, contentContainerStyle]}
      data={products}
      keyExtractor={({ sku }, position) => {
        // Earlier purchases may name a sku twice.
        const isFirst = products.findIndex((product) => product.sku === sku) === position;
        return sku && isFirst ? sku : `${sku}_${position}`;
      }}
      renderItem={({ item }) => (
        <ProductsSwimLaneItem
          product={item}
          layout={cardSize}
          adProductLabel={adProductLabel}
          containerType={containerType}
          campaignId={id}
          campaignType={campaignType}
          productCardTestIDSuffix={productCardTestIDSuffix}
          onPress={pressCard}
        />
      )}
      itemWidth={CARD_STEP}
      // Without it, cards that are measured while they are out of view are never reported as seen.
      getItemLayout={(_, position) => ({
        length: CARD_STEP,
        offset: Styles.paddingStart16.paddingStart + CARD_STEP * position,
        index: position,
      })}
      bounces={false}
      windowSize={3}
      maxToRenderPerBatch={3}
      initialNumToRender={1}
      viewabilityConfigCallbackPairs={viewabilityConfigCallbackPairs.current}
      onScrollPositionChange={() => reportScroll(campaign)}
    />
  );
}
