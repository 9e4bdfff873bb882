/*
 * Builds the attribute objects for AppsFlyer events from product SKUs and tracked locations.
 * Product details come from the catalog, and the currency is read from the store at each call, so
 * a value follows the hub selected at that moment. Locations are flattened to comma-separated
 * text, while product fields stay lists.
 */
import { selectCartFbContentForSkus } from '@/cart/cartSelectors';
import { getProducts } from '@/catalog/inventory';
import { getState } from '@/state/access';
import { selectHubCurrencyCode } from '@/state/hub/hubSelectors';
import type { TrackedLocation } from '../../analyticsOperations';

/**
 * The lists run in parallel: index 0 of the names, prices and quantities is the same product. Two
 * products give af_content_type ['product', 'product'], and no products give empty lists.
 */
export function getProductValues(skus: string[]) {
  const products = getProducts(skus);
  const names = products.map(({ name }) => name);
  const ids = products.map(({ sku }) => sku);
  const prices = products.map(({ amount }) => amount);
  const stock = products.map(({ quantity }) => quantity);
  return {
    'SKU Name': names,
    'SKU ID': ids,
    'SKU Price': prices,
    'SKU Quantity': stock,
    af_currency: selectHubCurrencyCode(getState()),
    af_content_type: products.map(() => 'product'),
    af_price: prices,
    af_quantity: stock,
    af_content: names,
    af_content_id: ids,
  };
}

/** A location without categories leaves an empty piece, as in "Fruit,Veg,". */
const joinField = (
  locations: TrackedLocation[],
  level: 'categories' | 'subCategories',
  field: 'id' | 'title',
) => locations.map((location) => location[level]?.map((entry) => entry[field]).join(',')).join(',');

/**
 * Without locations both values are ''. One location with categories titled Fruit and Veg gives
 * the name "Fruit,Veg".
 */
export const getCategoryValues = (locations: TrackedLocation[] = []) => ({
  'Category Name': joinField(locations, 'categories', 'title'),
  'Category ID': joinField(locations, 'categories', 'id'),
});

export const getSubcategoryValues = (locations: TrackedLocation[] = []) => ({
  'Sub-Category Name': joinField(locations, 'subCategories', 'title'),
  'Sub-Category ID': joinField(locations, 'subCategories', 'id'),
});

/** The values that AppsFlyer passes on to Facebook's ad network. */
export const getPartnerAttributes = (skus: string[]) => ({
  fb_content_type: 'product',
  fb_content_id: skus,
  fb_currency: selectHubCurrencyCode(getState()),
  fb_content: selectCartFbContentForSkus(getState(), skus),
});
