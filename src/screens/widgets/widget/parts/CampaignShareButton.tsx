import { memo } from 'react';
import type { CampaignTrackerArgs } from '@/analytics/analyticsOperations';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { useCampaignShareContent } from '@/screens/account/shareContent';
import { LOG } from '@/state/log/logger';
import { IconShareButton } from '@/ui';

interface CampaignShareButtonProps {
  campaignId: string;
  campaignTrackerArgs?: CampaignTrackerArgs;
}

export const CampaignShareButton = memo(function CampaignShareButton({
  campaignId,
  campaignTrackerArgs: campaign = {},
}: CampaignShareButtonProps) {
  return (
    <IconShareButton
      content={useCampaignShareContent(campaignId)}
      onPress={() =>
        runAfterInteractions(() => AnalyticsService.trackShareCampaignClicked(campaign))
      }
      onShared={(destination) =>
        runAfterInteractions(() => AnalyticsService.trackSharedCampaign(campaign, destination))
      }
      onDismissedSharing={() =>
        runAfterInteractions(() => AnalyticsService.trackDismissedSharingCampaign(campaign))
      }
      onSharedError={(error) => LOG.warn('ShareButton error: ', error)}
    />
  );
});
