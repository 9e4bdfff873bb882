/** What other areas use to show products. */
export { AddBundleToCartStepperContainer } from './bundles/AddBundleToCartStepperContainer';
export { BundleHeadingContainer } from './bundles/BundleHeadingContainer';
export { useBundleSaveMore, useIncrementBundle } from './bundles/bundleHooks';
export { BundleSaveMoreContainer } from './bundles/BundleSaveMoreContainer';
export { BundleTitleContainer } from './bundles/BundleTitleContainer';
export { GiftPreviewContainer } from './bundles/GiftPreviewContainer';
export { AD_LABEL } from './card/adLabel';
export { default as AddToCartButtonContainer } from './card/AddToCartButtonContainer';
export {
  type CardLayout,
  default as LocalizedProductCardContainer,
  type LocalizedProductCardContainerProps,
  type ProductPressHandler,
} from './card/LocalizedProductCardContainer';
export { stockMessages, useIsSoonToExpire } from './card/productStock';
export { freeMessage } from './card/useLocalizedProductCardContainerMessages';
export { ProductCardItem, ProductList } from './grid/ProductList';
export { ProductCardPlaceholders, SponsoredProducts } from './grid/SponsoredProducts';
export {
  DEFAULT_VIEWABILITY,
  default as useImpressions,
  type ViewChange,
} from './impressions/useImpressions';
export { useProductImpressions } from './impressions/useProductImpressions';
export {
  ProductCardsSwimlane,
  type ProductCardsSwimlaneProps,
  type ProductLaneHandle,
} from './lanes/ProductCardsSwimlane';
export {
  RecommendedProductsContainer,
  SimilarProductsContainer,
} from './lanes/RecommendedProductsContainer';
export { SwimlanePlaceholder } from './lanes/SwimlanePlaceholder';
export { trackProductPress, useNavigateToProduct, useOpenProduct } from './useOpenProduct';
