// The attributes of events that several providers report alike. A later key replaces an earlier one.
import { getBundleAttributes } from '@/cart/bundles/bundleAttributes';
import { getCartPromoStatusAttributes } from '@/cart/cartAttributes';
import { getCampaignAttributes } from '@/catalog/editorials/campaignAttributes';
import { getProgressiveProfilingAttributes } from '@/catalog/editorials/surveyAttributes';
import { getProductAttributes } from '@/catalog/productAttributes';
import {
  getCheckoutPromoStatusAttributes,
  getDeliveryServiceAttributes,
} from '@/checkout/checkoutAttributes';
import type {
  AnalyticsOperations,
  EventAttributes,
  OperationName,
  TrackedLocation,
} from '../analyticsOperations';
import {
  getCategoryAttributes,
  getSourceScreenAttributes,
  getSubcategoryAttributes,
  getTopsortAttributes,
} from '../locationAttributes';

/**
 * Takes the parameters from the operation's signature, so a builder that no longer fits its
 * operation fails to compile. A builder may still declare fewer parameters than the operation has.
 */
export type AttributesOf<Name extends OperationName> = (
  ...args: Parameters<AnalyticsOperations[Name]>
) => EventAttributes;

/** The products with their categories and sub-categories. */
export const productsInCategories = (skus: string[], locations?: TrackedLocation[]) => ({
  ...getCategoryAttributes(locations),
  ...getProductAttributes(skus),
  ...getSubcategoryAttributes(locations),
});

/** The products with where they were listed: categories, campaign and sponsoring. */
export const listedProducts: AttributesOf<'trackAddToCart'> = (skus, locations, campaign) => ({
  ...productsInCategories(skus, locations),
  ...getCampaignAttributes(campaign),
  ...getTopsortAttributes(locations),
});

/**
 * The caller's extra attributes come last and win over derived ones. Leaving them out is fine,
 * since spreading undefined adds nothing.
 */
export const listedProductsWithBundles: AttributesOf<'trackAddToCart'> = (
  skus,
  locations,
  campaign,
  extra,
) => ({
  ...listedProducts(skus, locations, campaign),
  ...getBundleAttributes(skus, locations),
  ...extra,
});

/**
 * Undefined locations become one empty location. Product, bundle and extra keys replace those of
 * the tile.
 */
export const productTileClicked: AttributesOf<'trackProductTileClicked'> = (
  tile,
  skus,
  locations = [{}],
  campaign,
  extra,
) => ({
  ...tile,
  ...listedProductsWithBundles(skus, locations, campaign, extra),
});

/**
 * Only reorders the arguments: the operation puts the campaign first, while listedProducts expects
 * it third.
 */
export const campaignWithProducts: AttributesOf<'trackCampaignViewed'> = (
  campaign,
  locations,
  skus,
) => listedProducts(skus, locations, campaign);

/**
 * The destination is written last, so a campaign key of that name cannot hide it.
 */
export const sharedCampaign: AttributesOf<'trackSharedCampaign'> = (campaign, destination) => ({
  ...getCampaignAttributes(campaign),
  Destination: destination,
});

export const promoCodeCopied: AttributesOf<'trackPromoCodeCopied'> = (name, campaign) => ({
  ...getCampaignAttributes(campaign),
  name,
});

/**
 * The cart's attributes come last, so what the caller measured wins over the values derived here.
 */
export const cartScreenViewed: AttributesOf<'trackCartScreenViewed'> = (
  cart,
  skus,
  campaign,
  locations,
) => ({
  ...productsInCategories(skus, locations),
  ...getCampaignAttributes(campaign),
  ...getBundleAttributes(skus, locations),
  ...getSourceScreenAttributes(locations),
  ...getCartPromoStatusAttributes(),
  ...cart,
});

/**
 * Delivery and promo status are read at the time of the call, so they describe the checkout as it
 * stands when the event is tracked.
 */
export const continueToCheckout: AttributesOf<'trackContinueToCheckout'> = (
  skus,
  locations,
  campaign,
) => ({
  ...listedProductsWithBundles(skus, locations, campaign),
  ...getSourceScreenAttributes(locations),
  ...getDeliveryServiceAttributes(),
  ...getCheckoutPromoStatusAttributes(),
});

/**
 * Both Braze and Firebase use this builder, so a change here alters the event in both.
 */
export const continueToPayment: AttributesOf<'trackContinueToPaymentClicked'> = (
  attributes,
  skus,
  locations,
) => ({
  ...attributes,
  ...productsInCategories(skus, locations),
  ...getDeliveryServiceAttributes(),
});

export const checkoutConfirmed: AttributesOf<'trackCheckoutConfirmed'> = (attributes) => ({
  ...attributes,
  ...getDeliveryServiceAttributes(),
  ...getCheckoutPromoStatusAttributes(),
});

/**
 * The order has no campaign argument, so listedProductsWithBundles receives undefined for it and
 * for the extra attributes.
 */
export const orderCompleted: AttributesOf<'trackOrderCompleted'> = (order, skus, locations) => ({
  ...order,
  ...listedProductsWithBundles(skus, locations),
  ...getSourceScreenAttributes(locations),
});

/**
 * The promo status does not come from the arguments; it replaces keys of the same name that the
 * caller passed.
 */
export const withCartPromoStatus = (attributes: EventAttributes) => ({
  ...attributes,
  ...getCartPromoStatusAttributes(),
});

/**
 * The checkout counterpart of withCartPromoStatus, with the same order of precedence. Braze and
 * Firebase both use it.
 */
export const withCheckoutPromoStatus = (attributes: EventAttributes) => ({
  ...attributes,
  ...getCheckoutPromoStatusAttributes(),
});

/**
 * The tapped type comes last, so it is reported even if the delivery attributes hold an
 * 'Assortment Type' of their own.
 */
export const assortmentTypeClicked = (type: string) => ({
  ...getDeliveryServiceAttributes(),
  'Assortment Type': type,
});

/**
 * The chosen title likewise wins over a delivery attribute named Slot.
 */
export const deliverySlotSelected = (title: string) => ({
  ...getDeliveryServiceAttributes(),
  Slot: title,
});

/** Ignores its arguments, so that a press event is not taken for an answer. */
export const surveyInProgress = () => getProgressiveProfilingAttributes();

/** The entries of a list attribute such as "Category Name"; none when it is absent. */
export const entriesOf = (list: unknown): unknown[] => (Array.isArray(list) ? list : []);
