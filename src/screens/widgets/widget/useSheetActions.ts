import { useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent } from 'react';
import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CardProduct, LocationAttributes } from '@/api/parsers/products/productRecords';
import { useStableCallback } from '@/lib/useStableCallback';
import type { RootStackParamList } from '@/navigation/routes';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { runAfterInteractions } from '@/platform/navigation/interactions';

type Navigation = NativeStackNavigationProp<RootStackParamList>;

/** The ways out of a campaign's sheet. */
export function useSheetActions(campaignTrackerArgs: CampaignTrackerArgs | undefined) {
  const navigation = useNavigation<Navigation>();
  const { key } = useRoute();
  const closeSheet = useCloseSheet();

  const close = () => {
    const hasScreenBelow = navigation.getState().routes[0]?.key !== key;
    if (hasScreenBelow) closeSheet();
    else navigation.navigate('BottomTabNavigator', { screen: 'HomeStack' });
  };

  const openProduct = useStableCallback((product: CardProduct, location?: LocationAttributes) => {
    const inStock = product.quantity ? 1 : 0;
    AnalyticsService.trackProductTileClicked(
      { 'Number of SKUs': inStock, 'Number of SKUs Out of Stock': 1 - inStock },
      [product.sku],
      location && [location],
      campaignTrackerArgs,
    );
    navigation.navigate('ProductDetailsStack', {
      screen: 'ProductDetailsScreen',
      params: { product, location, campaignTrackerArgs },
    });
  });

  const openCart = () => {
    navigation.popToTop();
    navigation.navigate('CartScreen', { campaignTrackerArgs });
  };

  return { close, openProduct, openCart };
}

/** Tracks the sheet's view once, when it has finished sliding in. */
export function useSheetViewedEvent(campaignTrackerArgs: CampaignTrackerArgs | undefined): void {
  const navigation = useNavigation<Navigation>();
  const track = useEffectEvent(() =>
    AnalyticsService.trackForYouBottomSheetViewed(campaignTrackerArgs),
  );
  useEffect(() => {
    const unsubscribe = navigation.addListener('transitionEnd', ({ data }) => {
      if (data.closing) return;
      unsubscribe();
      runAfterInteractions(() => track());
    });
    return unsubscribe;
  }, [navigation]);
}
