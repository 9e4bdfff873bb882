/** What other areas use to show editorial content. */
export { PreviouslyPurchasedSwimlaneContainer } from './buyAgain/PreviouslyPurchasedSwimlaneContainer';
export { CampaignItem } from './campaigns/CampaignItem';
export { CampaignSwimlane } from './campaigns/CampaignSwimlane';
export {
  type CampaignPressHandler,
  pressCampaign,
  trackCampaignView,
} from './campaigns/campaignEvents';
export { CategorySwimlaneContainer } from './CategorySwimlaneContainer';
export { CollectionsSwimlanePlaceholder } from './collections/CollectionsSwimlanePlaceholder';
export {
  EGG_BANNER_IMAGE_HEIGHT,
  EGG_BANNER_IMAGE_WIDTH,
  EGG_BANNER_SLIDER_HEIGHT,
  EGG_BANNER_SLIDER_WIDTH,
} from './eggBanner/eggBannerSizes';
export { EggPlaceholder } from './eggBanner/EggPlaceholder';
export { WidgetsList, type WidgetsListHandle, type WidgetsListProps } from './feed/WidgetsList';
export {
  useNavigateToCampaignList,
  useNavigateToWidget,
  type WidgetPressHandler,
} from './useNavigateToWidget';
