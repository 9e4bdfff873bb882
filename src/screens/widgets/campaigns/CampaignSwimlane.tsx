import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { generateTestID } from '@/ui';
import { ITEM_WIDTH_RECIPE } from '@/ui/theme';
import {
  CampaignItem,
  ITEM_MARGIN_RIGHT,
  ITEM_WIDTH,
  LARGE_BANNER_MULTIPLE_WIDTH,
} from './CampaignItem';
import { type CampaignLaneProps, SnappingCampaignLane } from './SnappingCampaignLane';

interface CampaignSwimlaneProps extends CampaignLaneProps {
  shape?: string;
  /** Shown on the cards of ad campaigns only. */
  adCampaignTagLabel?: string;
  itemContainerStyle?: StyleProp<ViewStyle>;
}

/** A lane of banners, recipes or smart baskets. */
export function CampaignSwimlane({
  shape = 'banner-large',
  isExpandTextShown = true,
  adCampaignTagLabel,
  itemContainerStyle,
  contentContainerStyle,
  onItemPress,
  ...lane
}: CampaignSwimlaneProps) {
  const showNextItemPreview = shape === 'banner-large' && (lane.data?.length ?? 0) > 1;
  const bannerWidth = showNextItemPreview ? LARGE_BANNER_MULTIPLE_WIDTH : ITEM_WIDTH;
  const cardWidth = shape === 'recipes' ? ITEM_WIDTH_RECIPE : bannerWidth;
  return (
    <SnappingCampaignLane
      {...lane}
      {...generateTestID(`campaign-swimlane-${lane.containerType}`)}
      step={cardWidth + ITEM_MARGIN_RIGHT}
      isExpandTextShown={isExpandTextShown}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      renderItem={({ item, index: position }) => (
        <CampaignItem
          item={item}
          index={position}
          containerIndex={lane.index}
          shape={shape}
          onPress={onItemPress}
          adCampaignTagLabel={adCampaignTagLabel}
          containerStyle={itemContainerStyle}
          showNextItemPreview={showNextItemPreview}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ content: { paddingLeft: 22 } });
