import { useEffect } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { getCampaignTrackingData } from '@/catalog/editorials/campaignTracking';
import { selectCampaignsScreenData } from '@/catalog/editorials/editorialsSelectors';
import { clearActiveOrderEditorialsState } from '@/catalog/editorials/editorialsSlice';
import { fetchActiveOrderEditorials } from '@/catalog/editorials/fetchActiveOrderEditorials';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import { openUrl } from '@/navigation/openUrl';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { getState, useAppDispatch } from '@/state/access';

export function openCampaignLink(id: string, rowIndex?: number, position?: number): void {
  const campaign = selectCampaignsScreenData(getState())[id];
  if (campaign?.containerType !== WidgetTypes.DEEPLINK || !campaign.deeplinkUrl) return;
  const { trackingData, locationAttributes, skus } = getCampaignTrackingData(
    campaign,
    rowIndex,
    position,
  );
  if (trackingData) {
    runAfterInteractions(() =>
      AnalyticsService.trackCampaignClicked(trackingData, locationAttributes, skus),
    );
  }
  void openUrl(campaign.deeplinkUrl);
}

/** Keeps the order screen's campaigns in the store while mounted. */
export function useActiveOrderCampaigns(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    void dispatch(fetchActiveOrderEditorials());
    return () => void dispatch(clearActiveOrderEditorialsState());
  }, [dispatch]);
}
