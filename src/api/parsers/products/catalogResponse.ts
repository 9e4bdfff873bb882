import { PixelRatio } from 'react-native';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { ProductAttributeNames } from '@/ui';
import type { AllCategoriesQuery, StaticProductFieldsFragment } from '../../operations.generated';
import type {
  CatalogCategory,
  CatalogSubCategory,
  CategorySummary,
  ProductCategoriesEntry,
  ProductStaticFields,
} from './productRecords';
import { formatSize } from './productSize';
import { withQuery } from './webpAddress';

type Categories = NonNullable<AllCategoriesQuery['availableCategories']>['categories'];
type SubCategories = NonNullable<NonNullable<Categories>[number]>['subCategories'];

interface ProductMaps {
  productDataMap: Record<string, ProductStaticFields>;
  productsCategoriesMap: Record<string, ProductCategoriesEntry>;
}

/** The four parts in which the store keeps a catalogue. */
interface CatalogEntries extends ProductMaps {
  catalog: Record<string, CatalogCategory>;
  categories: CategorySummary[];
}

export function parseCatalogResponseToStateEntries(
  response: AllCategoriesQuery | null | undefined,
  assortment?: AssortmentType | null,
): CatalogEntries {
  const { catalog, ...productMaps } = parseAndValidateCatalogData(response, assortment);
  return {
    catalog: Object.fromEntries(catalog.map((category) => [category.id, withSkusOnly(category)])),
    categories: catalog.map(({ id, title, imageUrl }) => ({ id, title, imageUrl })),
    ...productMaps,
  };
}

export function parseAndValidateCatalogData(
  response: AllCategoriesQuery | null | undefined,
  assortment?: AssortmentType | null,
): ProductMaps & { catalog: CatalogCategory<ProductStaticFields>[] } {
  const catalog: CatalogCategory<ProductStaticFields>[] = [];
  for (const category of response?.availableCategories?.categories ?? []) {
    if (!category?.cmsMainCategory || !category.subCategories) continue;
    const { wemu_id: id, title, list_image_three: image } = category.cmsMainCategory;
    catalog.push({
      id,
      title: title ?? undefined,
      imageUrl: convertToWebp(image?.url),
      subCategory: parseSubCategories(category.subCategories, assortment),
    });
  }
  return { catalog, ...categoryDataToProductMaps(catalog) };
}

/** Sub-categories without a valid product are left out. */
function parseSubCategories(
  entries: NonNullable<SubCategories>,
  assortment?: AssortmentType | null,
): CatalogSubCategory<ProductStaticFields>[] {
  const subCategories: CatalogSubCategory<ProductStaticFields>[] = [];
  for (const entry of entries) {
    if (!entry?.cmsSubCategory || !entry.products) continue;
    const products: ProductStaticFields[] = [];
    for (const listed of entry.products) {
      const product = listed?.cmsProduct;
      if (validateStaticProductFields(product)) {
        products.push(parseStaticProductFields(product, assortment));
      }
    }
    if (!products.length) continue;
    const { wemu_id: id, title } = entry.cmsSubCategory;
    subCategories.push({ id, title: title ?? undefined, products });
  }
  return subCategories;
}

type ValidProduct = StaticProductFieldsFragment & {
  title: string;
  packshot1_front_grid_small: { url: string };
};

/** One address of another type would otherwise cost the customer the whole catalogue. */
const isAddress = (address: unknown): address is string =>
  typeof address === 'string' && address !== '';

export const validateStaticProductFields = (
  product?: StaticProductFieldsFragment | null,
): product is ValidProduct =>
  Boolean(product?.sku && product.title && isAddress(product.packshot1_front_grid_small?.url));

export function parseStaticProductFields(
  product: ValidProduct,
  assortment?: AssortmentType | null,
): ProductStaticFields {
  return {
    sku: product.sku,
    name: product.title2 || product.title,
    imageUrl: convertToPreview(product.packshot1_front_grid_small.url),
    size: formatSize(product),
    tags: product.tags?.filter(
      (tag): tag is string =>
        Boolean(tag) &&
        !(assortment === AssortmentType.Plus && tag === ProductAttributeNames.refrigerated),
    ),
    brand: product.brand ?? '',
    brandDivision: product.brand_division ?? '',
    brandOwner: product.brand_owner ?? '',
  };
}

/** Every product once, and for each the places where it is listed, repeats included. */
export function categoryDataToProductMaps(
  catalog: readonly CatalogCategory<ProductStaticFields>[],
): ProductMaps {
  const productDataMap: ProductMaps['productDataMap'] = Object.create(null);
  const productsCategoriesMap: ProductMaps['productsCategoriesMap'] = Object.create(null);
  for (const { id, title = '', subCategory } of catalog) {
    const category = { id, title };
    for (const { products, ...listed } of subCategory) {
      const within = { id: listed.id, title: listed.title ?? '' };
      // Most products are listed once: all those of a sub-category then share one entry.
      const place = { categories: [category], subCategories: [within] };
      for (const product of products) {
        productDataMap[product.sku] = product;
        const others = productsCategoriesMap[product.sku];
        productsCategoriesMap[product.sku] = others
          ? {
              categories: [...others.categories, category],
              subCategories: [...others.subCategories, within],
            }
          : place;
      }
    }
  }
  return { productDataMap, productsCategoriesMap };
}

const withSkusOnly = (category: CatalogCategory<ProductStaticFields>): CatalogCategory => ({
  ...category,
  subCategory: category.subCategory.map((subCategory) => ({
    ...subCategory,
    products: subCategory.products.map((product) => product.sku),
  })),
});

const convertToWebp = (address?: string | null) =>
  isAddress(address) ? withQuery(address, 'format=webp') : '';

// The image size of a product card, in physical pixels.
const CARD_PIXELS = PixelRatio.getPixelSizeForLayoutSize(113);
const CARD_PICTURE = `format=webp&width=${CARD_PIXELS}&height=${CARD_PIXELS}`;

const convertToPreview = (address: string) => withQuery(address, CARD_PICTURE);
