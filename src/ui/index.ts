/** The design system's public exports. The theme has its own index, `@/ui/theme`. */
export { generateTestID } from './generateTestID';

export { BADGE_BIG_SIZE, BADGE_MEDIUM_SIZE, Badge } from './badges/Badge';
export { NotificationDot } from './badges/NotificationDot';
export { NoveltyBadge } from './badges/NoveltyBadge';
export { Tag, TagPosition } from './badges/Tag';

export { Banner } from './banners/Banner';
export { BannerLargeImage } from './banners/BannerLargeImage';
export { BannerPlaceholder } from './banners/BannerPlaceholder';
export { BannerSmall } from './banners/BannerSmall';
export { BannerSmallBadge } from './banners/BannerSmallBadge';
export { CategorySwimlanePlaceholder } from './banners/CategorySwimlanePlaceholder';
export { ExploreCategoriesCard } from './banners/ExploreCategoriesCard';
export {
  LARGE_BANNER_ASPECT_RATIO,
  LARGE_BANNER_HEIGHT,
  LARGE_BANNER_WIDTH,
  SMALL_BANNER_HEIGHT,
} from './banners/sizes';

export { BackButton } from './buttons/BackButton';
export { Button } from './buttons/Button';
export { CartButton } from './buttons/CartButton';
export { CategoriesButton } from './buttons/CategoriesButton';
export { Checkbox } from './buttons/Checkbox';
export { ClearInputButton } from './buttons/ClearInputButton';
export { CloseButton } from './buttons/CloseButton';
export { GeneralButton, buttonShadow } from './buttons/GeneralButton';
export { IconButton } from './buttons/IconButton';
export { IconShareButton, ShareButton } from './buttons/ShareButton';
export { Touchable, type TouchableProps } from './buttons/Touchable';
export { WemuArrowButton } from './buttons/WemuArrowButton';

export { AnimatedContainer } from './carousel/AnimatedContainer';
export { EGG_ITEM_WIDTH } from './carousel/carouselSizes';
export {
  AnimatedBadgeContainer,
  type CarouselEventEmitter,
  WemuBadgeContainer,
} from './carousel/eggBadges';
export { withAnchorPoint } from './carousel/withAnchorPoint';

export { AnimatedTrashIcon } from './dialogs/AnimatedTrashIcon';
export { ConfirmationModal } from './dialogs/ConfirmationModal';
export { Dialog } from './dialogs/Dialog';
export { isDialogShown, useDialogTurn, useIsDialogShown } from './dialogs/dialogTurn';
export { DialogCloseButton } from './dialogs/DialogCloseButton';
export { LoaderModal } from './dialogs/LoaderModal';
export { SimpleModal } from './dialogs/SimpleModal';

export { ConnectionDetecter } from './feedback/ConnectionDetecter';
export { CrashBoundary } from './feedback/CrashBoundary';
export { FloatingToast } from './feedback/FloatingToast';
export { FullScreenLoader } from './feedback/FullScreenLoader';
export { LiveText } from './feedback/LiveText';
export { LoadedContent } from './feedback/LoadedContent';
export { LoadingButtonAnimation } from './feedback/LoadingButtonAnimation';
export { Toast, type ToastKind } from './feedback/Toast';
export { ToastIcon } from './feedback/ToastIcon';
export { Tooltip } from './feedback/Tooltip';
export { trigger } from './feedback/trigger';
export { useCopy } from './feedback/useCopy';

export { fieldStyles } from './forms/fieldStyles';
export { FormField, type FormFieldProps } from './forms/FormField';
export { FormSheet } from './forms/FormSheet';
export { RequestError } from './forms/RequestError';

export { EggShapes } from './images/EggShapes';
export { Icon, type IconName, iconNames } from './images/Icon';
export { NimboImage } from './images/NimboImage';
export { WemuLogo } from './images/WemuLogo';

export { CategoryRoundCard } from './lanes/CategoryRoundCard';
export { Swimlane, type SwimlaneHandle, type SwimlaneProps } from './lanes/Swimlane';
export { SwimlaneHeader } from './lanes/SwimlaneHeader';

export { AfterAnimationFrame } from './layout/AfterAnimationFrame';
export { AfterInteractions } from './layout/AfterInteractions';
export { CollapseView, type CollapseViewHandle } from './layout/CollapseView';
export { ExpandableView } from './layout/ExpandableView';
export { InViewPort } from './layout/InViewPort';
export { OpeningGuard } from './layout/OpeningGuard';
export { PageHeader } from './layout/PageHeader';
export { Screen } from './layout/Screen';
export { COLLAPSED, EXPANDED, useExpandable } from './layout/useExpandable';
export { EASE_IN, useTransitionStyle } from './layout/useTransitionStyle';
export { waitForInteractions } from './layout/waitForInteractions';

