/*
 * Turns analytics names and attributes into the form sent to Firebase, and gathers further
 * attributes from the store, the build settings, the catalog and the current route.
 */
import { getProductAttributes } from '@/catalog/productAttributes';
import { buildSettings } from '@/platform/buildSettings';
import { getCurrentRouteName } from '@/platform/navigation/navigationRef';
import { getState } from '@/state/access';
import { selectDeliveryAddress, selectHubId } from '@/state/hub/hubSelectors';
import { selectUserId } from '@/state/user/userSelectors';
import type { EventAttributes } from '../../analyticsOperations';

/** Lower-cases a text, with "_" in place of each blank, comma and hyphen. */
export function escapeParameter(text: string): string;
export function escapeParameter(text?: string): string | undefined;
export function escapeParameter(text?: string) {
  // Each matched character gets its own underscore, so "a, b" becomes "a__b". Absent text stays
  // undefined.
  return text?.replaceAll(/[ ,-]/g, '_').toLowerCase();
}

/** Escapes the top-level keys; values stay as they are. */
export const formatAttributes = (attributes: EventAttributes = {}): EventAttributes =>
  Object.fromEntries(
    Object.entries(attributes).map(([key, value]) => [escapeParameter(key), value]),
  );

export function getCoreAttributes() {
  const state = getState();
  // The ?? fallbacks below replace only null and undefined, so a latitude of 0 is sent as "0" and
  // a missing one as empty text.
  const { city, country, lat, lng } = selectDeliveryAddress(state);
  return {
    environment: buildSettings.ENV,
    user_id: selectUserId(state) ?? '',
    user_city: city ?? '',
    user_country: country ?? '',
    user_latitude: String(lat ?? ''),
    user_longitude: String(lng ?? ''),
    user_delivery_hub: selectHubId(state),
  };
}

/** Firebase's item parameters, for the first of the skus. */
export function getProductViewedAttributes(skus: string[]) {
  const products = getProductAttributes(skus);
  // The price of one unit fills both price and value: at price 5 and quantity 7, value is 5.
  const [price] = products['SKU Price'];
  return {
    currency: products.Currency,
    price,
    value: price,
    item_id: products['SKU ID'][0],
    item_name: products['SKU Name'][0],
    quantity: products['SKU Quantity'][0],
    origin: getCurrentRouteName(),
  };
}
