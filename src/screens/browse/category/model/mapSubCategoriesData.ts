import { createRef } from 'react';
import type { CatalogProduct } from '@/api/parsers/products/catalogWithProducts';
import type { CatalogSubCategory } from '@/api/parsers/products/productRecords';
import type { CategorySchedulesData } from '@/catalog/editorials/editorialRecords';
import { mapProductsToSkus } from '@/catalog/productRecord';
import type { SponsoredProductsEntry } from '@/catalog/productsSlice';
import { extendRecord } from '@/lib/extendRecord';
import { layouts } from './listItemLayouts';
import type { CategoryListItem, ItemOf } from './listItems';

/** Two rows of cards, so that the last sub-category can scroll up far enough to select its tab. */
const MIN_LAST_CARDS = 6;

export type CategoryEditorials = Pick<CategorySchedulesData, 'categoryContainers'> &
  Partial<Pick<CategorySchedulesData, 'campaignsScreenData'>>;
export type SponsoredData = Partial<Record<string, SponsoredProductsEntry>>;

const getOosProductsCount = (products: CatalogProduct[]) =>
  products.filter(({ quantity }) => quantity === 0).length;

function withLast(products: CatalogProduct[], lastSkus: ReadonlySet<string>): CatalogProduct[] {
  const listed = products.filter(({ quantity }) => (quantity ?? -1) >= 0);
  return [
    ...listed.filter(({ sku }) => !lastSkus.has(sku)),
    ...listed.filter(({ sku }) => lastSkus.has(sku)),
  ];
}

function getSmallBannerRow(
  categoryId: string,
  editorials: CategoryEditorials | undefined,
): ItemOf<'smallBannerWidget'>[] {
  const containers = editorials?.categoryContainers[categoryId] ?? [];
  const [first] = containers;
  if (!categoryId || !editorials || !first) return [];
  return [
    {
      layout: layouts.smallBannerWidget,
      categoryId,
      containers,
      editorialId: first.editorialId,
      containerType: first.containerType,
      campaignsScreenData: editorials.campaignsScreenData,
      ref: createRef(),
    },
  ];
}

/** The row holds its place with skeletons until a response says that there are no ads. */
function getSponsoredRow(
  categoryId: string,
  subCategories: CatalogSubCategory<CatalogProduct>[],
  entry: SponsoredProductsEntry | undefined,
): ItemOf<'sponsoredProductCards'>[] {
  if (entry?.isLoaded && !entry.products?.length) return [];
  const skus = subCategories.flatMap(({ products }) => mapProductsToSkus(products));
  return [{ layout: layouts.sponsoredProductCards, categoryId, categorySkus: [...new Set(skus)] }];
}

/** The items and tabs of one category, without its name banner. */
export function mapSubCategoriesData(
  subCategories: CatalogSubCategory<CatalogProduct>[] | undefined,
  categoryId: string,
  categoryTitle: string,
  editorials: CategoryEditorials | undefined,
  sponsoredData: SponsoredData,
  showSponsoredRows: boolean,
  showSmallBanners: boolean,
  isLastCategory: boolean,
  lastSkus: ReadonlySet<string> | undefined,
) {
  const listData: CategoryListItem[] = [];
  const subCategoriesTabBarItems: ItemOf<'subCategoryHeader'>[] = [];
  let oosProductsCount = 0;

  if (subCategories && showSmallBanners)
    listData.push(...getSmallBannerRow(categoryId, editorials));
  if (subCategories && showSponsoredRows) {
    listData.push(...getSponsoredRow(categoryId, subCategories, sponsoredData[categoryId]));
  }
  const allowedCategoryHeaderLayouts = listData.map(({ layout }) => layout);

  subCategories?.forEach(({ id, title, products }, position) => {
    if (!products?.length) return;
    const listed = lastSkus ? withLast(products, lastSkus) : products;
    const header = { layout: layouts.subCategoryHeader, id, title: title || 'MISSING', categoryId };
    const locationAttributes = {
      categories: [{ id: categoryId, title: categoryTitle }],
      subCategories: [{ id, title: title ?? '' }],
    };
    listData.push(header);
    for (const product of listed) {
      const name = product.name ?? '';
      listData.push(
        extendRecord(product, { name, locationAttributes, layout: layouts.productCard }),
      );
    }
    if (isLastCategory && position === subCategories.length - 1) {
      for (let cards = listed.length; cards < MIN_LAST_CARDS; cards += 1) {
        listData.push({ layout: layouts.productCardFiller });
      }
    }
    subCategoriesTabBarItems.push(header);
    oosProductsCount += getOosProductsCount(listed);
  });

  return { listData, subCategoriesTabBarItems, oosProductsCount, allowedCategoryHeaderLayouts };
}
