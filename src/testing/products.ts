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
  const bySku = <Entry>(read: (product: InventoryProduct) => Entry) =>
    Object.fromEntries(products.map((entry) => [entry.sku, read(entry)]));
  dispatch(
    setProductStaticFields(
      bySku(({ sku, name, imageUrl, size, tags, brand, brandDivision, brandOwner }) => ({
        sku,
        name,
        imageUrl,
        size,
        tags,
        brand,
        brandDivision,
        brandOwner,
      })),
    ),
  );
  dispatch(
    setProductDynamicFields(
      bySku(({ sku, amount, compareAtPrice, quantity, maxQuantitySold }) => ({
        sku,
        amount,
        compareAtPrice,
        quantity,
        maxQuantitySold,
      })),
    ),
  );
  dispatch(setProductsCategoriesMap(bySku(() => ({ categories: [], subCategories: [] }))));
}
