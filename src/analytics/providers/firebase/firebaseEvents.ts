/*
 * Maps analytics operations to Firebase event names and to the functions that build their
 * parameters. Builders shared with other providers keep readable keys such as 'Assortment Type',
 * while the local ones rename chosen fields to the names Firebase reports use and drop the rest.
 * FirebaseService formats the result before logging it. Operations may share a name: both tip
 * operations send tip_added, and both promo operations send promo_added. A new name must fit the
 * length limit: continue_shopping_4payment_failed_click has 39 characters, whereas the form
 * continue_shopping_for_payment_failed_clicked would have 44.
 */
import { getCampaignAttributes } from '@/catalog/editorials/campaignAttributes';
import { getProgressiveProfilingAttributes } from '@/catalog/editorials/surveyAttributes';
import { getDeliveryServiceAttributes } from '@/checkout/checkoutAttributes';
import { getCurrentRouteName } from '@/platform/navigation/navigationRef';
import type {
  CampaignTrackerArgs,
  EventAttributes,
  TrackedLocation,
} from '../../analyticsOperations';
import { type EventTable, unchanged } from '../analyticsEvent';
import {
  assortmentTypeClicked,
  campaignWithProducts,
  cartScreenViewed,
  checkoutConfirmed,
  continueToCheckout,
  continueToPayment,
  deliverySlotSelected,
  entriesOf,
  listedProductsWithBundles,
  orderCompleted,
  productTileClicked,
  promoCodeCopied,
  sharedCampaign,
  surveyInProgress,
  withCartPromoStatus,
  withCheckoutPromoStatus,
} from '../eventAttributes';
import { escapeParameter, getProductViewedAttributes } from './firebaseParameters';

/**
 * Reduces the category lists to their first entries, because view_item_list describes a single
 * category here. With names ['Fruit', 'Veg'] and IDs ['7', '9'], item_category_name is 'Fruit',
 * item_category is the escaped form of 'Fruit', and item_category_id is '7'. Each list is read on
 * its own, so the fields belong together only if the caller keeps the lists in the same order. A
 * missing list leaves its field undefined and does not affect the others.
 */
function itemList(category: EventAttributes) {
  // entriesOf turns anything but an array into an empty list. Without it, destructuring an absent
  // name would throw, and a plain string 'Fruit' would yield its first letter 'F'. The entry is
  // still of unknown type, which is why its type is checked before it is escaped.
  const [name] = entriesOf(category['Category Name']);
  return {
    item_category: typeof name === 'string' ? escapeParameter(name) : undefined,
    item_category_name: name,
    item_category_id: entriesOf(category['Category ID'])[0],
    number_of_products_oos: entriesOf(category['Number of products OOS'])[0],
  };
}

/**
 * Keeps two fields and drops the rest of the search. A search for 'milk' with 12 results gives
 * search_term 'milk' and quantity 12; a field the caller left out becomes undefined. The keys on
 * the right must match the caller's spelling exactly, including the spaces.
 */
const searchResults = (search: EventAttributes) => ({
  search_term: search['Search Term'],
  quantity: search['Number of Results'],
});

/**
 * Describes a tapped campaign by its ID, its container type and the screen it was tapped on. The
 * first location decides the origin: [{ sourceScreen: 'Search' }] gives 'Search', while an empty
 * list, a missing sourceScreen or an empty one falls back to the current route. That route is read
 * when the event is built, so a caller that navigates before tracking may report the new screen
 * instead. Further locations are ignored, but the list itself must be present.
 */
function banner(campaign: CampaignTrackerArgs, locations: TrackedLocation[]) {
  // The campaign goes through the shared builder first, so the ID and container type are the same
  // values that other campaign events report. The two keys read below must stay in step with the
  // names that builder writes.
  const attributes = getCampaignAttributes(campaign);
  return {
    banner_id: attributes['Campaign ID'],
    banner_action_kind: attributes['Container Type'],
    origin: locations[0]?.sourceScreen || getCurrentRouteName(),
  };
}

