import type { EventAttributes, TrackedLocation } from '../../analyticsOperations';
import { type EventTable, unchanged } from '../analyticsEvent';
import { type AttributesOf, entriesOf, withCartPromoStatus } from '../eventAttributes';
import {
  getCategoryValues,
  getPartnerAttributes,
  getProductValues,
  getSubcategoryValues,
} from './appsFlyerValues';

const withSuccess = (attributes: EventAttributes) => ({
  ...attributes,
  af_success: attributes.Status === 'Success',
});

const products = (skus: string[], locations?: TrackedLocation[]) => ({
  ...getProductValues(skus),
  ...getCategoryValues(locations),
  ...getSubcategoryValues(locations),
});

const productsForPartners = (skus: string[], locations?: TrackedLocation[]) => ({
  ...products(skus, locations),
  ...getPartnerAttributes(skus),
});

const category = (attributes: EventAttributes) => ({
  'Category Name': entriesOf(attributes['Category Name']).join(','),
  'Category ID': entriesOf(attributes['Category ID']).join(','),
  af_content_type: ['product_group'],
});

const search = (attributes: EventAttributes) => ({
  ...attributes,
  af_search_string: attributes['Search Term'],
});

const cartScreen: AttributesOf<'trackCartScreenViewed'> = (cart, skus, _campaign, locations) => ({
  ...products(skus, locations),
  ...cart,
  af_quantity: cart['Number of SKUs'],
});

const promo = (attributes: EventAttributes) =>
  withCartPromoStatus({ ...attributes, af_success: attributes.status === 'Successful' });

const checkoutScreen = (attributes: EventAttributes) => ({
  Currency: attributes.Currency,
  'SKU ID': attributes['SKU ID'],
  'SKU Name': attributes['SKU Name'],
  'SKU Price': attributes['SKU Price'],
  af_currency: attributes.Currency,
});

const confirmedLocation = (attributes: EventAttributes) => ({
  ...attributes,
  af_city: attributes.City,
  af_country: attributes.Country,
  af_lat: attributes.Latitude,
  af_long: attributes.Longitude,
});

/** Lists each line of the order once; `af_quantity` counts its units. */
export function getPurchaseValues(order: EventAttributes) {
  const lines = entriesOf(order['Quantity of SKUs']) as { sku?: string }[];
  const skus = lines.flatMap(({ sku }) => sku || []);
  return {
    ...order,
    ...getPartnerAttributes(skus),
    ...getProductValues(skus),
    af_revenue: order['Cart Total Value'],
    af_currency: order.Currency,
    af_purchase_currency: order.Currency,
    af_order_id: order.orderId,
    af_quantity: order['Number of SKUs'],
    af_customer_user_id: order['User ID'],
  };
}

export const appsFlyerEvents: EventTable = {
  trackSignUp: ['af_complete_registration', withSuccess],
  trackSignOut: ['Sign Out', withSuccess],
  trackLoginSuccess: ['af_login', unchanged],
  trackHomeScreenViewed: ['Home Screen Viewed'],
  trackDiscoveryScreenViewed: ['Discovery Screen Viewed'],
  trackSearchScreenViewed: ['Search Screen Viewed'],
  trackSearchTriggered: ['Search Triggered', search],
  trackCategoryViewed: ['Category Viewed', category],
  trackCampaignViewed: ['Campaign Viewed'],
  trackProductTileViewed: ['af_content_view', getProductValues],
  trackProductDetailPageViewed: ['PDP Screen Viewed', productsForPartners],
  trackAddToCart: ['af_add_to_cart', productsForPartners],
  trackRemoveFromCart: ['Remove from Cart', productsForPartners],
  trackCartScreenViewed: ['Cart Screen Viewed', cartScreen],
  trackPromoAdded: ['Promo Added', promo],
  trackContinueToCheckout: ['af_initiated_checkout'],
  trackNativeCheckoutScreenViewed: ['Checkout Screen Viewed', checkoutScreen],
  trackLocationConfirmed: ['Confirm Location', confirmedLocation],
  trackPushNotificationClicked: ['Push Notification Clicked', unchanged],
};
