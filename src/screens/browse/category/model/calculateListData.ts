import type { CatalogProduct } from '@/api/parsers/products/catalogWithProducts';
import type { CatalogCategory } from '@/api/parsers/products/productRecords';
import { type ListItemLayout, PRODUCT_CARD_LAYOUT_HEIGHT, layouts } from './listItemLayouts';
import {
  type CategoriesMap,
  type CategoryListItem,
  type ItemOf,
  type SubCategoryPosition,
  isItem,
} from './listItems';
import {
  type CategoryEditorials,
  type SponsoredData,
  mapSubCategoriesData,
} from './mapSubCategoriesData';

/** Tab `i` and position `i` describe the same sub-category. */
export interface CategoryListModel {
  listData: CategoryListItem[];
  subCategoriesTabBarItems: ItemOf<'subCategoryHeader'>[];
  subCategoryPositions: SubCategoryPosition[];
  categoriesMap: CategoriesMap;
}

/** Turns the catalogue into one flat list, with its tabs and the position of each. */
export function calculateListData(
  inventory: readonly CatalogCategory<CatalogProduct>[] | undefined,
  numColumns: number,
  editorials: CategoryEditorials | undefined,
  sponsoredData: SponsoredData,
  showSponsoredRows: boolean,
  showSmallBanners: boolean,
  showCategoryBanners: boolean,
  /** The products that end their sub-category. Without it, the server's order holds. */
  lastSkus?: ReadonlySet<string>,
): CategoryListModel {
  const listData: CategoryListItem[] = [];
  const subCategoriesTabBarItems: ItemOf<'subCategoryHeader'>[] = [];
  const categoriesMap: CategoriesMap = {};

  inventory?.forEach(({ id, title, imageUrl, subCategory }, index) => {
    const category = mapSubCategoriesData(
      subCategory,
      id,
      title ?? '',
      editorials,
      sponsoredData,
      showSponsoredRows,
      showSmallBanners,
      index === inventory.length - 1,
      lastSkus,
    );
    const banner = showCategoryBanners ? [layouts.categoryBanner] : [];
    categoriesMap[id] = {
      name: title,
      oosProductsCount: category.oosProductsCount,
      allowedCategoryHeaderLayouts: [...banner, ...category.allowedCategoryHeaderLayouts],
    };
    if (showCategoryBanners) listData.push({ layout: layouts.categoryBanner, id, title, imageUrl });
    for (const item of category.listData) listData.push(item);
    subCategoriesTabBarItems.push(...category.subCategoriesTabBarItems);
  });

  const subCategoryPositions = getPositions(listData, categoriesMap, numColumns);
  return { listData, subCategoriesTabBarItems, subCategoryPositions, categoriesMap };
}

function getPositions(
  listData: CategoryListItem[],
  categoriesMap: CategoriesMap,
  numColumns: number,
): SubCategoryPosition[] {
  const positions: SubCategoryPosition[] = [];
  let y = 0;
  let cards = 0;
  listData.forEach((item, index) => {
    if (isItem(item, 'productCard')) {
      cards += 1;
      return;
    }
    if (isItem(item, 'subCategoryHeader')) {
      y += PRODUCT_CARD_LAYOUT_HEIGHT * Math.ceil(cards / numColumns);
      cards = 0;
      const { id, categoryId } = item;
      const categoryRows = categoriesMap[categoryId]?.allowedCategoryHeaderLayouts ?? [];
      const isFirst = isFirstSubcategoryInCategory(listData[index - 1], categoryRows);
      positions.push({
        categoryId,
        id,
        firstSubcategoryInCategory: isFirst,
        ...getSubcategoryPosition(y, index, isFirst ? categoryRows : []),
      });
    }
    y += item.layout.size;
  });
  return positions;
}

const isFirstSubcategoryInCategory = (
  itemAbove: CategoryListItem | undefined,
  categoryRows: ListItemLayout[],
) => categoryRows.some(({ type }) => type === itemAbove?.layout.type);

const getSubcategoryPosition = (y: number, index: number, rowsAbove: ListItemLayout[]) => ({
  yOffset: getSubcategoryYOffset(y, rowsAbove),
  listIndex: getSubcategoryListIndex(index, rowsAbove),
});

const getSubcategoryYOffset = (y: number, rowsAbove: ListItemLayout[]) =>
  y - rowsAbove.reduce((height, { size }) => height + size, 0);

const getSubcategoryListIndex = (index: number, rowsAbove: ListItemLayout[]) =>
  index - rowsAbove.length;
