import type {
  InventoryProduct,
  LocationAttributes,
  ProductCategoriesEntry,
  ProductDynamicFields,
  ProductLookup,
  ProductStaticFields,
} from '@/api/parsers/products/productRecords';
import { shouldHideProduct } from '@/api/parsers/products/productRules';
import { extendRecord } from '@/lib/extendRecord';

type StaticFieldsMap = Record<string, ProductStaticFields>;
type DynamicFieldsMap = Record<string, ProductDynamicFields>;
type CategoriesMap = Record<string, ProductCategoriesEntry>;

/** A placement of one product that replaces the categories in its record. */
export type ProductLocation = LocationAttributes & { sku: string };

interface CachedRecord {
  dynamicFields: ProductDynamicFields;
  placement: ProductCategoriesEntry;
  record: InventoryProduct;
}

// Cards compare records by identity, so a record is reused while its static fields, dynamic fields
// and categories are unchanged.
const cachedRecords = new WeakMap<ProductStaticFields, CachedRecord>();

/** The product as screens use it, or nothing when the shop does not offer it now. */
export function lookupInventoryInternal(
  sku: string,
  staticFieldsMap: StaticFieldsMap,
  dynamicFieldsMap: DynamicFieldsMap,
  categoriesMap: CategoriesMap,
): InventoryProduct | undefined {
  const staticFields = staticFieldsMap[sku];
  const dynamicFields = dynamicFieldsMap[sku];
  const placement = categoriesMap[sku];
  if (!staticFields || !dynamicFields || !placement) return undefined;
  if (shouldHideProduct(staticFields, dynamicFields)) return undefined;

  const cached = cachedRecords.get(staticFields);
  if (cached?.dynamicFields === dynamicFields && cached.placement === placement)
    return cached.record;
  const { categories, subCategories } = placement;
  const record = {
    id: staticFields.sku,
    ...staticFields,
    ...dynamicFields,
    locationAttributes: { categories, subCategories },
  };
  cachedRecords.set(staticFields, { dynamicFields, placement, record });
  return record;
}

/** The products of these skus in their order, without those that have no record. */
export function getProductsInternal(
  skus: readonly string[] = [],
  staticFieldsMap: StaticFieldsMap,
  dynamicFieldsMap: DynamicFieldsMap,
  categoriesMap: CategoriesMap,
  locations: readonly ProductLocation[] = [],
): InventoryProduct[] {
  return skus.flatMap((sku) => {
    const product = lookupInventoryInternal(sku, staticFieldsMap, dynamicFieldsMap, categoriesMap);
    if (!product) return [];
    if (!locations.length) return product;
    return extendRecord(product, {
      locationAttributes: locations.find((location) => location.sku === sku),
    });
  });
}

export const inventoryLookupFn =
  (
    staticFieldsMap: StaticFieldsMap,
    dynamicFieldsMap: DynamicFieldsMap,
    categoriesMap: CategoriesMap,
  ): ProductLookup =>
  (sku) =>
    lookupInventoryInternal(sku, staticFieldsMap, dynamicFieldsMap, categoriesMap);

/** The skus of a list, without the entries that have none. */
export const mapProductsToSkus = (
  products: readonly ({ sku?: string | null } | null | undefined)[] = [],
): string[] => products.flatMap((product) => product?.sku || []);