/**
 * Works both as the builder of user_notify_when_available and as a part of address. The default
 * lets the event be tracked without a location, which leaves both fields undefined; it covers
 * undefined but not null. There is no fallback for zero, so a latitude of 0 is passed on as 0.
 * Other fields of the location are dropped.
 */
const coordinates = ({ Latitude, Longitude }: EventAttributes = {}) => ({
  latitude: Latitude,
  longitude: Longitude,
});

/**
 * Lists the fields to send one by one, so an attribute added to the caller's location does not
 * reach user_set_address until it is named here too. The source keys have to match the caller's
 * spelling, ShopShub included. Unlike coordinates, this has no default, so the location must be an
 * object. Status, the one field Braze takes from the same operation, is not sent. For a location
 * with only City and Latitude, the remaining fields are present but undefined.
 */
const address = (location: EventAttributes) => ({
  country: location.Country,
  city: location.City,
  zip: location.Zipcode,
  store_id: location.ShopShub,
  formatted_address: location.FormattedAddress,
  ...coordinates(location),
  id: location.Id,
  street: location.Street,
  neighborhood: location.Neighborhood,
  nickname: location.LabelId,
});

/**
 * Builds the parameters of begin_checkout and the first part of purchase. Firebase needs the
 * currency beside the value to count it as revenue, so the two belong together. The amount is
 * passed on without conversion, in whatever unit the caller uses.
 */
const orderValue = ({ Currency, Amount }: EventAttributes) => ({
  currency: Currency,
  value: Amount,
});

/**
 * Serves ecommerce_purchase and first_purchase, so a customer's first order can be matched across
 * both events by its transactionId. An order with Currency 'BRL', Amount 50, 'Order ID' 'A1' and
 * 'Delivery Fee' 5 gives currency 'BRL', value 50, transactionId 'A1' and shipping 5. The fee is
 * reported beside the value and is neither added to it nor taken off. These events belong to the
 * tap on the checkout button; the completed order is reported separately through orderCompleted.
 */
const purchase = (order: EventAttributes) => ({
  ...orderValue(order),
  transactionId: order['Order ID'],
  shipping: order['Delivery Fee'],
});

