/** What other areas use to show products. */
export { AddBundleToCartStepperContainer } from './bundles/AddBundleToCartStepperContainer';
export { BundleHeadingContainer } from './bundles/BundleHeadingContainer';
export { useBundleSaveMore } from './bundles/bundleHooks';
export { BundleSaveMoreContainer } from './bundles/BundleSaveMoreContainer';
export { BundleTitleContainer } from './bundles/BundleTitleContainer';
export { AD_LABEL } from './card/adLabel';
export {
  default as LocalizedProductCardContainer,
  type ProductPressHandler,
} from './card/LocalizedProductCardContainer';
export { stockMessages, useIsSoonToExpire } from './card/productStock';
export { freeMessage } from './card/useLocalizedProductCardContainerMessages';
export { ProductCardItem } from './grid/ProductCardItem';
export { ProductCardPlaceholders, SponsoredProducts } from './grid/SponsoredProducts';
export { default as useImpressions, type ViewChange } from './impressions/useImpressions';
export { useProductImpressions } from './impressions/useProductImpressions';
export { ProductCardsSwimlane, type ProductLaneHandle } from './lanes/ProductCardsSwimlane';
export { LaneRoom } from './lanes/LaneRoom';
export { stillShown, useKeptPlaces, WHOLE_SCREEN } from './lanes/useKeptPlaces';
export { SwimlanePlaceholder } from './lanes/SwimlanePlaceholder';
export { useNavigateToProduct } from './useNavigateToProduct';
export { WaitForCatalogue } from './WaitForCatalogue';
