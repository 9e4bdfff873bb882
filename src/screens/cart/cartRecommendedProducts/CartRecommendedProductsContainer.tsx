import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { selectCartTotalQuantity } from '@/cart/cartSelectors';
import { selectCampaignsScreenData } from '@/catalog/editorials/editorialsSelectors';
import {
  selectCartActiveCampaign,
  selectFetchStatusSponsoredProductsForCart,
  selectIsLoadedSponsoredProductsForCart,
  selectSponsoredProductsForCart,
} from '@/catalog/sponsored/sponsoredProductsSelectors';
import { useText } from '@/i18n/useText';
import { useHeldInSight } from '@/navigation/useHeldInSight';
import { useIsJustOpened } from '@/navigation/useIsJustOpened';
import {
  ProductCardItem,
  ProductCardPlaceholders,
  type ProductPressHandler,
  WHOLE_SCREEN,
  useKeptPlaces,
  useProductImpressions,
} from '@/screens/product';
import { trackCampaignView } from '@/screens/widgets';
import { useAppSelector } from '@/state/access';
import { DeliveryModes } from '@/state/flags/featureFlags';
import { useAvailableDeliveryModeForCurrentAssortment } from '@/state/hub/deliveryModes';
import { selectIsHubClosed } from '@/state/hub/hubSelectors';
import { FlatListModalWrapper, GeneralButton, generateTestID } from '@/ui';
import { Styles, WINDOW_HEIGHT, vp } from '@/ui/theme';
import { cartMessages } from '../messages';
import { recommendationsCampaign } from '../recommendationsCampaign';

const COLUMNS = 3;
const ROW_GAP = vp(3);

interface CartRecommendedProductsContainerProps {
  data: InventoryProduct[];
  recommendationsAlgorithmModel?: string;
  showLoading: boolean;
  /** Whether the cart is being ordered, and takes no changes. */
  isLocked: boolean;
  onProductCardPress: ProductPressHandler;
  onContinueToCheckoutButtonPress: () => void;
  onCartButtonPress: () => void;
  onClose: () => void;
}

/** The sheet's grid: sponsored products first, then the recommended ones. */
export function CartRecommendedProductsContainer({
  data,
  recommendationsAlgorithmModel,
  showLoading,
  isLocked,
  onProductCardPress,
  onContinueToCheckoutButtonPress,
  onCartButtonPress,
  onClose,
}: CartRecommendedProductsContainerProps) {
  const t = useText();
  const isWaitingForAds = useIsWaitingForAds();
  const latestAds = useAppSelector(selectSponsoredProductsForCart);
  // Late ads move no card: they get the places that were theirs when the sheet had just opened.
  const adPlaces = useHeldInSight(
    isWaitingForAds ? COLUMNS : Math.min(latestAds.length, COLUMNS),
    WHOLE_SCREEN,
    { isCovered: useIsJustOpened() },
  );
  // Ads that come in place of earlier ones would turn a card into another product.
  const sponsored = useKeptPlaces(latestAds, WHOLE_SCREEN).slice(0, adPlaces);
  const adCampaign = useAdCampaign();
  const isDisabled = useIsContinueToPaymentDisabled();
  const campaign = recommendationsCampaign(recommendationsAlgorithmModel);
  const { viewabilityConfig, onViewableItemsChanged } = useProductImpressions({
    ...campaign,
    waitForInteraction: false,
  });

  // The last products fill the places for which no ad has come.
  const first = isWaitingForAds ? data.length : data.length - adPlaces + sponsored.length;
  const slots = [...sponsored, ...data.slice(first), ...data.slice(0, first)];

  const renderCard = ({ item }: { item: InventoryProduct }) => {
    const { containerType, campaignId, campaignType } = item.locationAttributes?.auctionId
      ? adCampaign
      : campaign;
    return (
      <View style={[styles.cell, isLocked && Styles.inert]}>
        <ProductCardItem
          data={item}
          {...{ containerType, campaignId, campaignType }}
          onPress={onProductCardPress}
          style={styles.card}
        />
      </View>
    );
  };

  return (
    <FlatListModalWrapper
      fullScreen
      headerTitle={t(cartMessages.recommendationsTitle)}
      headerAnimThreshold={0}
      onClose={onClose}
      numColumns={COLUMNS}
      data={slots}
      renderItem={renderCard}
      ListHeaderComponent={CartRecommendedProductsWidget}
      {...{ viewabilityConfig, onViewableItemsChanged }}
      onCartButtonPress={onCartButtonPress}
      cartButtonStyle={styles.cartButton}
      renderFooter={() => (
        <View {...generateTestID('cart-recommended-products-screen')} style={styles.footer}>
          <GeneralButton
            testID="continue-to-checkout"
            label={t('Continue to payment')}
            disabled={isDisabled}
            shouldShowLoading={showLoading}
            onPress={onContinueToCheckoutButtonPress}
          />
        </View>
      )}
    />
  );
}

/** The campaign that the sheet's ads belong to; only its screen's record has the type. */
function useAdCampaign() {
  const { id = '', containerType } = useAppSelector(selectCartActiveCampaign) ?? {};
  const campaignType = useAppSelector(
    (state) => selectCampaignsScreenData(state)[id]?.campaignType,
  );
  return { containerType, campaignId: id, campaignType };
}

/** Unlike on the cart, the plus assortment's own delivery mode counts here. */
function useIsContinueToPaymentDisabled(): boolean {
  const isEmpty = useAppSelector((state) => selectCartTotalQuantity(state) === 0);
  const isClosed = useAppSelector(selectIsHubClosed);
  const isInstantOnly = useAvailableDeliveryModeForCurrentAssortment() === DeliveryModes.INSTANT;
  return isEmpty || (isInstantOnly && isClosed);
}

function useIsWaitingForAds(): boolean {
  const status = useAppSelector(selectFetchStatusSponsoredProductsForCart);
  const hasEarlier = useAppSelector((state) => selectSponsoredProductsForCart(state).length > 0);
  return status === 'pending' && !hasEarlier;
}

/** Holds the place of the sponsored products while they load, and tracks their campaign. */
function CartRecommendedProductsWidget() {
  const campaign = useAppSelector(selectCartActiveCampaign);
  const isLoaded = useAppSelector(selectIsLoadedSponsoredProductsForCart);
  const isWaiting = useIsWaitingForAds();
  useEffect(() => {
    if (isLoaded && campaign) trackCampaignView(campaign, 0);
  }, [isLoaded, campaign]);
  if (!isWaiting) return null;
  return (
    <ProductCardPlaceholders
      style={styles.placeholders}
      productCartContainerStyle={styles.placeholder}
    />
  );
}

const styles = StyleSheet.create({
  cell: {
    width: `${100 / COLUMNS}%`,
    alignItems: 'center',
    marginTop: vp(6),
    marginBottom: ROW_GAP,
  },
  card: { marginTop: 0, marginBottom: 0, marginHorizontal: 0 },
  placeholders: { marginTop: vp(6), paddingHorizontal: vp(10) },
  placeholder: { marginBottom: ROW_GAP },
  footer: { flex: 1, paddingHorizontal: vp(6) },
  // On a phone on which it would cover a stepper of the second row, above that row's steppers.
  cartButton: {
    bottom: WINDOW_HEIGHT < vp(800) ? Math.max(vp(120), WINDOW_HEIGHT - vp(565)) : vp(120),
  },
});
