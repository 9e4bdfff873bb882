import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { EditorialContainer } from '@/catalog/editorials/editorialRecords';
import { WidgetTypes, getWidgetShape } from '@/catalog/editorials/widgetTypes';
import {
  hasSponsoredProducts,
  type SponsoredLanes,
} from '@/catalog/sponsored/hasSponsoredProducts';
import { useText } from '@/i18n/useText';
import { useOpenCategoryGrid } from '@/navigation/useOpenCategoryGrid';
import { ProgressiveProfilingWidget } from '@/screens/account';
import { AD_LABEL, ProductCardsSwimlane, type ProductPressHandler } from '@/screens/product';
import { LoggedIn } from '@/session/LoggedIn';
import { FeatureFlagged } from '@/state/flags/FeatureFlagged';
import { CrashBoundary, ExploreCategoriesCard, LoadedContent } from '@/ui';
import { vp } from '@/ui/theme';
import { PreviouslyPurchasedSwimlaneContainer } from '../buyAgain/PreviouslyPurchasedSwimlaneContainer';
import type { CampaignPressHandler } from '../campaigns/campaignEvents';
import { CampaignSwimlane } from '../campaigns/CampaignSwimlane';
import { CategorySwimlaneContainer } from '../CategorySwimlaneContainer';
import { CollectionsSwimlane } from '../collections/CollectionsSwimlane';
import { EggBannerCarouselContainer } from '../eggBanner/EggBannerCarouselContainer';
import { useNavigateToCampaignList } from '../useNavigateToWidget';
import { ErrorBanner } from './ErrorBanner';
import { MenuWidget } from './MenuWidget';
import type { RowHandles } from './rowHandles';
import type { RowTracking } from './useRowTracking';

const MIN_BUY_AGAIN_PRODUCTS = 3;

/** What the feed's owner passes on to the rows. */
export interface RowOptions extends SponsoredLanes {
  /** The background of egg banners that have no colour of their own. */
  topBackgroundColor?: string;
  /** The header link of product and collection lanes. */
  expandText?: string;
  onProductPress?: ProductPressHandler;
  /** Called each time an egg banner's image has loaded or failed. */
  onLoadEnd?: () => void;
  onRefresh?: () => void;
}

interface FeedRowProps extends RowOptions, RowTracking {
  isCovered?: () => boolean;
  row: EditorialContainer;
  index: number;
  handles: RowHandles;
  onCampaignPress: CampaignPressHandler;
}

/** One widget of a feed. If it crashes, its neighbours stay. */
export const FeedRow = memo(function FeedRow(props: FeedRowProps) {
  const failure = (retry: () => void) => (
    <LoadedContent
      isEmpty
      onRetry={() => {
        // Its content came with the feed.
        props.onRefresh?.();
        retry();
      }}
    />
  );
  return (
    <CrashBoundary data={props.row} fallback={failure}>
      <Widget {...props} />
    </CrashBoundary>
  );
});