export { CategoryRoundCardPlaceholder } from './placeholders/CategoryRoundCardPlaceholder';
export { EmptyProductsPlaceholder } from './placeholders/EmptyProductsPlaceholder';
export { ProductCardPlaceholder } from './placeholders/ProductCardPlaceholder';
export { ProductCardsListPlaceholder } from './placeholders/ProductCardsListPlaceholder';
export { Pulse } from './placeholders/Pulse';
export { SectionRowLoadingPlaceholder } from './placeholders/SectionRowLoadingPlaceholder';
export { Skeleton } from './placeholders/Skeleton';
export {
  PLACEHOLDERS,
  SubCategoriesListPlaceHolders,
} from './placeholders/SubCategoriesListPlaceHolders';

export {
  ProductAttributeNames,
  featuredTags,
  isProductCold,
  productAttrIconMap,
  tagsExcludedFromFeatFlag,
} from './productCard/attributeNames';
export { DiscountTag } from './productCard/DiscountTag';
export { ProductAttributes } from './productCard/ProductAttributes';
export { ProductCard } from './productCard/ProductCard';
export { ProductCardFreeTag } from './productCard/ProductCardFreeTag';
export { ProductCardInfoBlock } from './productCard/ProductCardInfoBlock';
export {
  HorizontalProductCard,
  HorizontalProductCardBundle,
  HorizontalProductCardSmall,
  PRODUCT_CARD_COMPONENT_MAP,
  type ProductCardLayoutProps,
  VerticalProductCard,
} from './productCard/productCardLayouts';
export { ProductCardPriceBlockLabel } from './productCard/ProductCardPriceBlockLabel';
export {
  BUNDLE_SIZE,
  HEIGHT_SMALL,
  HORIZONTAL_SIZE,
  HORIZONTAL_SIZE_SMALL,
  LAYOUT_SIZES,
  LAYOUTS,
  SMALL_SIZE,
} from './productCard/productCardSizes';
export { ProductImageOverlay } from './productCard/ProductImageOverlay';
export { useOfferWords } from './productCard/useOfferWords';

export { CircularProgressBar } from './progress/CircularProgressBar';
export { LoadingView } from './progress/LoadingView';
export { ProgressBar } from './progress/ProgressBar';
export { Spinner } from './progress/Spinner';

export { type ScrollPosition, isAtEnd } from './recyclingList/isAtEnd';
export {
  RecyclingList,
  type RecyclingListHandle,
  type RecyclingListProps,
} from './recyclingList/RecyclingList';

export {
  MARKUP,
  convertUrlsToLinks,
  escapeHtml,
  removeRootParagraph,
  wrapWithEmphasized,
  wrapWithParagraphIfNeeded,
  wrapWithStrong,
} from './richText/htmlFragments';
export { RichText } from './richText/RichText';

export { Divider } from './rows/Divider';
export { PriceInfoRow } from './rows/PriceInfoRow';
export { QuickLink } from './rows/QuickLink';
export { SectionHeader } from './rows/SectionHeader';
export { SectionRow } from './rows/SectionRow';
export { ToggleSectionRow } from './rows/ToggleSectionRow';

export { Backdrop } from './sheets/Backdrop';
export { BackdropContainer } from './sheets/BackdropContainer';
export {
  FlatListModalWrapper,
  type FlatListModalWrapperProps,
} from './sheets/FlatListModalWrapper';
export { ModalHeader } from './sheets/ModalHeader';
export { ModalScreenWrapper } from './sheets/ModalScreenWrapper';
export { Sheet } from './sheets/Sheet';
export { CartQuantityContext, FloatingCartButton } from './sheets/listSheet/FloatingCartButton';
export type { SheetSection } from './sheets/listSheet/SectionGrid';

export { StepperInput, type StepperInputProps, type StepKind } from './stepper/StepperInput';

export { TabBarContext } from './tabs/TabBarContext';
export { TabController } from './tabs/TabController';
export { type TabDescriptor, TabTypes } from './tabs/withHeader/CollapsingPage';
export { TabsWithHeader as Tabs } from './tabs/withHeader/TabsWithHeader';

export { CODE_MAX_LENGTH, OtpInput } from './textField/OtpInput';
export { SEARCH_BAR_HEIGHT, SearchBarInput } from './textField/SearchBarInput';
export { TextFieldWrapper as TextField } from './textField/TextFieldWrapper';
export type { TextFieldHandle, TextFieldProps } from './textField/types';
export { useSaidSuggestions } from './textField/useSaidSuggestions';

export {
  CATEGORY_MARGIN_RIGHT_SWIMLANE,
  CATEGORY_SMALL_IMAGE_RADIUS,
  CATEGORY_SWIMLANE_CONTAINER_HEIGHT,
  CATEGORY_WIDTH_LARGE,
  CATEGORY_WIDTH_SWIMLANE,
} from './theme/categoryDimensions';
