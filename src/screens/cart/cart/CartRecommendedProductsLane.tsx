import { useRef } from 'react';
import { View } from 'react-native';
import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useCartRecommendedProducts } from '@/cart/useCartRecommendedProducts';
import { useText } from '@/i18n/useText';
import { AD_LABEL, ProductCardsSwimlane, type ProductLaneHandle } from '@/screens/product';
import { trackCampaignView } from '@/screens/widgets';
import { InViewPort } from '@/ui';
import { Styles, Typography } from '@/ui/theme';
import { cartMessages } from '../messages';
import { recommendationsCampaign } from '../recommendationsCampaign';
import { useOpenCartProduct } from '../useOpenCartProduct';

const campaign = recommendationsCampaign();

interface CartRecommendedProductsLaneProps {
  /** The number of entries above the lane. */
  rowNumber: number;
  campaignTrackerArgs?: CampaignTrackerArgs;
}

/** "Did you forget something?" at the end of the cart; tracked each time it comes into view. */
export function CartRecommendedProductsLane({
  rowNumber,
  campaignTrackerArgs,
}: CartRecommendedProductsLaneProps) {
  const t = useText();
  const lane = useRef<ProductLaneHandle>(null);
  const { products, isWaitingForAds } = useCartRecommendedProducts();
  const openProduct = useOpenCartProduct({ ...campaignTrackerArgs, ...campaign });

  const trackView = (isInView: boolean) => {
    if (!isInView || products.length === 0) return;
    const trackingData = trackCampaignView({ ...campaign, products }, rowNumber);
    const shown = lane.current?.getData() ?? [];
    for (const index of lane.current?.getVisibleIndices() ?? []) {
      const { sku, locationAttributes = {} } = shown[index] ?? {};
      if (sku) AnalyticsService.trackProductTileViewed([sku], [locationAttributes], trackingData);
    }
  };

  return (
    <View style={Styles.marginTop16}>
      <InViewPort onChange={trackView}>
        <ProductCardsSwimlane
          ref={lane}
          id={campaign.campaignId}
          containerType={campaign.containerType}
          campaignType={campaign.campaignType}
          title={t(cartMessages.recommendationsTitle)}
          titleStyle={Typography.hero3}
          isExpandTextShown={false}
          data={products}
          isWaitingForAds={isWaitingForAds}
          topSortEnabled
          adProductLabel={AD_LABEL}
          onPressItem={openProduct}
        />
      </InViewPort>
    </View>
  );
}
