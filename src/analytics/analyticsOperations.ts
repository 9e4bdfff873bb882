import type { RecommendationsAlgorithmModel } from '@/catalog/editorials/editorialRecords';
import type { DeliveryAddress } from '@/state/hub/hubTypes';

/** Title Case keys to texts, numbers, true or false, or lists of these. */
export type EventAttributes = Record<string, unknown>;

/** Where a product was shown and why; one entry a unit. */
export interface TrackedLocation {
  sourceScreen?: string;
  categories?: { id?: string; title?: string }[];
  subCategories?: { id?: string; title?: string }[];
  auctionId?: string | null;
  topSortRank?: number | null;
  resolvedBidId?: string | null;
  bundleId?: string | null;
}

/** Where on the screen a campaign was shown. */
export interface CampaignTrackerArgs {
  campaignId?: string;
  containerType?: string;
  rowNumber?: number;
  positionNumber?: number;
  // Only read when the store has no campaign under `campaignId`.
  campaignType?: string;
  editorialId?: string;
  title?: string;
  recommendationsAlgorithmModel?: RecommendationsAlgorithmModel;
}

export interface SurveyAnswer {
  question?: { name?: string | null };
  answer?: { value?: string | null };
}

/** The hub and the fields of the delivery address. */
type Shop = { hubId?: string } & Partial<DeliveryAddress>;

const withNothing = (): void => {};
const withText = (_text: string): void => {};
const withAttributes = (_attributes: EventAttributes): void => {};
const withUnits = (
  _skus: string[],
  _locations?: TrackedLocation[],
  _campaign?: CampaignTrackerArgs,
  _extra?: EventAttributes,
): void => {};
const withAttributesAndUnits = (
  _attributes: EventAttributes,
  _skus: string[],
  _locations?: TrackedLocation[],
): void => {};
const withCampaign = (_campaign?: CampaignTrackerArgs): void => {};
const withCampaignUnits = (
  _campaign: CampaignTrackerArgs,
  _locations: TrackedLocation[],
  _skus: string[],
): void => {};

