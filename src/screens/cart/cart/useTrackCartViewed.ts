import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { shallowEqual } from 'react-redux';
import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { selectCartLocations, selectCartSKUsWithDupes } from '@/cart/cartSelectors';
import { selectCartTotalValue } from '@/cart/cartTotalSelectors';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { getState, useAppSelector } from '@/state/access';

/** Tracks a view when the cart gains focus, and whenever its units change while it has it. */
export function useTrackCartViewed(campaignTrackerArgs?: CampaignTrackerArgs): void {
  const isFocused = useIsFocused();
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  // Compared by value: each server response replaces the cart with an equal one.
  const skusWithDupes = useAppSelector(selectCartSKUsWithDupes, shallowEqual);

  const track = useEffectEvent((skus: string[]) => {
    const orderValue = Number(selectCartTotalValue(getState()).toFixed(2));
    AnalyticsService.trackCartScreenViewed(
      { 'Number of SKUs': skus.length, 'Order Value': orderValue },
      skus,
      { ...campaignTrackerArgs },
      selectCartLocations(getState()),
    );
  });
  useEffect(() => {
    if (isFocused && isInventoryLoaded) track(skusWithDupes);
  }, [isFocused, isInventoryLoaded, skusWithDupes]);
}
