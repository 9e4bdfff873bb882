/*
 * Maps analytics operations to Braze event names and to the functions that build their attributes.
 * A builder receives the arguments of its operation and returns one flat object, in which a later
 * spread replaces an earlier key. Cart, assortment and delivery values are read when the event is
 * built, not passed in by the caller. Several builders are leaner than their shared counterparts,
 * so a change to the shared ones does not reach every Braze event.
 */
import { getBundleAttributes } from '@/cart/bundles/bundleAttributes';
import { selectCartTotalQuantity } from '@/cart/cartSelectors';
import { selectCartTotalValue } from '@/cart/cartTotalSelectors';
import { getCampaignAttributes } from '@/catalog/editorials/campaignAttributes';
import { getProductAttributes } from '@/catalog/productAttributes';
import { getDeliveryServiceAttributes } from '@/checkout/checkoutAttributes';
import { getState } from '@/state/access';
import { selectCurrentAssortment } from '@/state/hub/hubSelectors';
import { getSourceScreenAttributes, getTopsortAttributes } from '../../locationAttributes';
import { type EventTable, unchanged } from '../analyticsEvent';
import {
  type AttributesOf,
  continueToPayment,
  listedProducts,
  productsInCategories,
  withCheckoutPromoStatus,
} from '../eventAttributes';

/**
 * The cart totals come from the store at this moment, so whether they count the added product
 * depends on when the caller tracks. The operation's extra attributes are not used here.
 */
const addToCart: AttributesOf<'trackAddToCart'> = (skus, locations, campaign) => ({
  ...listedProducts(skus, locations, campaign),
  'Count of # of units in Cart': selectCartTotalQuantity(getState()),
  'Sum of subtotal in Cart': selectCartTotalValue(getState()),
  'Assortment Type': selectCurrentAssortment(getState()),
});

/**
 * Product attributes come last and replace search attributes of the same name.
 */
const searchTriggered: AttributesOf<'trackSearchTriggered'> = (search, skus) => ({
  ...search,
  ...getProductAttributes(skus),
});

/**
 * The default is one empty location and applies only to undefined; an empty list is passed on as
 * it is.
 */
const productTile: AttributesOf<'trackProductTileClicked'> = (
  tile,
  skus,
  locations = [{}],
  campaign,
) => ({
  ...tile,
  ...listedProducts(skus, locations, campaign),
});

/**
 * Serves both the click and the view of a campaign. The campaign's own keys win over the
 * sponsoring ones.
 */
const campaignWithSponsoring: AttributesOf<'trackCampaignViewed'> = (campaign, locations) => ({
  ...getTopsortAttributes(locations),
  ...getCampaignAttributes(campaign),
});

/**
 * The cart's attributes come first, so product and campaign keys replace them. The shared
 * cartScreenViewed does the opposite and lets the cart win.
 */
const cartScreen: AttributesOf<'trackCartScreenViewed'> = (cart, skus, campaign, locations) => ({
  ...cart,
  ...productsInCategories(skus, locations),
  ...getCampaignAttributes(campaign),
});

/**
 * Bundles and promo status, which the shared continueToCheckout adds, are not part of this event.
 */
const checkoutStart: AttributesOf<'trackContinueToCheckout'> = (skus, locations, campaign) => ({
  ...listedProducts(skus, locations, campaign),
  ...getSourceScreenAttributes(locations),
  ...getDeliveryServiceAttributes(),
});

/**
 * The SKUs serve only to find bundle attributes; the products themselves are not listed.
 */
const clickPay: AttributesOf<'trackCheckoutActionButtonTapped'> = (attributes, skus) => ({
  ...attributes,
  ...getBundleAttributes(skus),
});

/**
 * No campaign is passed to listedProducts, since an order may hold products from several places.
 */
const order: AttributesOf<'trackOrderCompleted'> = (attributes, skus, locations) => ({
  ...attributes,
  ...listedProducts(skus, locations),
  ...getSourceScreenAttributes(locations),
});

/**
 * Two operations can share one event name: a promo code added in the cart and one added in
 * checkout both arrive as 'Promo Added'. Builders that pick fields, such as the one for 'Confirm
 * Location', drop whatever else the caller passed.
 */
export const brazeEvents: EventTable = {
  // Sign-in, verification and profile
  trackSignUp: ['Sign Up', unchanged],
  trackSignOut: ['Sign Out', unchanged],

  // Tab icons, screen views and skeletons
  trackDiscoveryScreenViewed: ['Discovery Screen Viewed'],
  trackDiscoverySkeletonScreenViewed: ['Discovery Skeleton Screen Viewed'],
  trackHomeScreenViewed: ['Home Screen Viewed'],
  trackSearchScreenViewed: ['Search Screen Viewed'],
  trackMapScreenViewed: ['Map Screen Viewed'],

  // Categories, search and products
  trackCategoryClicked: ['Category Clicked', unchanged],
  trackCategorySwiped: ['Category Swiped'],
  trackCategoryScreenViewed: ['Category Screen Viewed', unchanged],
  trackCategoryViewed: ['Category Viewed', unchanged],
  trackSearchTriggered: ['Search Triggered', searchTriggered],
  trackProductTileClicked: ['Product Tile Clicked', productTile],

  // Campaigns, widgets and sharing
  trackCampaignClicked: ['Campaign Clicked', campaignWithSponsoring],
  trackCampaignViewed: ['Campaign Viewed', campaignWithSponsoring],
  trackForYouBottomSheetViewed: ['For You Bottom Sheet Viewed', getCampaignAttributes],
  trackBasketAddedToCart: ['Basket Added to Cart', getCampaignAttributes],

  // Cart, promo codes and bundles
  trackAddToCart: ['Add to Cart', addToCart],
  trackRemoveFromCart: ['Remove from Cart', productsInCategories],
  trackCartScreenViewed: ['Cart Screen Viewed', cartScreen],
  trackContinueToCheckout: ['Continue to Checkout', checkoutStart],
  trackPromoAdded: ['Promo Added', unchanged],
  trackPromoRemoved: ['Promo Removed', unchanged],

  // Checkout and payment
  trackContinueToPaymentClicked: ['Continue-To-Payment Clicked', continueToPayment],
  trackOrderCompleted: ['Successful Order Screen Viewed', order],
  trackNativeCheckoutScreenViewed: ['Checkout Screen Viewed', withCheckoutPromoStatus],
  trackTipAdded: ['Tip Added', unchanged],
  trackCheckoutPromoCodeAdded: ['Promo Added', ({ name, status }) => ({ name, status })],
  trackCheckoutActionButtonTapped: ['Click Pay', clickPay],

  // Orders, rating and support
  trackOrderRatingSubmitted: ['Order Rating Submitted', unchanged],

  // Location, address, store hours and assortment
  trackOutOfDeliveryAreaViewed: ['Out Of Delivery Area Viewed'],
  trackLocationConfirmed: ['Confirm Location', ({ Status }) => ({ Status })],
  trackPinDropped: ['Pin Dropped', unchanged],

  // Push, in-app messages, surveys and flags
  trackPushNotificationClicked: ['Push Notification Clicked', unchanged],
  trackKustomerPushNotificationClicked: ['Kustomer Push Notification Clicked'],
};
