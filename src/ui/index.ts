/** The one place from which screens take the design system; the theme has an index of its own. */
export {
  CATEGORY_MARGIN_RIGHT_SWIMLANE,
  CATEGORY_SMALL_IMAGE_RADIUS,
  CATEGORY_SWIMLANE_CONTAINER_HEIGHT,
  CATEGORY_TOTAL_HEIGHT_LARGE,
  CATEGORY_WIDTH_LARGE,
  CATEGORY_WIDTH_SWIMLANE,
} from './theme/categoryDimensions';
export { generateTestID } from './generateTestID';
export { Icon } from './Icon';
export { NimboImage } from './NimboImage';
export { RichText } from './RichText';

export { Backdrop } from './Backdrop';
export { BackdropContainer } from './BackdropContainer';
export { Button } from './Button';
export { Checkbox } from './Checkbox';
export { NoveltyBadge } from './NoveltyBadge';
export { TextFieldWrapper as TextField } from './textField/TextFieldWrapper';

export { CategoryRoundCard } from './CategoryRoundCard';
export { CloseButton } from './CloseButton';
export { ConfirmationModal } from './ConfirmationModal';
export { Dialog } from './Dialog';
export { FullScreenLoader } from './loaders/FullScreenLoader';
export { LoadingButtonAnimation } from './loaders/LoadingButtonAnimation';
export { ModalScreenWrapper } from './ModalScreenWrapper';
export { CategoryRoundCardPlaceholder } from './placeholders/CategoryRoundCardPlaceholder';
export { ProductCardPlaceholder } from './placeholders/ProductCardPlaceholder';
export { ProductCardsListPlaceholder } from './placeholders/ProductCardsListPlaceholder';
export { TabBarContext } from './tabs/TabBarContext';
export { TabController } from './tabs/TabController';
export { Tooltip } from './Tooltip';

export { AfterAnimationFrame } from './AfterAnimationFrame';
export { AfterInteractions } from './AfterInteractions';
export { BackButton } from './BackButton';
export { BADGE_BIG_SIZE, BADGE_MEDIUM_SIZE, Badge } from './Badge';
export { Banner } from './banners/Banner';
export { BannerLargeImage } from './banners/BannerLargeImage';
export { BannerPlaceholder } from './banners/BannerPlaceholder';
export { BannerSmall } from './banners/BannerSmall';
export { BannerSmallBadge } from './banners/BannerSmallBadge';
export { CategorySwimlanePlaceholder } from './banners/CategorySwimlanePlaceholder';
export {
  LARGE_BANNER_ASPECT_RATIO,
  LARGE_BANNER_HEIGHT,
  LARGE_BANNER_WIDTH,
  SMALL_BANNER_HEIGHT,
} from './banners/sizes';
export { CartButton } from './CartButton';
export { CategoriesButton } from './CategoriesButton';
export { ClearInputButton } from './ClearInputButton';
export { ConnectionDetecter } from './ConnectionDetecter';
export { Tag, TagPosition } from './Tag';
export { Toast } from './Toast';
export { ToastIcon } from './ToastIcon';
export { waitForInteractions } from './waitForInteractions';

export { DiscountTag } from './DiscountTag';
export {
  BUNDLE_SIZE,
  HEIGHT_SMALL,
  HORIZONTAL_SIZE,
  HORIZONTAL_SIZE_SMALL,
  LAYOUT_SIZES,
  LAYOUTS,
  SMALL_SIZE,
} from './productCardSizes';