/** What a row's `containerType` asks for; nothing for a type that has no widget. */
function Widget(props: FeedRowProps) {
  const { row, index, handles, onCampaignPress } = props;
  const { containerType, editorialId, title, campaignsWidgetData: campaigns } = row;
  const t = useText();
  const openCampaignList = useNavigateToCampaignList();
  const slot = handles.slotOf(row);
  const seeAll = t('See All');
  const campaignLane = {
    containerType,
    editorialId,
    title,
    index,
    ref: slot,
    data: campaigns,
    expandText: seeAll,
    onItemPress: onCampaignPress,
    onExpandPress: openCampaignList,
    // On focus the feed reports its rows itself.
    preventTrackOnNavigationFocus: true,
  };

  switch (containerType) {
    case WidgetTypes.X_LARGE_EGG_BANNER:
      return (
        <EggBannerCarouselContainer
          ref={slot}
          data={campaigns}
          index={index}
          overlayColor={props.topBackgroundColor}
          onItemPress={onCampaignPress}
          onImageLoadEnd={props.onLoadEnd}
          onActiveIndexChanged={props.onEggSnap}
        />
      );
    case WidgetTypes.LARGE_BANNER:
    case WidgetTypes.LARGE_BANNER_1:
    case WidgetTypes.LARGE_BANNER_2:
    case WidgetTypes.SMALL_BANNER:
    case WidgetTypes.DEEPLINK:
    case WidgetTypes.SMART_BASKETS:
      return (
        <RowFrame>
          <CampaignSwimlane
            {...campaignLane}
            shape={getWidgetShape(containerType)}
            adCampaignTagLabel={AD_LABEL}
          />
        </RowFrame>
      );
    case WidgetTypes.RECIPES:
      return (
        <RowFrame>
          <CampaignSwimlane
            {...campaignLane}
            shape="recipes"
            adCampaignTagLabel={campaigns[0]?.adTag ? AD_LABEL : undefined}
          />
        </RowFrame>
      );
    case WidgetTypes.COLLECTION:
      return (
        <RowFrame>
          <CollectionsSwimlane
            {...campaignLane}
            expandText={props.expandText ?? seeAll}
            isExpandTextShown
          />
        </RowFrame>
      );
    case WidgetTypes.SINGLE_PRODUCT_SWIMLANE:
    case WidgetTypes.SINGLE_PRODUCT_SWIMLANE_1:
    case WidgetTypes.SINGLE_PRODUCT_SWIMLANE_2:
    case WidgetTypes.SINGLE_PRODUCT_SWIMLANE_3:
      return <ProductLaneRow {...props} />;
    case WidgetTypes.CATEGORIES:
      return (
        <RowFrame>
          <CategorySwimlaneContainer
            ref={slot}
            contentContainerStyle={styles.inset}
            preventTrackOnNavigationFocus
          />
        </RowFrame>
      );
    case WidgetTypes.MENU_WIDGET:
      return <MenuRow />;
    case WidgetTypes.BUY_AGAIN:
      return (
        <LoggedIn>
          <PreviouslyPurchasedSwimlaneContainer
            ref={slot}
            onPressProduct={props.onProductPress}
            hiddenWidgetItemNumberConstraint={MIN_BUY_AGAIN_PRODUCTS}
            onLoadCompleted={props.onBuyAgainLoaded}
            // No `RowFrame`: a hidden lane must leave no gap.
            containerStyle={styles.frame}
            isCovered={props.isCovered}
            contentContainerStyle={styles.inset}
          />
        </LoggedIn>
      );
    case WidgetTypes.SURVEYS_WIDGET:
      return (
        <FeatureFlagged flag="showProgressiveProfiling_Home">
          <LoggedIn>
            <ProgressiveProfilingWidget containerStyle={styles.frame} isCovered={props.isCovered} />
          </LoggedIn>
        </FeatureFlagged>
      );
    case WidgetTypes.VOND_ERROR_BANNER:
      return (
        <RowFrame>
          <ErrorBanner onRefreshPress={props.onRefresh} />
        </RowFrame>
      );
    default:
      return null;
  }
}

function ProductLaneRow({ row, index, handles, ...feed }: FeedRowProps) {
  const [campaign] = row.campaignsWidgetData;
  if (!campaign) return null;
  return (
    <RowFrame>
      <ProductCardsSwimlane
        // The cards of another campaign start afresh.
        key={campaign.id}
        ref={handles.slotOf(row)}
        id={campaign.id}
        containerType={row.containerType}
        title={campaign.displayTitle}
        data={campaign.products}
        index={index}
        topSortEnabled={hasSponsoredProducts(row, feed)}
        enableVondRecSort={campaign.enableVondRecSort}
        editorialItem={row}
        isCovered={feed.isCovered}
        onWidgetViewed={feed.onRowViewed}
        expandText={feed.expandText}
        onExpandPress={feed.onCampaignPress}
        onPressItem={feed.onProductPress}
        adProductLabel={AD_LABEL}
        contentContainerStyle={styles.inset}
      />
    </RowFrame>
  );
}

function MenuRow() {
  const openCategoryGrid = useOpenCategoryGrid();
  const explore = () => {
    AnalyticsService.trackExploreAllClicked();
    openCategoryGrid();
  };
  const exploreCard = (
    <LoggedIn>
      <RowFrame>
        <ExploreCategoriesCard onPress={explore} />
      </RowFrame>
    </LoggedIn>
  );
  return (
    <FeatureFlagged flag="orderHistory" fallbackComponent={exploreCard}>
      <RowFrame>
        <MenuWidget />
      </RowFrame>
    </FeatureFlagged>
  );
}

function RowFrame({ children }: { children: ReactNode }) {
  return <View style={styles.frame}>{children}</View>;
}

const styles = StyleSheet.create({
  frame: { marginTop: vp(28) },
  inset: { paddingHorizontal: vp(16) },
});
