/*
 * Maps analytics operations to the event names that Mixpanel receives and, where an entry has a
 * second element, to the function that builds the attributes from the operation's arguments.
 * MixPanelService passes the table to createEventOperations together with its own track, which
 * sends the result. The builders declared ahead of the table combine several attribute sources by
 * object spread, so the order of the spreads decides which source wins when two of them give the
 * same key. Other entries use builders shared through eventAttributes, or catalog, cart and
 * checkout helpers directly.
 */
import { getBundleAttributes } from '@/cart/bundles/bundleAttributes';
import { getCartPromoStatusAttributes } from '@/cart/cartAttributes';
import { getCampaignAttributes } from '@/catalog/editorials/campaignAttributes';
import { getProgressiveProfilingAttributes } from '@/catalog/editorials/surveyAttributes';
import { getProductAttributes } from '@/catalog/productAttributes';
import { getDeliveryServiceAttributes } from '@/checkout/checkoutAttributes';
import { getTopsortAttributes } from '../../locationAttributes';
import { type EventTable, unchanged } from '../analyticsEvent';
import {
  type AttributesOf,
  assortmentTypeClicked,
  campaignWithProducts,
  cartScreenViewed,
  checkoutConfirmed,
  continueToCheckout,
  deliverySlotSelected,
  listedProducts,
  listedProductsWithBundles,
  orderCompleted,
  productTileClicked,
  productsInCategories,
  promoCodeCopied,
  sharedCampaign,
  surveyInProgress,
  withCartPromoStatus,
  withCheckoutPromoStatus,
} from '../eventAttributes';

/**
 * Three sources are merged, and the later one wins a clash: bundle attributes replace product
 * attributes of the same key, and extra, spread last, replaces both. An undefined extra is
 * harmless, because spreading undefined adds no keys. For one unit of "milk" at price 5, found
 * under Dairy and Chilled, the event has 'SKU ID' ['milk'], 'SKU Price' [5] and 'Category Name'
 * ['Dairy', 'Chilled'], plus a 'Bundle ID' list with one entry for the one sku.
 */
const addToCart: AttributesOf<'trackAddToCart'> = (skus, locations, campaign, extra) => ({
  ...listedProducts(skus, locations, campaign),
  ...getBundleAttributes(skus, locations, true),
  ...extra,
});

/**
 * Takes only the skus and their locations, so unlike addToCart it has no campaign and no extra
 * keys from the caller. The getBundleAttributes call has the same arguments as the one in
 * addToCart; changing just one of them would make additions and removals of the same skus describe
 * their bundles differently. Bundle attributes are spread last and win over a product attribute of
 * the same key.
 */
const removeFromCart: AttributesOf<'trackRemoveFromCart'> = (skus, locations) => ({
  ...productsInCategories(skus, locations),
  ...getBundleAttributes(skus, locations, true),
});

/**
 * The caller's search attributes come first, so the derived ones win a clash: a 'Currency' in
 * search would give way to the one from getProductAttributes. The skus feed only the product
 * attributes and the locations only the Topsort ones. A key that must reach Mixpanel just as the
 * caller wrote it therefore needs a name that neither helper uses.
 */
const searchTriggered: AttributesOf<'trackSearchTriggered'> = (search, skus, locations) => ({
  ...search,
  ...getProductAttributes(skus),
  ...getTopsortAttributes(locations),
});

/**
 * The wrapper limits what gets through to skus, locations and campaign. listedProductsWithBundles
 * takes a fourth argument as well, the extra attributes that productTileViewed forwards, but a
 * page view hands none over and so can't add keys of its own. Locations have no default here, in
 * contrast to productTileViewed, and go on as the caller gave them.
 */
const productPageViewed: AttributesOf<'trackProductDetailPageViewed'> = (
  skus,
  locations,
  campaign,
) => listedProductsWithBundles(skus, locations, campaign);

/**
 * When locations is left out, one empty location stands in for it: for ['milk'] alone, the shared
 * builder gets ['milk'], [{}] and undefined for both campaign and extra. The default applies to
 * undefined only, so an empty list from the caller stays empty. It is a single entry however many
 * skus there are, so a caller with several skus has to pass its own list to give one location for
 * each.
 */
const productTileViewed: AttributesOf<'trackProductTileViewed'> = (
  skus,
  locations = [{}],
  campaign,
  extra,
) => listedProductsWithBundles(skus, locations, campaign, extra);

/**
 * Serves both the 'Click Pay' and the 'Click Pay First Time' entries, so a change here alters both
 * events. Its type comes from the first operation alone, and the table compiles only while the
 * second accepts the same builder. getDeliveryServiceAttributes takes no arguments, so its values
 * don't come from the caller, and as the last spread they replace equal keys in attributes.
 * Bundles are looked up from the skus alone, without the locations that the cart builders pass.
 */
