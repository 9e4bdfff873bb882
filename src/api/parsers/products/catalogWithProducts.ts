import { extendRecord } from '@/lib/extendRecord';
import type { CatalogCategory, ProductDynamicFields, ProductStaticFields } from './productRecords';
import { shouldHideProduct } from './productRules';

/** A product of the catalogue tree; one whose static fields are not there yet has none. */
export type CatalogProduct = Partial<ProductStaticFields> & ProductDynamicFields;

/** The tree with its skus replaced by products; those without a price or hidden are left out. */
export function updateCatalogWithUpdatedProductFields(
  categories: readonly CatalogCategory[],
  staticFieldsMap: Record<string, ProductStaticFields>,
  dynamicFieldsMap: Record<string, ProductDynamicFields>,
): CatalogCategory<CatalogProduct>[] {
  const toProducts = (skus: string[]) =>
    skus.flatMap((sku) => {
      const staticFields: Partial<ProductStaticFields> | undefined = staticFieldsMap[sku];
      const dynamicFields = dynamicFieldsMap[sku];
      if (!dynamicFields || shouldHideProduct(staticFields ?? {}, dynamicFields)) return [];
      return staticFields ? extendRecord(staticFields, dynamicFields) : dynamicFields;
    });
  return categories.map((category) => ({
    ...category,
    subCategory: category.subCategory.map((subCategory) => ({
      ...subCategory,
      products: toProducts(subCategory.products),
    })),
  }));
}