/** Every business event and identity step that the app reports, with its arguments. */
export const analyticsOperations = {
  // Identity and user properties
  setProfileProperty: (_name: string, _value: string): void => {},
  registerSuperProperties: withAttributes,
  setUser: withText,
  setInstallationId: withText,
  setCustomUserAttributes: (_shop: Shop): void => {},

  // Sign-in, verification and profile
  trackSignUp: withAttributes,
  trackSignOut: withAttributes,
  trackLoginAttempt: withAttributes,
  trackLoginSuccess: withAttributes,
  trackEnterPhoneNumber: withNothing,
  trackEnterOtp: withAttributes,
  trackProfileScreenViewed: withNothing,
  trackMobileVerificationModalViewed: withNothing,
  trackMobileVerificationModalClicked: withAttributes,
  trackMobileVerificationFailureModalClicked: withAttributes,
  trackLoginScreenViewed: withNothing,
  trackLoginFailed: withAttributes,
  trackUserCreation: withNothing,
  trackUserUpdated: withNothing,
  trackLogout: withNothing,
  trackEnterWebOtpClicked: withNothing,
  trackConfirmWebOtp: withAttributes,
  trackEditFirstNameClicked: withNothing,
  trackEditLastNameClicked: withNothing,
  trackEditBirthdateClicked: withNothing,
  trackSaveUserInfo: withNothing,

  // Tab icons, screen views and skeletons
  trackDiscoveryScreenViewed: withNothing,
  trackDiscoverySkeletonScreenViewed: withNothing,
  trackHomeIconClicked: withNothing,
  trackDiscoveryIconClicked: withNothing,
  trackUserIconClicked: withNothing,
  trackHomeScreenViewed: withAttributes,
  trackHomeSkeletonScreenViewed: withNothing,
  trackBottomSheetSkeletonScreenViewed: withNothing,
  trackCartSkeletonScreenViewed: withNothing,
  trackCheckoutSkeletonScreenViewed: withNothing,
  trackSearchScreenViewed: withNothing,
  trackMapScreenViewed: withNothing,
  trackOrderIconClicked: withNothing,
  trackSearchIconClicked: withNothing,
  trackCartIconClicked: withNothing,

  // Categories, search and products
  trackCategoryClicked: withAttributes,
  trackCategorySwiped: withNothing,
  trackCategoryScreenViewed: withAttributes,
  trackCategoryViewed: withAttributes,
  trackSearchTriggered: withAttributesAndUnits,
  trackSearchClicked: withNothing,
  trackProductDetailPageViewed: withUnits,
  trackProductTileClicked: (
    _attributes: EventAttributes,
    _skus: string[],
    _locations?: TrackedLocation[],
    _campaign?: CampaignTrackerArgs,
    _extra?: EventAttributes,
  ): void => {},
  trackProductTileViewed: withUnits,
  trackProductRequestSent: withAttributes,
  trackExploreAllClicked: withNothing,
  trackSearchSuggestionClicked: withAttributes,
  trackViewMoreDescriptionClicked: withCampaign,

  // Campaigns, widgets and sharing
  trackCampaignClicked: withCampaignUnits,
  trackCampaignViewed: withCampaignUnits,
  trackForYouBottomSheetViewed: withCampaign,
  trackBasketAddedToCart: withCampaign,
  trackOrderHistoryWidgetClicked: withNothing,
  trackReferralCodeWidgetClicked: withNothing,
  trackWalletWidgetClicked: withNothing,
  trackSearchWidgetClicked: withNothing,
  trackShareCampaignClicked: withCampaign,
  trackDismissedSharingCampaign: withCampaign,
  trackSharedCampaign: (_campaign: CampaignTrackerArgs, _destination: string): void => {},
  trackShareClicked: withAttributes,
  trackDismissedSharing: withAttributes,
  trackShared: withAttributes,
  trackPromoCodeCopied: (_promoCode: string, _campaign: CampaignTrackerArgs): void => {},
  trackSwimlaneScroll: withCampaign,
  trackViewMoreCampaignClicked: withCampaign,
  trackAddressWidgetClicked: withNothing,
  trackTooltipViewed: withAttributes,

  // Cart, promo codes and bundles
  trackAddToCart: withUnits,
  trackFirstAddToCart: withUnits,
  trackRemoveFromCart: withUnits,
  trackCartScreenViewed: (
    _attributes: EventAttributes,
    _skus: string[],
    _campaign: CampaignTrackerArgs | undefined,
    _locations: TrackedLocation[],
  ): void => {},
  trackContinueToCheckout: withUnits,
  trackPromoAdded: withAttributes,
  trackPromoRemoved: withAttributes,
  trackBundleTriggered: withAttributes,
  trackIncreasedBundleSize: withAttributes,
  trackLearnMoreMaxCapClicked: withNothing,
  trackMaxCapBottomsheetViewed: withNothing,
  trackMaxCapWidgetViewed: withNothing,
  trackMOVModalReminderViewed: withNothing,
  trackMOVModalReminderResponse: withAttributes,

  // Checkout and payment
  trackContinueToPaymentClicked: withAttributesAndUnits,
  trackOrderCompleted: (
    _attributes: EventAttributes,
    _skus: string[],
    _locations: TrackedLocation[],
    _arePurchaseEventsDisabled: boolean,
  ): void => {},
  trackNativeCheckoutScreenViewed: withAttributes,
  trackTipAdded: withAttributes,
  trackSelectPaymentMethod: withAttributes,
  trackOrderCompletedFirstTime: (
    _arePurchaseEventsDisabled: boolean,
    _order: { orderId?: string },
  ): void => {},
  trackCheckoutPromoCodeAdded: withAttributes,
  trackCheckoutPointsToggled: withAttributes,
  trackCheckoutFreeDeliveryTokenToggled: withAttributes,
  trackCheckoutPaymentMethodSelected: withAttributes,
  trackCheckoutIdentificationInformationAdded: withAttributes,
  trackDeliveryNotesAdded: withAttributes,
  trackCheckoutRiderTipChanged: withAttributes,
  trackCheckoutActionButtonTapped: withAttributesAndUnits,
  trackCheckoutActionButtonTappedFirstTime: withAttributesAndUnits,
  trackCheckoutConfirmed: withAttributes,
  trackCheckoutError: withAttributes,
  trackGooglePayUserCancelled: withAttributes,
  trackApplePayUserCancelled: withAttributes,
  trackCheckoutAgeConfirmationDialogViewed: withNothing,
  trackCheckoutBirthDateConfirmed: withNothing,
  trackDeliverySlotSelected: withText,
  trackPaymentMethodDeleted: withAttributes,
  trackPaymentMethodOptionViewed: withAttributes,
  trackPixSuggestionViewed: withNothing,
  trackChangeToPixClicked: withNothing,
  trackClickToPay: withNothing,
  trackFinishOrderOnAppClicked: withNothing,
  trackPaymentFailedBottomsheetViewed: withAttributes,
  trackTryAgainForPaymentFailedClicked: withNothing,
  trackContinueShoppingForPaymentFailedClicked: withNothing,

  // Orders, rating and support
  trackCurrentOrderScreenViewed: withAttributes,
  trackPastOrderScreenViewed: withNothing,
  trackPastOrderClicked: withNothing,
  trackCustomerSupportClicked: withAttributes,
  trackOrderRatingViewed: withAttributes,
  trackOrderRatingSubmitted: withAttributes,
  trackOrderSupportSubmitted: withAttributes,
  trackOrderRatingDismissed: withAttributes,
  trackComplaintsBookClicked: withNothing,
  trackOrderAgainClicked: withNothing,

  // Location, address, store hours and assortment
  trackLocationSet: withAttributes,
  trackSelectAddressScreenViewed: withNothing,
  trackOutOfDeliveryAreaViewed: withAttributes,
  trackSelectAddress: withNothing,
  trackSaveAddressClicked: withAttributes,
  trackEditAddressClicked: withAttributes,
  trackDeleteAddressClicked: withAttributes,
  trackStoreHoursViewed: withAttributes,
  trackStoreHoursClicked: withAttributes,
  trackLocationConfirmed: withAttributes,
  trackPinDropped: withAttributes,
  trackAllowLocation: withAttributes,
  trackRevalidateAddressAlertViewed: withNothing,
  trackRevalidateAddressAlertClicked: withNothing,
  trackSuperTovuUnavailableAlertViewed: withNothing,
  trackSuperTovuUnavailableAlertClicked: withNothing,
  trackScheduleOrderClicked: withAttributes,
  trackInstantOrderClicked: withAttributes,
  trackAssortmentBottomSheetClicked: withNothing,
  trackAssortmentBottomSheetViewed: withNothing,
  trackAssortmentTypeClicked: withText,
  trackCoreNotificationBottomSheetViewed: withNothing,
  trackLearnMorePlusClicked: withNothing,
  trackChangeLocationToastViewed: withNothing,
  trackAddressWithNoComplementClicked: withNothing,
  trackUseCurrentLocationClicked: withAttributes,

  // Push, in-app messages, surveys and flags
  trackPushNotificationClicked: withAttributes,
  trackKustomerPushNotificationClicked: withNothing,
  trackInAppInterstitialViewed: withAttributes,
  trackFeatureFlagEvaluated: withAttributes,
  trackProgressiveProfilingViewed: withNothing,
  trackProgressiveProfilingClicked: withNothing,
  trackProgressiveProfilingAnswered: (_answer: SurveyAnswer): void => {},
  trackProgressiveProfilingTreeCompleted: withNothing,
  trackMarketingPushResponse: withAttributes,
  trackPushMessageViewed: withNothing,
  trackPushMessageClicked: withAttributes,
  trackReminderPushBottomSheetViewed: withNothing,
  trackReminderPushBottomSheetClicked: withAttributes,
};

export type AnalyticsOperations = typeof analyticsOperations;
export type OperationName = keyof AnalyticsOperations;
