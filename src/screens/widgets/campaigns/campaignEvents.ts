import { AnalyticsService } from '@/analytics/AnalyticsService';
import {
  getCampaignTrackingData,
  type TrackedCampaign,
} from '@/catalog/editorials/campaignTracking';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import type { WidgetPressHandler } from '../useNavigateToWidget';

/** How a row reports a press on one of its campaigns. */
export type CampaignPressHandler = (id: string, position?: number, rowIndex?: number) => void;

/** Sends "Campaign Viewed" and returns its tracking data; undefined when there is none to send. */
export function trackCampaignView(campaign: TrackedCampaign, rowIndex?: number, position?: number) {
  const { trackingData, locationAttributes, skus } = getCampaignTrackingData(
    campaign,
    rowIndex,
    position,
  );
  if (!trackingData) return undefined;
  AnalyticsService.trackCampaignViewed(trackingData, locationAttributes, skus);
  return trackingData;
}

/** Calls `onPress` with the campaign and the tracking data of the place where it was pressed. */
export function pressCampaign(
  onPress: WidgetPressHandler,
  campaign: CampaignWidgetData,
  rowIndex?: number,
  position?: number,
): void {
  const { trackingData, locationAttributes, skus } = getCampaignTrackingData(
    campaign,
    rowIndex,
    position,
  );
  onPress(campaign, trackingData ?? undefined, locationAttributes, skus);
}
