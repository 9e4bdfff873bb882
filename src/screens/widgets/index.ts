/** What other areas use to show editorial content. */
export { PreviouslyPurchasedSwimlaneContainer } from './buyAgain/PreviouslyPurchasedSwimlaneContainer';
export { CampaignSwimlane } from './campaigns/CampaignSwimlane';
export {
  type CampaignPressHandler,
  pressCampaign,
  trackCampaignView,
} from './campaigns/campaignEvents';
export { CategorySwimlaneContainer } from './CategorySwimlaneContainer';
export { EGG_BANNER_IMAGE_HEIGHT, EGG_BANNER_IMAGE_WIDTH } from './eggBanner/eggBannerSizes';
export { WidgetsList, type WidgetsListHandle, type WidgetsListProps } from './feed/WidgetsList';
export { useNavigateToWidget, type WidgetPressHandler } from './useNavigateToWidget';
