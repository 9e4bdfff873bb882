/*
 * Wraps the general swimlane for campaign cards of one fixed width, so that scrolling comes to
 * rest at the start of a card. The caller supplies the card renderer and the step; the same step
 * drives the item width, the snap interval and the computed layout. Impressions go either to the
 * caller's callback or to the default tracking, and a press on the expand text is tracked before
 * it is passed on. An inner ref to the swimlane serves both that press and the caller's own ref.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import { IS_ANDROID } from '@/platform/constants';
import { useImpressions } from '@/screens/product';
import { Swimlane, type SwimlaneHandle, type SwimlaneProps } from '@/ui';
import { type CampaignPressHandler, trackCampaignView } from './campaignEvents';

/**
 * The closer to 1, the longer a fling glides, so lanes on Android come to rest much sooner.
 */
const DECELERATION_RATE = IS_ANDROID ? 0.84 : 0.998;

type CampaignLaneHandle = SwimlaneHandle<CampaignWidgetData>;

/** What the lanes of banners and of collections take alike. */
export interface CampaignLaneProps extends Pick<
  SwimlaneProps<CampaignWidgetData>,
  'title' | 'expandText' | 'contentContainerStyle'
> {
  ref?: Ref<CampaignLaneHandle>;
  data?: readonly CampaignWidgetData[];
  containerType?: string;
  editorialId?: string;
  /** The lane's row in its feed. */
  index?: number;
  isExpandTextShown?: boolean;
  onItemPress?: CampaignPressHandler;
  onExpandPress?: (containerType?: string, editorialId?: string) => void;
  /** Replaces the default tracking of a card that was seen. */
  onItemViewed?: (campaign: CampaignWidgetData, position: number) => void;
  preventTrackOnNavigationFocus?: boolean;
}

/**
 * `onItemPress` is left out because the cards come from `renderItem`, whose author wires the
 * press.
 */
interface SnappingCampaignLaneProps
  extends
    Omit<CampaignLaneProps, 'onItemPress'>,
    Pick<SwimlaneProps<CampaignWidgetData>, 'renderItem' | 'testID' | 'ListFooterComponent'> {
  /** A card's width plus the gap after it. */
  step: number;
}

/** A lane that snaps from card to card, and tracks the campaigns seen and "See All". */
export function SnappingCampaignLane({
  ref,
  data = [],
  step,
  containerType,
  editorialId,
  index,
  expandText,
  isExpandTextShown,
  onExpandPress,
  onItemViewed,
  preventTrackOnNavigationFocus,
  ...swimlane
}: SnappingCampaignLaneProps) {
  const lane = useRef<CampaignLaneHandle>(null);
  // The lane needs the handle for itself in `expand`, so the caller's ref is given the same object
  // instead of being attached directly.
  useImperativeHandle(ref, () => lane.current as CampaignLaneHandle);

  const reportView = (campaign: CampaignWidgetData, position: number) => {
    // A given callback replaces the default tracking entirely, so a campaign is not reported by
    // both. It receives no row index, as `index` goes to the default tracking alone.
    if (onItemViewed) onItemViewed(campaign, position);
    else trackCampaignView(campaign, index, position);
  };
  const { viewabilityConfig, onViewableItemsChanged } = useImpressions({
    onItemViewed: reportView,
    preventTrackOnNavigationFocus,
  });

  const expand = () => {
    // The tracked campaign is the first one visible at the time of the press. With nothing visible
    // it falls back to the first card, and in an empty lane the id is undefined.
    const position = lane.current?.getVisibleIndices()[0] ?? 0;
    const campaignId = data[position]?.id;
    AnalyticsService.trackViewMoreCampaignClicked({ containerType, campaignId });
    onExpandPress?.(containerType, editorialId);
  };

  // The swimlane's own props are spread first, so the ones below win. Keys include the position
  // because the same campaign may stand in a lane twice. With a step of 200, the card at position
  // 3 is laid out at offset 600 without being measured, which holds only while each card and its
  // gap fill exactly one step.
  return (
    <Swimlane
      {...swimlane}
      ref={lane}
      data={data}
      expandText={isExpandTextShown ? expandText : ''}
      onExpandPress={onExpandPress && expand}
      keyExtractor={({ id }, position) => `${id}_${position}`}
      itemWidth={step}
      snapToInterval={step}
      snapToAlignment="start"
      decelerationRate={DECELERATION_RATE}
      getItemLayout={(_, position) => ({ length: step, offset: step * position, index: position })}
      windowSize={3}
      maxToRenderPerBatch={3}
      initialNumToRender={2}
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={onViewableItemsChanged}
    />
  );
}