const clickPay: AttributesOf<'trackCheckoutActionButtonTapped'> = (attributes, skus) => ({
  ...attributes,
  ...getBundleAttributes(skus),
  ...getDeliveryServiceAttributes(),
});

/**
 * The key is the operation that callers use, and the text is what Mixpanel shows. The two may
 * differ, as in trackOrderCompleted, sent as 'Successful Order Screen Viewed'. Changing a text
 * splits the event's history in Mixpanel, while changing a key affects callers. Two operations may
 * share a text: trackPromoAdded and trackCheckoutPromoCodeAdded both send 'Promo Added', with cart
 * and checkout promo attributes respectively. trackLocationConfirmed picks out Status on purpose:
 * given Status 'Success', Street 'Augusta' and City 'Rio', it sends just the status, so replacing
 * its builder with a pass-through would put the address into Mixpanel.
 */
export const mixpanelEvents: EventTable = {
  // Sign-in, verification and profile
  trackSignUp: ['Sign Up', unchanged],
  trackSignOut: ['Sign Out', unchanged],
  trackLoginAttempt: ['Login Attempt', unchanged],
  trackLoginSuccess: ['Login Successful', unchanged],
  trackEnterPhoneNumber: ['Enter Phone Number'],
  trackEnterOtp: ['Enter OTP', unchanged],
  trackProfileScreenViewed: ['Profile Screen Viewed'],
  trackMobileVerificationModalViewed: ['Mobile Verification Modal Viewed'],
  trackMobileVerificationModalClicked: ['Mobile Verification Modal Clicked', unchanged],
  trackMobileVerificationFailureModalClicked: [
    'Mobile Verification Failure Modal Clicked',
    unchanged,
  ],
  trackLoginScreenViewed: ['Login Screen Viewed'],
  trackEnterWebOtpClicked: ['Click Enter Web OTP'],
  trackConfirmWebOtp: ['Confirm Web OTP', unchanged],
  trackEditFirstNameClicked: ['Edit First Name Clicked'],
  trackEditLastNameClicked: ['Edit Last Name Clicked'],
  trackEditBirthdateClicked: ['Edit Birthdate Clicked'],
  trackSaveUserInfo: ['Save User Info'],

  // Tab icons, screen views and skeletons
  trackDiscoveryScreenViewed: ['Discovery Screen Viewed'],
  trackDiscoverySkeletonScreenViewed: ['Discovery Skeleton Screen Viewed'],
  trackHomeIconClicked: ['Home Icon Clicked'],
  trackDiscoveryIconClicked: ['Discovery Icon Clicked'],
  trackUserIconClicked: ['User Icon Clicked'],
  trackHomeScreenViewed: ['Home Screen Viewed', unchanged],
  trackHomeSkeletonScreenViewed: ['Home Skeleton Screen Viewed'],
  trackBottomSheetSkeletonScreenViewed: ['Bottom Sheet Skeleton Screen Viewed'],
  trackCartSkeletonScreenViewed: ['Cart Skeleton Screen Viewed'],
  trackCheckoutSkeletonScreenViewed: ['Checkout Skeleton Screen Viewed'],
  trackSearchScreenViewed: ['Search Screen Viewed'],
  trackMapScreenViewed: ['Map Screen Viewed'],
  trackOrderIconClicked: ['Order Icon Clicked'],
  trackSearchIconClicked: ['Search Icon Clicked'],
  trackCartIconClicked: ['Cart Icon Clicked'],

  // Categories, search and products
  trackCategoryClicked: ['Category Clicked', unchanged],
  trackCategorySwiped: ['Category Swiped'],
  trackCategoryScreenViewed: ['Category Screen Viewed', unchanged],
  trackCategoryViewed: ['Category Viewed', unchanged],
  trackSearchTriggered: ['Search Triggered', searchTriggered],
  trackSearchClicked: ['Search Clicked'],
  trackProductDetailPageViewed: ['PDP Screen Viewed', productPageViewed],
  trackProductTileClicked: ['Product Tile Clicked', productTileClicked],
  trackProductTileViewed: ['Product Tile Viewed', productTileViewed],
  trackProductRequestSent: ['Product Request Sent', unchanged],
  trackExploreAllClicked: ['Explore All Clicked'],
  trackSearchSuggestionClicked: ['Search Suggestion Clicked', unchanged],
  trackViewMoreDescriptionClicked: ['View More Description Clicked', getCampaignAttributes],

  // Campaigns, widgets and sharing
  trackCampaignClicked: ['Campaign Clicked', campaignWithProducts],
  trackCampaignViewed: ['Campaign Viewed', campaignWithProducts],
  trackForYouBottomSheetViewed: ['For You Bottom Sheet Viewed', getCampaignAttributes],
  trackBasketAddedToCart: ['Basket Added to Cart', getCampaignAttributes],
  trackOrderHistoryWidgetClicked: ['Order History Widget Clicked'],
  trackReferralCodeWidgetClicked: ['Referral Code Widget Clicked'],
  trackWalletWidgetClicked: ['Wallet Widget Clicked'],
  trackSearchWidgetClicked: ['Search Widget Clicked'],
  trackShareCampaignClicked: ['Share Campaign Clicked', getCampaignAttributes],
  trackDismissedSharingCampaign: ['Dismissed Sharing Campaign', getCampaignAttributes],
  trackSharedCampaign: ['Shared Campaign', sharedCampaign],
  trackShareClicked: ['Share Clicked', unchanged],
  trackDismissedSharing: ['Dismissed Sharing', unchanged],
  trackShared: ['Shared', unchanged],
  trackPromoCodeCopied: ['Promo Code Copied', promoCodeCopied],
  trackSwimlaneScroll: ['Swimlane Scroll', getCampaignAttributes],
  trackViewMoreCampaignClicked: ['View More Campaign Clicked', getCampaignAttributes],
  trackAddressWidgetClicked: ['Address Widget Clicked'],
  trackTooltipViewed: ['Tooltip Viewed', unchanged],

  // Cart, promo codes and bundles
  trackAddToCart: ['Add to Cart', addToCart],
  trackFirstAddToCart: ['First Add to Cart', listedProductsWithBundles],
  trackRemoveFromCart: ['Remove from Cart', removeFromCart],
  trackCartScreenViewed: ['Cart Screen Viewed', cartScreenViewed],
  trackContinueToCheckout: ['Continue to Checkout', continueToCheckout],
  trackPromoAdded: ['Promo Added', withCartPromoStatus],
  trackPromoRemoved: ['Promo Removed', unchanged],
  trackBundleTriggered: ['Bundle Triggered', unchanged],
  trackIncreasedBundleSize: ['Increased Bundle Size', unchanged],
  trackLearnMoreMaxCapClicked: ['Learn More Max Cap Clicked'],
  trackMaxCapBottomsheetViewed: ['Max Cap Bottomsheet Viewed'],
  trackMaxCapWidgetViewed: ['Max Cap Widget Viewed', getCartPromoStatusAttributes],
  trackMOVModalReminderViewed: ['MOV Modal Reminder Viewed'],
  trackMOVModalReminderResponse: ['MOV Modal Reminder Response', unchanged],

  // Checkout and payment
  trackOrderCompleted: ['Successful Order Screen Viewed', orderCompleted],
  trackNativeCheckoutScreenViewed: ['Checkout Screen Viewed', withCheckoutPromoStatus],
  trackSelectPaymentMethod: ['Select Payment Method', unchanged],
  trackCheckoutPromoCodeAdded: ['Promo Added', withCheckoutPromoStatus],
  trackCheckoutPointsToggled: ['Use Points', unchanged],
  trackCheckoutFreeDeliveryTokenToggled: ['Use Free Delivery Token', unchanged],
  trackCheckoutPaymentMethodSelected: ['Payment Method Selected', unchanged],
  trackCheckoutIdentificationInformationAdded: ['ID Entered', unchanged],
  trackDeliveryNotesAdded: ['Delivery Notes Added', unchanged],
  trackCheckoutRiderTipChanged: ['Tip Added', unchanged],
  trackCheckoutActionButtonTapped: ['Click Pay', clickPay],
  trackCheckoutActionButtonTappedFirstTime: ['Click Pay First Time', clickPay],
  trackCheckoutConfirmed: ['Confirm Order Details', checkoutConfirmed],
  trackCheckoutError: ['Checkout Error', unchanged],
  trackGooglePayUserCancelled: ['Google Pay - User Cancelled', unchanged],
  trackApplePayUserCancelled: ['Apple Pay - User Cancelled', unchanged],
  trackCheckoutAgeConfirmationDialogViewed: ['Age verification modal viewed'],
  trackCheckoutBirthDateConfirmed: ['Confirm birthdate'],
  trackDeliverySlotSelected: ['Slot Selected', deliverySlotSelected],
  trackPaymentMethodDeleted: ['Saved Payment Method Deleted', unchanged],
  trackPaymentMethodOptionViewed: ['Payment Method Option Viewed', unchanged],
  trackPixSuggestionViewed: ['PIX Suggestion Viewed'],
  trackChangeToPixClicked: ['Change to Pix Clicked'],
  trackClickToPay: ['CTP Clicked'],
  trackFinishOrderOnAppClicked: ['Finish Order On App Clicked'],
  trackPaymentFailedBottomsheetViewed: ['Payment Failed Bottomsheet Viewed', unchanged],
  trackTryAgainForPaymentFailedClicked: ['Try Again for Payment Failed Clicked'],
  trackContinueShoppingForPaymentFailedClicked: ['Continue Shopping for Payment Failed Clicked'],

  // Orders, rating and support
  trackCurrentOrderScreenViewed: ['Current Order Screen Viewed', unchanged],
  trackPastOrderScreenViewed: ['Past Order Screen Viewed'],
  trackPastOrderClicked: ['Past Order Clicked'],
  trackCustomerSupportClicked: ['Customer Support Clicked', unchanged],
  trackOrderRatingViewed: ['Order Rating Viewed', unchanged],
  trackOrderRatingSubmitted: ['Order Rating Submitted', unchanged],
  trackOrderSupportSubmitted: ['Order Support Submitted', unchanged],
  trackOrderRatingDismissed: ['Order Rating Dismissed', unchanged],
  trackComplaintsBookClicked: ['Complaints Book Clicked'],
  trackOrderAgainClicked: ['Order Again Clicked'],

  // Location, address, store hours and assortment
  trackLocationSet: ['Location Set', unchanged],
  trackSelectAddressScreenViewed: ['Select Address Screen Viewed'],
  trackSelectAddress: ['Select Address'],
  trackSaveAddressClicked: ['Save Address Clicked', unchanged],
  trackEditAddressClicked: ['Edit Address Clicked', unchanged],
  trackDeleteAddressClicked: ['Delete Address Clicked', unchanged],
  trackStoreHoursViewed: ['Store Hours Viewed', unchanged],
  trackStoreHoursClicked: ['Store Hours Clicked', unchanged],
  trackLocationConfirmed: ['Confirm Location', ({ Status }) => ({ Status })],
  trackPinDropped: ['Pin Dropped', unchanged],
  trackAllowLocation: ['Allow Location', unchanged],
  trackRevalidateAddressAlertViewed: ['Revalidate Address Viewed'],
  trackRevalidateAddressAlertClicked: ['Revalidate Address Clicked'],
  trackSuperTovuUnavailableAlertViewed: ['SuperTovu Unavailable Alert Viewed'],
  trackSuperTovuUnavailableAlertClicked: ['SuperTovu Unavailable Alert Continue Clicked'],
  trackScheduleOrderClicked: ['Schedule Order Clicked', unchanged],
  trackInstantOrderClicked: ['Instant Order Clicked', unchanged],
  trackAssortmentBottomSheetClicked: [
    'Assortment Bottomsheet Clicked',
    getDeliveryServiceAttributes,
  ],
  trackAssortmentBottomSheetViewed: ['Assortment Bottomsheet Viewed', getDeliveryServiceAttributes],
  trackAssortmentTypeClicked: ['Assortment Type Clicked', assortmentTypeClicked],
  trackCoreNotificationBottomSheetViewed: [
    'Core Notification Bottomsheet Viewed',
    getDeliveryServiceAttributes,
  ],
  trackLearnMorePlusClicked: ['Learn More Plus Clicked'],
  trackChangeLocationToastViewed: ['Change Location Toast Viewed'],
  trackAddressWithNoComplementClicked: ['Address With No Complement Clicked'],
  trackUseCurrentLocationClicked: ['Use Current Location Clicked', unchanged],

  // Push, in-app messages, surveys and flags
  trackPushNotificationClicked: ['Push Notification Clicked', unchanged],
  trackKustomerPushNotificationClicked: ['Kustomer Push Notification Clicked'],
  trackInAppInterstitialViewed: ['In-App Interstitial Viewed', unchanged],
  trackFeatureFlagEvaluated: ['Feature Flag Assessed', unchanged],
  trackProgressiveProfilingViewed: ['Progressive Profiling Viewed', surveyInProgress],
  trackProgressiveProfilingClicked: ['Progressive Profiling Clicked', surveyInProgress],
  trackProgressiveProfilingAnswered: [
    'Progressive Profiling Answered',
    getProgressiveProfilingAttributes,
  ],
  trackProgressiveProfilingTreeCompleted: [
    'Progressive Profiling Tree Completed',
    surveyInProgress,
  ],
  trackMarketingPushResponse: ['Marketing Push Response', unchanged],
  trackPushMessageViewed: ['Info Push Message Viewed'],
  trackPushMessageClicked: ['Push Message Clicked', unchanged],
  trackReminderPushBottomSheetViewed: ['Reminder Push BottomSheet Viewed'],
  trackReminderPushBottomSheetClicked: ['Reminder Push BottomSheet Clicked', unchanged],
};
