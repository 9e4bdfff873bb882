import { useEffect, useRef } from 'react';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import { selectDeeplinkContainer } from '@/catalog/editorials/editorialsSelectors';
import { useText } from '@/i18n/useText';
import { CampaignSwimlane } from '@/screens/widgets';
import { useAppSelector } from '@/state/access';
import type { SwimlaneHandle } from '@/ui';
import type { BannerPressHandler } from './useActiveOrderCampaigns';

interface DeeplinkCampaignSwimlaneProps {
  /** The lane's row on its screen. */
  index: number;
  onItemPress: BannerPressHandler;
}

export function DeeplinkCampaignSwimlane({ index, onItemPress }: DeeplinkCampaignSwimlaneProps) {
  const t = useText();
  const container = useAppSelector(selectDeeplinkContainer);
  const lane = useRef<SwimlaneHandle<CampaignWidgetData>>(null);
  // Impressions wait for an interaction, but the first banners are seen without one.
  useEffect(() => {
    if (container) lane.current?.recordInteraction();
  }, [container]);

  if (!container) return null;
  return (
    <CampaignSwimlane
      ref={lane}
      shape="banner-large"
      index={index}
      data={container.campaignsWidgetData}
      containerType={container.containerType}
      editorialId={container.editorialId}
      title={container.title}
      expandText={t('See All')}
      onItemPress={(id, position) => onItemPress(id, index, position)}
    />
  );
}
