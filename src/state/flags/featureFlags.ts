import { type ValueOf, namesAsValues } from '@/lib/namesAsValues';

export const DeliveryModes = namesAsValues('INSTANT', 'INSTANT_OR_SCHEDULED', 'SCHEDULED_ONLY');
export type DeliveryModes = ValueOf<typeof DeliveryModes>;

/** One setting of the merged configuration. */
export interface FeatureConfig {
  isEnabled: boolean;
  metadata?: Record<string, unknown>;
}

/** The merged configuration: setting key to setting. */
export type FeatureFlags = Record<string, FeatureConfig>;

/** Keys supplied by the hub configuration, or only by the defaults. */
export const HubFeatureFlag = namesAsValues(
  'showBundles',
  'tipsEnabled',
  'displayRecommendations',
  'displayNewsletterConsent',
  'triggerMobileVerification',
  'isGrossPrice',
  'displayTaxValue',
  'showAppleLogin',
  'showFacebookLogin',
  'showGoogleLogin',
  'trackRider',
  'enableInvoicing',
  'showSoonToExpire',
  'orderHistory',
  'logLevel',
  'points',
  'orderRating',
  'referralCode',
  'NATIVE_CHECKOUT_2_11',
  'SAVE_ADDRESS_2_8',
  'newCategoryScreen',
  'showMovDeliveryIntervals',
  'campaignTopSorted',
  'searchSuggestions',
  'showNativeCheckoutProductList',
  'showFreeDeliveries',
  'categoriesScreenSponsoredProducts',
  'categoriesScreenCampaignBanners',
  'searchScreenCampaignWidgets',
  'showProductAttributes',
  'categoriesScreenCategoryNameBanners',
  'disableAdjustCheckoutEvents',
  'PIX_EnablePayment',
  'RefundWallet_EnablePaymentsFromWallet',
  'enableT1toCart',
  'showProgressiveProfiling_Home',
  'showProgressiveProfiling_PostOrder',
  'showWebApp',
  'disableInfinityScrollOnCategoryScreen',
  'refereeReward',
  'advocateReward',
  'movReferralCode',
  'showCartRecommendedProducts',
  'showAgeVerificationAfterLogin',
  'tovuPlusV1',
  'deliveryMode',
  'deliveryModePlus',
  'showCoreAssortment',
  'showBackSoonCategory',
  'enableTooltipSuperTovu',
  'enableDeleteCard',
  'loyaltyDefaultMultiplier',
  'showMovProgressBar',
  'enableCampaignVondSorting',
);

/** Keys supplied by the remote toggles. */
export const UnleashFeatureFlag = namesAsValues(
  'locationMatchingAddressThreshold',
  'userPaymentMethods',
  'userNotificationCenter',
  'checkoutPixSuggestion',
  'checkoutGetSlotsUnavailable',
  'checkoutPaymentMethodNewBadge',
  'checkoutPaymentMethodOrder',
);

export const Flags = { ...HubFeatureFlag, ...UnleashFeatureFlag };
export type FlagKey = keyof typeof Flags;

/**
 * An assortment's delivery mode, read from `metadata[key]` of its setting. `isEnabled` is
 * ignored: the defaults carry a mode while disabled.
 */
export function deliveryModeOf(
  flags: FeatureFlags,
  key: 'deliveryMode' | 'deliveryModePlus',
): string | undefined {
  const mode = flags[key]?.metadata?.[key];
  return typeof mode === 'string' || typeof mode === 'number' ? String(mode) : undefined;
}
