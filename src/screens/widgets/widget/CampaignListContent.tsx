import { StyleSheet, View } from 'react-native';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import { selectContainerByEditorialId } from '@/catalog/editorials/editorialsSelectors';
import { getWidgetShape } from '@/catalog/editorials/widgetTypes';
import { AD_LABEL, useImpressions } from '@/screens/product';
import { useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { FlatListModalWrapper, LARGE_BANNER_HEIGHT, SMALL_BANNER_HEIGHT } from '@/ui';
import { vp } from '@/ui/theme';
import {
  type CampaignPressHandler,
  pressCampaign,
  trackCampaignView,
} from '../campaigns/campaignEvents';
import { CampaignItem } from '../campaigns/CampaignItem';
import type { WidgetPressHandler } from '../useNavigateToWidget';
import type { SheetFrame } from './contentProps';

const ROW_MARGIN = vp(8);
const rowHeights: Partial<Record<string, number>> = {
  'banner-large': LARGE_BANNER_HEIGHT + 2 * ROW_MARGIN,
  'banner-small': SMALL_BANNER_HEIGHT + 2 * ROW_MARGIN,
};

interface CampaignListContentProps extends Pick<SheetFrame, 'onBottomSheetClose' | 'onGoBack'> {
  editorialId: string;
  onPressCampaign: WidgetPressHandler;
}

/** The sheet behind a row's "See All": its campaigns, one under the other. */
export function CampaignListContent({
  editorialId,
  onPressCampaign,
  onBottomSheetClose,
  onGoBack,
}: CampaignListContentProps) {
  const row = useAppSelector((state) => selectContainerByEditorialId(state, editorialId));
  const { title, containerType = '', campaignsWidgetData: campaigns = [] } = row?.container ?? {};
  const shape = getWidgetShape(containerType) ?? 'banner-large';

  const onItemViewed = (campaign: CampaignWidgetData, position: number) => {
    if (trackCampaignView(campaign, row?.containerIndex, position)) return;
    LOG.warn(`Unable to get tracking data for campaign: ${campaign.id} ${containerType}`);
  };
  const { viewabilityConfig, onViewableItemsChanged } = useImpressions({
    onItemViewed,
    viewabilityConfig: { waitForInteraction: false },
  });

  const press: CampaignPressHandler = (id, position) => {
    const campaign = campaigns[position ?? -1] ?? campaigns.find((other) => other.id === id);
    if (campaign) pressCampaign(onPressCampaign, campaign, row?.containerIndex, position);
  };

  return (
    <FlatListModalWrapper
      fullScreen
      headerTitle={title}
      headerAnimThreshold={0}
      onClose={onBottomSheetClose}
      onGoBack={onGoBack}
      data={campaigns}
      contentHeight={rowHeights[shape]}
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={onViewableItemsChanged}
      renderItem={({ item, index }) => (
        <View style={styles.row}>
          <CampaignItem
            item={item}
            index={index}
            shape={shape}
            onPress={press}
            adCampaignTagLabel={AD_LABEL}
            containerStyle={styles.campaign}
          />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: { marginVertical: ROW_MARGIN },
  campaign: { marginRight: 0 },
});
