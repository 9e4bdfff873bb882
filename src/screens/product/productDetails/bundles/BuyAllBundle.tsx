import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useIntl } from 'react-intl';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { BundleReward } from '@/api/parsers/bundles/bundleRecords';
import type {
  CampaignProduct,
  CardProduct,
  LocationAttributes,
} from '@/api/parsers/products/productRecords';
import { selectSecondaryProductBundleRequirementsByBundleId } from '@/cart/bundles/bundleSelectors';
import { getFormattedTitle } from '@/cart/bundles/bundleTitles';
import { selectProduct } from '@/catalog/inventorySelectors';
import { useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { LAYOUTS } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { useBundleActivations } from '../../bundles/bundleHooks';
import { BundleTitleContainer } from '../../bundles/BundleTitleContainer';
import LocalizedProductCardContainer from '../../card/LocalizedProductCardContainer';
import useImpressions from '../../impressions/useImpressions';
import { GiftPreviewContainer } from './GiftPreviewContainer';
import { useGroupedRequiredBundleProducts } from './useGroupedRequiredBundleProducts';

export interface BundleProductProps {
  /** The product whose page shows the bundle. */
  sku: string;
  onPressProduct: (product: CardProduct, locationAttributes?: LocationAttributes) => void;
}

interface BuyAllBundleProps extends BundleProductProps {
  bundleId: string;
  reward: BundleReward;
}

/** A bundle of several products: its title, their cards, and its gifts. */
export function BuyAllBundle({ sku, bundleId, reward, onPressProduct }: BuyAllBundleProps) {
  const { locale } = useIntl();
  const route = useRoute();
  const products = useGroupedRequiredBundleProducts({ sku });
  const activations = useBundleActivations(bundleId);
  const hasSecondaryItems = useAppSelector((state) =>
    Boolean(selectSecondaryProductBundleRequirementsByBundleId(state, bundleId)),
  );

  const params: { location?: LocationAttributes } | undefined = route.params;
  const getLocation = (product: CampaignProduct) => ({
    ...product.locationAttributes,
    sourceScreen: route.name,
    bundleId,
    // The page's own product keeps the attribution with which the page was opened.
    ...(product.sku === sku && params?.location),
  });
  const onItemViewed = (product: CampaignProduct) =>
    AnalyticsService.trackProductTileViewed([product.sku], [getLocation(product)]);
  const { viewabilityConfigCallbackPairs } = useImpressions({
    onItemViewed,
    viewabilityConfig: { waitForInteraction: false },
  });

  return (
    <View style={styles.stack}>
      <View style={hasSecondaryItems ? styles.stack : styles.titleBesideButton}>
        <Text style={[Typography.subtitle1, !hasSecondaryItems && Styles.flex1]}>
          {getFormattedTitle(locale, reward.titleElements, true)}
        </Text>
        <BundleTitleContainer bundleId={bundleId} hideTitle={!hasSecondaryItems} />
      </View>
      <FlatList
        data={products}
        scrollEnabled={false}
        keyExtractor={(product) => product.sku}
        ItemSeparatorComponent={CardGap}
        viewabilityConfigCallbackPairs={viewabilityConfigCallbackPairs.current}
        renderItem={({ item }) => (
          <LocalizedProductCardContainer
            layout={LAYOUTS.HORIZONTAL}
            productData={item}
            locationAttributes={getLocation(item)}
            onPress={onPressProduct}
            isRemoveButtonHidden
            hideBundleIndicationLabel
            preventQuantityAdjustment={hasSecondaryItems}
            style={Styles.fullWidth}
          />
        )}
      />
      {reward.rewards.gifts.map((gift, index) => (
        <Gift
          key={`${gift.sku}_${index}`}
          gift={gift}
          activations={activations}
          onPressProduct={onPressProduct}
        />
      ))}
    </View>
  );
}

const CardGap = () => <View style={styles.cardGap} />;

interface GiftProps extends Pick<BundleProductProps, 'onPressProduct'> {
  gift: BundleReward['rewards']['gifts'][number];
  activations: number;
}

function Gift({ gift, activations, onPressProduct }: GiftProps) {
  const product = useAppSelector((state) => selectProduct(state, gift.sku));
  useEffect(() => {
    if (product) return;
    LOG.warn(
      `BundleDetailsContainer found bundle with unfulfillable gift. Gift: ${JSON.stringify(gift)}. Product: ${JSON.stringify(product)}`,
    );
  }, [gift, product]);
  if (!product) return null;
  return (
    <GiftPreviewContainer
      product={product}
      giftQuantity={gift.quantity * activations}
      onPressProduct={onPressProduct}
    />
  );
}

const styles = StyleSheet.create({
  stack: { gap: vp(8) },
  cardGap: { height: vp(8) },
  titleBesideButton: { ...Styles.rowCenterItems, minHeight: vp(34), gap: vp(12) },
});
