import { mapValues } from 'es-toolkit/object/mapValues';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import {
  setProductDynamicFields,
  setProductStaticFields,
  setProductsCategoriesMap,
} from '@/catalog/productsSlice';
import type { AppDispatch } from '@/state/access';

/** A product on the shelf: 10 units at 10 each, unless a test says otherwise. */
export const product = (sku: string, fields: Partial<InventoryProduct> = {}): InventoryProduct => ({
  id: sku,
  sku,
  name: `Product ${sku}`,
  imageUrl: '',
  size: '',
  brand: '',
  brandDivision: '',
  brandOwner: '',
  amount: 10,
  quantity: 10,
  locationAttributes: { categories: [], subCategories: [] },
  ...fields,
});

/** Makes these products the whole core catalogue. */
export function fillShelves(dispatch: AppDispatch, products: InventoryProduct[]): void {
  const bySku = Object.fromEntries(products.map((entry) => [entry.sku, entry]));
  dispatch(setProductStaticFields(bySku));
  dispatch(setProductDynamicFields(bySku));
  const noPlaces = { categories: [], subCategories: [] };
  dispatch(setProductsCategoriesMap(mapValues(bySku, () => noPlaces)));
}
