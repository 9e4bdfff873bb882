import { useEffect, useRef } from 'react';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import { selectDeeplinkContainer } from '@/catalog/editorials/editorialsSelectors';
import { useText } from '@/i18n/useText';
import { CampaignSwimlane } from '@/screens/widgets';
import { useAppSelector } from '@/state/access';
import type { SwimlaneHandle } from '@/ui';
import { openCampaignLink } from './useActiveOrderCampaigns';

/** The lane's row on its screen. */
const ROW_INDEX = 0;

export function DeeplinkCampaignSwimlane() {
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
      index={ROW_INDEX}
      data={container.campaignsWidgetData}
      containerType={container.containerType}
      editorialId={container.editorialId}
      title={container.title}
      expandText={t('See All')}
      onItemPress={(id, position) => openCampaignLink(id, ROW_INDEX, position)}
    />
  );
}
