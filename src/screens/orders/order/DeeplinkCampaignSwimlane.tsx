import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import {
  selectActiveOrderEditorialsLoading,
  selectDeeplinkContainer,
} from '@/catalog/editorials/editorialsSelectors';
import { CampaignSwimlane } from '@/screens/widgets';
import { useAppSelector } from '@/state/access';
import { LARGE_BANNER_HEIGHT, type SwimlaneHandle } from '@/ui';
import { vp } from '@/ui/theme';
import { openCampaignLink } from './useActiveOrderCampaigns';

/** The lane's row on its screen. */
const ROW_INDEX = 0;

export function DeeplinkCampaignSwimlane() {
  const container = useAppSelector(selectDeeplinkContainer);
  const isLoading = useAppSelector(selectActiveOrderEditorialsLoading);
  const lane = useRef<SwimlaneHandle<CampaignWidgetData>>(null);
  // Impressions wait for an interaction, but the first banners are seen without one.
  useEffect(() => {
    if (container) lane.current?.recordInteraction();
  }, [container]);

  // The lane must not push the order down under the customer's finger when it arrives.
  if (!container) return isLoading ? <View style={styles.room} /> : null;
  return (
    <CampaignSwimlane
      ref={lane}
      shape="banner-large"
      index={ROW_INDEX}
      data={container.campaignsWidgetData}
      containerType={container.containerType}
      editorialId={container.editorialId}
      title={container.title}
      onItemPress={(id, position) => openCampaignLink(id, ROW_INDEX, position)}
    />
  );
}

/** A lane's title stands above its banners. */
const styles = StyleSheet.create({ room: { height: LARGE_BANNER_HEIGHT + vp(35) } });
