import type { InventoryProduct, ProductLookup } from '@/api/parsers/products/productRecords';
import { getState, useAppSelector } from '@/state/access';
import { selectInventoryLookupFn, selectProduct } from './inventorySelectors';
import { type ProductLocation, getProductsInternal } from './productRecord';
import {
  selectProductDynamicFields,
  selectProductStaticFields,
  selectProductsCategoriesMap,
} from './productsSelectors';

/** The product that the current assortment has at this moment. */
export const getProductFromInventory: ProductLookup = (sku) => selectProduct(getState(), sku);

/** The products that the current assortment has at this moment, in the order of the skus. */
export function getProducts(
  skus?: readonly string[],
  locations?: readonly ProductLocation[],
): InventoryProduct[] {
  const state = getState();
  return getProductsInternal(
    skus,
    selectProductStaticFields(state),
    selectProductDynamicFields(state),
    selectProductsCategoriesMap(state),
    locations,
  );
}

export const useInventoryLookupFn = (): ProductLookup => useAppSelector(selectInventoryLookupFn);
