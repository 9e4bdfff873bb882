import type { ServerBundle } from '@/api/parsers/bundles/bundleRecords';
import { setupStore } from '@/app/store';
import { recalculateActivatedBundles, setBundlesAction } from '@/cart/bundles/bundleActions';
import { setCart } from '@/cart/cartSlice';
import {
  type pricingCases,
  pricingBundles,
  pricingProducts,
} from '../../server/rules/pricingCases';
import { fillShelves, product } from './products';

type Store = ReturnType<typeof setupStore>;
export type CartLines = (typeof pricingCases)[number]['cart'];

/** A store with the products and bundles for which the prices of carts are written down. */
export function openPricingShop(): Store {
  const store = setupStore();
  const products = pricingProducts.map(({ sku, ...fields }) => product(sku, fields));
  fillShelves(store.dispatch, products);
  store.dispatch(setBundlesAction(pricingBundles as ServerBundle[]));
  return store;
}

/** Lines of one product with different bundles are its units one after the other. */
export function fillCart({ dispatch }: Store, lines: CartLines): void {
  const cart: Record<string, { bundleId?: string }[]> = {};
  for (const { sku, units, bundleId } of lines) {
    (cart[sku] ??= []).push(...Array.from({ length: units }, () => ({ bundleId })));
  }
  dispatch(setCart(cart));
  dispatch(recalculateActivatedBundles());
}
