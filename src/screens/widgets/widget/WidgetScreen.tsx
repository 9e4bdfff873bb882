import { useEffect, useEffectEvent, useState } from 'react';
import {
  selectContainerByEditorialId,
  selectEditorialGroupsDataLoading,
  selectHiddenCampaigns,
  selectIsCampaignScheduled,
  selectIsRankingCampaign,
} from '@/catalog/editorials/editorialsSelectors';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useAppSelector } from '@/state/access';
import { useNavigateToWidget } from '../useNavigateToWidget';
import { CampaignContent } from './CampaignContent';
import { CampaignListContent } from './CampaignListContent';
import { CampaignShareButton } from './parts/CampaignShareButton';
import { useCampaignRecord } from './useCampaignProducts';
import { useSheetActions, useSheetViewedEvent } from './useSheetActions';

/** The sheet of one campaign, or of all campaigns of a feed row. */
export function WidgetScreen() {
  const {
    id = '',
    editorialId = '',
    campaignTrackerArgs,
    ...params
  } = useRouteParams<'WidgetScreen'>();
  const campaign = useCampaignRecord(id);
  const containerType = params.containerType ?? campaign?.containerType;
  const isCampaignList = containerType === WidgetTypes.EDITORIAL;
  const isRanking = useAppSelector((state) => selectIsRankingCampaign(state, id));
  const { close, openProduct, openCart } = useSheetActions(campaignTrackerArgs);
  const openCampaign = useNavigateToWidget();
  useSheetViewedEvent(campaignTrackerArgs);
  const hasEnded = useHasCampaignEnded(id);
  const hasRow = useAppSelector((state) =>
    Boolean(selectContainerByEditorialId(state, editorialId)),
  );
  useCloseWhenMissing(isCampaignList ? !hasRow : !campaign || hasEnded);

  const closing = { onBottomSheetClose: close, onGoBack: close };
  if (isCampaignList) {
    return (
      <CampaignListContent {...closing} editorialId={editorialId} onPressCampaign={openCampaign} />
    );
  }
  return (
    <CampaignContent
      {...closing}
      campaign={campaign}
      campaignId={id}
      containerType={containerType}
      isLoading={isRanking}
      onPress={openProduct}
      onCartButtonPress={openCart}
      headerLeftButton={
        <CampaignShareButton campaignId={id} campaignTrackerArgs={campaignTrackerArgs} />
      }
    />
  );
}

/** True once a refreshed schedule has dropped the campaign while its sheet was open. */
function useHasCampaignEnded(id: string): boolean {
  const isScheduled = useAppSelector((state) => selectIsCampaignScheduled(state, id));
  // A link-only campaign leaves the rows just after it is first parsed, but is still running.
  const isHidden = useAppSelector((state) => selectHiddenCampaigns(state)[id] === true);
  const [lastScheduledId, setLastScheduledId] = useState<string>();
  if (isScheduled && lastScheduledId !== id) setLastScheduledId(id);
  return lastScheduledId === id && !isScheduled && !isHidden;
}

/** Waits for the schedules to load: they may still bring the campaign. */
function useCloseWhenMissing(isMissing: boolean): void {
  const areSchedulesLoading = useAppSelector(selectEditorialGroupsDataLoading);
  const closeSheet = useEffectEvent(useCloseSheet());
  useEffect(() => {
    if (isMissing && !areSchedulesLoading) closeSheet();
  }, [isMissing, areSchedulesLoading]);
}
