import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import {
  selectCartLocations,
  selectCartProducts,
  selectCartSKUsWithDupes,
} from '@/cart/cartSelectors';
import { sendWaitingTaps } from '@/cart/waitingTaps';
import { fetchSponsoredProductsForCart } from '@/catalog/sponsored/fetchSponsoredProducts';
import { PredictionAlgorithms } from '@/catalog/useRecommendedProducts';
import { getState, useAppDispatch } from '@/state/access';
import type { OrderRequest } from './useCartScreenModals';

const RECOMMENDATIONS_INTERVAL_MS = 3_600_000;

/** Tracks "Continue to Checkout" and requests the order for the cart as it is now. */
export function trackAndRequestOrder(request: OrderRequest, campaign?: CampaignTrackerArgs): void {
  sendWaitingTaps();
  const state = getState();
  AnalyticsService.trackContinueToCheckout(
    selectCartSKUsWithDupes(state),
    selectCartLocations(state),
    campaign,
  );
  request(selectCartProducts(state));
}

/** The cart's "Continue": shows the recommendations at most once an hour, else requests the order. */
export function useContinueToCheckout(
  request: OrderRequest,
  campaignTrackerArgs?: CampaignTrackerArgs,
) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const lastOpenedAt = useRef(-Infinity);
  return (recommendedProducts: InventoryProduct[]) => {
    // The second tap of a double tap can arrive before the recommendations cover the button.
    if (!navigation.isFocused()) return;
    const isRecent = Date.now() - lastOpenedAt.current < RECOMMENDATIONS_INTERVAL_MS;
    if (isRecent || recommendedProducts.length === 0) {
      trackAndRequestOrder(request, campaignTrackerArgs);
      return;
    }
    lastOpenedAt.current = Date.now();
    dispatch(fetchSponsoredProductsForCart());
    navigation.navigate('CartRecommendedProductsScreen', {
      recommendedProducts,
      campaignTrackerArgs,
      recommendationsAlgorithmModel: PredictionAlgorithms.DidYouForgetSomething,
    });
  };
}
