/*
 * Shows a snapping lane of collection cards, or the skeleton while there is no data. It fixes the
 * step, the insets and the card renderer, and passes the remaining props through to the lane.
 */
import { StyleSheet, View } from 'react-native';
import { Styles } from '@/ui/theme';
import { type CampaignLaneProps, SnappingCampaignLane } from '../campaigns/SnappingCampaignLane';
import { COLLECTION_MARGIN_RIGHT, COLLECTION_WIDTH } from './collectionCard';
import { CollectionItem } from './CollectionItem';
import { CollectionsSwimlanePlaceholder } from './CollectionsSwimlanePlaceholder';

export function CollectionsSwimlane({
  expandText = 'See All',
  contentContainerStyle,
  onItemPress,
  ...lane
}: CampaignLaneProps) {
  // An empty list counts as missing data, so it shows the skeleton too.
  if (!lane.data?.length) return <CollectionsSwimlanePlaceholder />;
  return (
    <SnappingCampaignLane
      {...lane}
      step={COLLECTION_WIDTH + COLLECTION_MARGIN_RIGHT}
      expandText={expandText}
      contentContainerStyle={[Styles.paddingStart16, contentContainerStyle]}
      // Not a padding: the header shares the content's style, and "See All" would touch the edge.
      ListFooterComponent={<View style={styles.endInset} />}
      renderItem={({ item, index: position }) => (
        <CollectionItem
          item={item}
          index={position}
          containerIndex={lane.index}
          onPress={onItemPress}
        />
      )}
    />
  );
}

/**
 * The last card already brings its right margin, so the footer adds just the rest of a 16 point
 * inset: with a margin of 9 it is 7 wide.
 */
const styles = StyleSheet.create({ endInset: { width: 16 - COLLECTION_MARGIN_RIGHT } });
