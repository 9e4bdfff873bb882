import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CampaignWidgetData, EditorialContainer } from '@/catalog/editorials/editorialRecords';
import { getWidgetShape } from '@/catalog/editorials/widgetTypes';
import { useText } from '@/i18n/useText';
import { AD_LABEL } from '@/screens/product';
import {
  type CampaignPressHandler,
  CampaignSwimlane,
  type WidgetPressHandler,
  pressCampaign,
} from '@/screens/widgets';
import { SMALL_BANNER_HEIGHT, type SwimlaneHandle } from '@/ui';
import { WINDOW_WIDTH } from '@/ui/theme';

interface SmallBannerWidgetWrapperProps {
  ref?: Ref<SwimlaneHandle<CampaignWidgetData>>;
  container: EditorialContainer;
  onWidgetPress: WidgetPressHandler;
  preventTrackOnNavigationFocus?: boolean;
}

/** A category's lane of campaign banners, at the fixed height of its row. */
export function SmallBannerWidgetWrapper({
  ref,
  container: { campaignsWidgetData: campaigns, containerType, editorialId },
  onWidgetPress,
  preventTrackOnNavigationFocus,
}: SmallBannerWidgetWrapperProps) {
  const t = useText();
  const onItemPress: CampaignPressHandler = (campaignId, position, containerIndex) => {
    const campaign = campaigns.find(({ id }) => id === campaignId);
    if (campaign) pressCampaign(onWidgetPress, campaign, containerIndex, position);
  };
  return (
    <View style={styles.box}>
      <CampaignSwimlane
        ref={ref}
        data={campaigns}
        shape={getWidgetShape(containerType)}
        containerType={containerType}
        editorialId={editorialId}
        expandText={t('See All')}
        adCampaignTagLabel={AD_LABEL}
        preventTrackOnNavigationFocus={preventTrackOnNavigationFocus}
        onItemPress={onItemPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    width: WINDOW_WIDTH,
    height: SMALL_BANNER_HEIGHT,
    overflow: 'hidden',
  },
});
