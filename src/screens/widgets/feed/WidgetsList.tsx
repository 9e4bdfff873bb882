import { type ReactElement, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { FlatList, type StyleProp, type ViewStyle } from 'react-native';
import type { EditorialContainer } from '@/catalog/editorials/editorialRecords';
import { useStableCallback } from '@/lib/useStableCallback';
import { useOnFocus } from '@/navigation/useOnFocus';
import { RefreshControl } from '@/platform/scrolling/RefreshControl';
import { useImpressions } from '@/screens/product';
import { Colors } from '@/ui/theme';
import { pressCampaign } from '../campaigns/campaignEvents';
import { useNavigateToWidget } from '../useNavigateToWidget';
import { FeedRow, type RowOptions } from './FeedRow';
import { createRowHandles } from './rowHandles';
import { useRowTracking } from './useRowTracking';

const SPINNER_COLORS = [Colors.accentSecondary300, Colors.accentPrimary500];
/** Enough to fill a screen, also when a row among them is hidden. */
const INITIAL_ROWS = 5;

export type WidgetsListHandle = FlatList<EditorialContainer>;

export interface WidgetsListProps extends RowOptions {
  ref?: Ref<WidgetsListHandle>;
  data?: { containers?: readonly EditorialContainer[] };
  listHeaderComponent?: ReactElement;
  listFooterComponent?: ReactElement;
  contentContainerStyle?: StyleProp<ViewStyle>;
  refreshing?: boolean;
  /** While true, the rows on screen do not start counting as seen without a scroll. */
  isLoading?: boolean;
  /** Whether a skeleton hides the rows, so that they may still change places. */
  isCovered?: () => boolean;
}

/** A screen's editorial rows as a vertical feed of widgets. */
export function WidgetsList({ data, ...feed }: WidgetsListProps) {
  return data?.containers ? <Feed {...feed} rows={data.containers} /> : null;
}

function Feed({
  ref,
  rows,
  listHeaderComponent,
  listFooterComponent,
  contentContainerStyle,
  refreshing = false,
  isLoading = false,
  isCovered,
  ...rowOptions
}: Omit<WidgetsListProps, 'data'> & { rows: readonly EditorialContainer[] }) {
  const list = useRef<WidgetsListHandle>(null);
  useImperativeHandle(ref, () => list.current as WidgetsListHandle, []);
  const [handles] = useState(createRowHandles);
  const tracking = useRowTracking(rows, handles);
  const { viewabilityConfig, onViewableItemsChanged } = useImpressions({
    onItemViewed: tracking.onRowViewed,
  });
  useOnFocus(() => list.current?.recordInteraction(), !isLoading);

  const openCampaign = useNavigateToWidget();
  const onCampaignPress = useStableCallback((id: string, position?: number, rowIndex?: number) => {
    const campaign = rows[rowIndex ?? 0]?.campaignsWidgetData.find((other) => other.id === id);
    if (campaign) pressCampaign(openCampaign, campaign, rowIndex, position);
  });

  return (
    <FlatList
      ref={list}
      data={rows}
      keyExtractor={({ containerType }, index) => `${containerType}-${index}`}
      renderItem={({ item, index }) => (
        <FeedRow
          {...rowOptions}
          {...tracking}
          isCovered={isCovered}
          row={item}
          index={index}
          handles={handles}
          onCampaignPress={onCampaignPress}
        />
      )}
      ListHeaderComponent={listHeaderComponent}
      ListFooterComponent={listFooterComponent}
      contentContainerStyle={contentContainerStyle}
      showsVerticalScrollIndicator={false}
      initialNumToRender={INITIAL_ROWS}
      maxToRenderPerBatch={2}
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={onViewableItemsChanged}
      refreshControl={
        rowOptions.onRefresh && (
          <RefreshControl
            refreshing={refreshing}
            onRefresh={rowOptions.onRefresh}
            tintColor={Colors.accentSecondary300}
            colors={SPINNER_COLORS}
          />
        )
      }
    />
  );
}