/** Firebase accepts event names of up to 40 letters, digits and "_". */
export const firebaseEvents: EventTable = {
  // Sign-in, verification and profile
  trackSignUp: ['sign_up', ({ Status }) => ({ method: 'Mobile', status: Status })],
  trackSignOut: ['logout', ({ Status }) => ({ status: Status })],
  trackLoginAttempt: ['login_failed'],
  trackLoginSuccess: ['login', (login) => ({ method: login['Login Type'] })],
  trackEnterPhoneNumber: ['enter_phone_number'],
  trackEnterOtp: ['enter_otp', unchanged],
  trackProfileScreenViewed: ['profile_screen_viewed'],
  trackMobileVerificationModalViewed: ['mobile_verification_modal_viewed'],
  trackMobileVerificationModalClicked: ['mobile_verification_modal_clicked', unchanged],
  trackMobileVerificationFailureModalClicked: [
    'mobile_verification_failure_modal_click',
    unchanged,
  ],
  trackLoginScreenViewed: ['login_screen_viewed'],
  trackEnterWebOtpClicked: ['click_enter_web_otp'],
  trackConfirmWebOtp: ['confirm_web_otp', unchanged],
  trackEditFirstNameClicked: ['edit_first_name_clicked'],
  trackEditLastNameClicked: ['edit_last_name_clicked'],
  trackEditBirthdateClicked: ['edit_birthdate_clicked'],
  trackSaveUserInfo: ['save_user_info'],

  // Tab icons, screen views and skeletons
  trackDiscoveryScreenViewed: ['discovery_screen_viewed'],
  trackDiscoverySkeletonScreenViewed: ['discovery_skeleton_screen_viewed'],
  trackHomeIconClicked: ['home_icon_clicked'],
  trackDiscoveryIconClicked: ['discovery_icon_clicked'],
  trackUserIconClicked: ['user_icon_clicked'],
  trackHomeScreenViewed: ['view_home', (home) => ({ delivery_eta: home['Delivery ETA'] })],
  trackHomeSkeletonScreenViewed: ['home_skeleton_screen_viewed'],
  trackBottomSheetSkeletonScreenViewed: ['bottom_sheet_skeleton_screen_viewed'],
  trackCartSkeletonScreenViewed: ['cart_skeleton_screen_viewed'],
  trackCheckoutSkeletonScreenViewed: ['checkout_skeleton_screen_viewed'],
  trackSearchScreenViewed: ['search_screen_viewed'],
  trackMapScreenViewed: ['map_screen_viewed'],
  trackOrderIconClicked: ['order_icon_clicked'],
  trackSearchIconClicked: ['search_icon_clicked'],
  trackCartIconClicked: ['cart_icon_clicked'],

  // Categories, search and products
  trackCategoryClicked: ['category_clicked', unchanged],
  trackCategorySwiped: ['category_swiped'],
  trackCategoryScreenViewed: ['view_item_list', itemList],
  trackCategoryViewed: ['category_viewed', unchanged],
  trackSearchTriggered: ['view_search_results', searchResults],
  trackSearchClicked: ['search_clicked'],
  trackProductDetailPageViewed: ['view_item', getProductViewedAttributes],
  trackProductTileClicked: ['product_tile_clicked', productTileClicked],
  trackProductTileViewed: ['impression_item', getProductViewedAttributes],
  trackProductRequestSent: ['product_request_sent', unchanged],
  trackExploreAllClicked: ['explore_all_clicked'],
  trackSearchSuggestionClicked: ['search_suggestion_clicked', unchanged],
  trackViewMoreDescriptionClicked: ['view_more_description_clicked', getCampaignAttributes],

  // Campaigns, widgets and sharing
  trackCampaignClicked: ['click_home_banner', banner],
  trackCampaignViewed: ['campaign_viewed', campaignWithProducts],
  trackForYouBottomSheetViewed: ['for_you_bottom_sheet_viewed', getCampaignAttributes],
  trackBasketAddedToCart: ['basket_added_to_cart', getCampaignAttributes],
  trackOrderHistoryWidgetClicked: ['order_history_widget_clicked'],
  trackReferralCodeWidgetClicked: ['referral_code_widget_clicked'],
  trackWalletWidgetClicked: ['wallet_widget_clicked'],
  trackSearchWidgetClicked: ['search_widget_clicked'],
  trackShareCampaignClicked: ['share_campaign_clicked', getCampaignAttributes],
  trackDismissedSharingCampaign: ['dismissed_sharing_campaign', getCampaignAttributes],
  trackSharedCampaign: ['shared_campaign', sharedCampaign],
  trackShareClicked: ['share_clicked', unchanged],
  trackDismissedSharing: ['dismissed_sharing', unchanged],
  trackShared: ['shared', unchanged],
  trackPromoCodeCopied: ['promo_code_copied', promoCodeCopied],
  trackSwimlaneScroll: ['swimlane_scroll', getCampaignAttributes],
  trackViewMoreCampaignClicked: ['view_more_campaign_clicked', getCampaignAttributes],
  trackAddressWidgetClicked: ['address_widget_clicked'],
  trackTooltipViewed: ['tooltip_viewed', unchanged],

  // Cart, promo codes and bundles
  trackAddToCart: ['add_to_cart', getProductViewedAttributes],
  trackFirstAddToCart: ['first_add_to_cart', listedProductsWithBundles],
  trackRemoveFromCart: ['remove_from_cart', getProductViewedAttributes],
  trackCartScreenViewed: ['cart_screen_viewed', cartScreenViewed],
  trackContinueToCheckout: ['continue_to_checkout', continueToCheckout],
  trackPromoAdded: ['promo_added', withCartPromoStatus],
  trackPromoRemoved: ['promo_removed', unchanged],
  trackBundleTriggered: ['bundle_triggered', unchanged],
  trackIncreasedBundleSize: ['increased_bundle_size', unchanged],
  trackLearnMoreMaxCapClicked: ['learn_more_max_cap_clicked'],
  trackMaxCapBottomsheetViewed: ['max_cap_bottomsheet_viewed'],
  trackMaxCapWidgetViewed: ['max_cap_widget_viewed', getDeliveryServiceAttributes],
  trackMOVModalReminderViewed: ['mov_modal_reminder_viewed'],
  trackMOVModalReminderResponse: ['mov_modal_reminder_response', unchanged],

  // Checkout and payment
  trackContinueToPaymentClicked: ['continue_to_payment_clicked', continueToPayment],
  trackOrderCompleted: ['successful_order_screen_viewed', orderCompleted],
  trackNativeCheckoutScreenViewed: ['begin_checkout', orderValue],
  trackTipAdded: ['tip_added', unchanged],
  trackSelectPaymentMethod: ['select_payment_method', unchanged],
  trackCheckoutPromoCodeAdded: ['promo_added', withCheckoutPromoStatus],
  trackCheckoutPointsToggled: ['use_points', unchanged],
  trackCheckoutFreeDeliveryTokenToggled: ['use_free_delivery_token', unchanged],
  trackCheckoutPaymentMethodSelected: ['payment_method_selected', unchanged],
  trackCheckoutIdentificationInformationAdded: ['id_entered', unchanged],
  trackDeliveryNotesAdded: ['delivery_notes_added', unchanged],
  trackCheckoutRiderTipChanged: ['tip_added', unchanged],
  trackCheckoutActionButtonTapped: ['ecommerce_purchase', purchase],
  trackCheckoutActionButtonTappedFirstTime: ['first_purchase', purchase],
  trackCheckoutConfirmed: ['confirm_order_details', checkoutConfirmed],
  trackCheckoutError: ['checkout_error', unchanged],
  trackGooglePayUserCancelled: ['gpay_user_cancelled', unchanged],
  trackApplePayUserCancelled: ['apple_pay_user_cancelled', unchanged],
  trackCheckoutAgeConfirmationDialogViewed: ['age_verification_modal_viewed'],
  trackCheckoutBirthDateConfirmed: ['confirm_birthdate'],
  trackDeliverySlotSelected: ['slot_selected', deliverySlotSelected],
  trackPaymentMethodDeleted: ['saved_payment_method_deleted', unchanged],
  trackPaymentMethodOptionViewed: ['payment_method_option_viewed', unchanged],
  trackPixSuggestionViewed: ['pix_suggestion_viewed'],
  trackChangeToPixClicked: ['change_to_pix_clicked'],
  trackClickToPay: ['ctp_clicked'],
  trackFinishOrderOnAppClicked: ['finish_order_on_app_clicked'],
  trackPaymentFailedBottomsheetViewed: ['payment_failed_bottomsheet_viewed', unchanged],
  trackTryAgainForPaymentFailedClicked: ['try_again_for_payment_failed_clicked'],
  trackContinueShoppingForPaymentFailedClicked: ['continue_shopping_4payment_failed_click'],

  // Orders, rating and support
  trackCurrentOrderScreenViewed: ['current_order_screen_viewed', unchanged],
  trackPastOrderScreenViewed: ['past_order_screen_viewed'],
  trackPastOrderClicked: ['past_order_clicked'],
  trackCustomerSupportClicked: ['customer_support_clicked', unchanged],
  trackOrderRatingViewed: ['order_rating_viewed', unchanged],
  trackOrderRatingSubmitted: ['order_rating_submitted', unchanged],
  trackOrderSupportSubmitted: ['order_support_submitted', unchanged],
  trackOrderRatingDismissed: ['order_rating_dismissed', unchanged],
  trackComplaintsBookClicked: ['complaints_book_clicked'],
  trackOrderAgainClicked: ['order_again_clicked'],

  // Location, address, store hours and assortment
  trackLocationSet: ['location_set', unchanged],
  trackSelectAddressScreenViewed: ['select_address_screen_viewed'],
  trackOutOfDeliveryAreaViewed: ['user_notify_when_available', coordinates],
  trackSelectAddress: ['select_address'],
  trackSaveAddressClicked: ['save_address_clicked', unchanged],
  trackEditAddressClicked: ['edit_address_clicked', unchanged],
  trackDeleteAddressClicked: ['delete_address_clicked', unchanged],
  trackStoreHoursViewed: ['store_hours_viewed', unchanged],
  trackStoreHoursClicked: ['store_hours_clicked', unchanged],
  trackLocationConfirmed: ['user_set_address', address],
  trackPinDropped: ['pin_dropped', unchanged],
  trackAllowLocation: ['allow_location', unchanged],
  trackRevalidateAddressAlertViewed: ['revalidate_address_viewed'],
  trackRevalidateAddressAlertClicked: ['revalidate_address_clicked'],
  trackSuperTovuUnavailableAlertViewed: ['super_tovu_unavailable_alert_viewed'],
  trackSuperTovuUnavailableAlertClicked: ['super_tovu_unavailable_alert_clicked'],
  trackScheduleOrderClicked: ['schedule_order_clicked', unchanged],
  trackInstantOrderClicked: ['instant_order_clicked', unchanged],
  trackAssortmentBottomSheetClicked: [
    'assortment_bottomsheet_clicked',
    getDeliveryServiceAttributes,
  ],
  trackAssortmentBottomSheetViewed: ['assortment_bottomsheet_viewed', getDeliveryServiceAttributes],
  trackAssortmentTypeClicked: ['assortment_type_clicked', assortmentTypeClicked],
  trackCoreNotificationBottomSheetViewed: [
    'core_notification_bottomsheet_viewed',
    getDeliveryServiceAttributes,
  ],
  trackLearnMorePlusClicked: ['learn_more_plus_clicked'],
  trackChangeLocationToastViewed: ['change_location_toast_viewed'],
  trackAddressWithNoComplementClicked: ['address_with_no_complement_clicked'],
  trackUseCurrentLocationClicked: ['use_current_location_clicked', unchanged],

  // Push, in-app messages, surveys and flags
  trackPushNotificationClicked: ['push_notification_clicked', unchanged],
  trackKustomerPushNotificationClicked: ['kustomer_push_notification_clicked'],
  trackInAppInterstitialViewed: ['in_app_interstitial_viewed', unchanged],
  trackFeatureFlagEvaluated: ['feature_flag_assessed', unchanged],
  trackProgressiveProfilingViewed: ['progressive_profiling_viewed', surveyInProgress],
  trackProgressiveProfilingClicked: ['progressive_profiling_clicked', surveyInProgress],
  trackProgressiveProfilingAnswered: [
    'progressive_profiling_answered',
    getProgressiveProfilingAttributes,
  ],
  trackProgressiveProfilingTreeCompleted: [
    'progressive_profiling_tree_completed',
    surveyInProgress,
  ],
  trackMarketingPushResponse: ['marketing_push_response', unchanged],
  trackPushMessageViewed: ['info_push_message_viewed'],
  trackPushMessageClicked: ['push_message_clicked', unchanged],
  trackReminderPushBottomSheetViewed: ['reminder_push_bottom_sheet_viewed'],
  trackReminderPushBottomSheetClicked: ['reminder_push_bottom_sheet_clicked', unchanged],
};
