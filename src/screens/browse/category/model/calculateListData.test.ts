import { expect, test } from 'vitest';
import type { CatalogProduct } from '@/api/parsers/products/catalogWithProducts';
import type { CatalogCategory } from '@/api/parsers/products/productRecords';
import { calculateListData } from './calculateListData';
import {
  CATEGORY_BANNER_LAYOUT_HEIGHT as B,
  SUBCATEGORY_HEADER_LAYOUT_HEIGHT as H,
  ListItemLayoutTypes,
  PRODUCT_CARD_LAYOUT_HEIGHT as P,
  SPONSORED_PRODUCTS_CARD_LAYOUT_HEIGHT as S,
  SMALL_BANNER_WIDGET_LAYOUT_HEIGHT as W,
} from './listItemLayouts';
import type { CategoryEditorials, SponsoredData } from './mapSubCategoriesData';

/** Each list is a sub-category, given by the stock of its products. */
const category = (id: string, ...stocks: number[][]): CatalogCategory<CatalogProduct> => ({
  id,
  title: id,
  imageUrl: '',
  subCategory: stocks.map((quantities, index) => ({
    id: `${id}${index + 1}`,
    products: quantities.map((quantity, place) => ({ sku: `p${place}`, amount: 1, quantity })),
  })),
});

interface Options {
  editorials?: CategoryEditorials;
  sponsored?: SponsoredData;
  hasBanners?: boolean;
  lastSkus?: ReadonlySet<string>;
}

function listOf(inventory: CatalogCategory<CatalogProduct>[], options: Options = {}) {
  const { editorials, sponsored = {}, hasBanners = true, lastSkus } = options;
  const model = calculateListData(
    inventory,
    3,
    editorials,
    sponsored,
    true,
    true,
    hasBanners,
    lastSkus,
  );
  return { ...model, kinds: model.listData.map(({ layout }) => ListItemLayoutTypes[layout.type]) };
}

const noAds = { isLoaded: true, fetchStatus: 'fulfilled' as const, products: [] };

test('a category’s first tab points to its banner, later ones to their headers', () => {
  const inventory = [category('X', [1, 1, 1, 1], [], [1, 1, 1]), category('Y', [1, 1])];
  const { subCategoryPositions, subCategoriesTabBarItems } = listOf(inventory, {
    sponsored: { Y: noAds },
  });
  expect(subCategoryPositions).toMatchObject([
    { id: 'X1', firstSubcategoryInCategory: true, yOffset: 0, listIndex: 0 },
    { id: 'X3', firstSubcategoryInCategory: false, yOffset: B + S + H + 2 * P, listIndex: 7 },
    { id: 'Y1', firstSubcategoryInCategory: true, yOffset: B + S + 2 * H + 3 * P, listIndex: 11 },
  ]);
  expect(subCategoriesTabBarItems.map(({ title }) => title)).toEqual(Array(3).fill('MISSING'));
});

test('without name banners it points to the campaign banners', () => {
  const container = { editorialId: 'e', containerType: 'SMALL_BANNER', campaignsWidgetData: [] };
  const { subCategoryPositions, listData } = listOf([category('X', [1]), category('Y', [1], [1])], {
    hasBanners: false,
    editorials: { categoryContainers: { Y: [container] } },
  });
  const top = S + H + P;
  expect(subCategoryPositions.map(({ yOffset }) => yOffset)).toEqual([0, top, top + W + top]);
  expect(listData.slice(3, 5)).toMatchObject([{ editorialId: 'e' }, { categorySkus: ['p0'] }]);
});

test.each([
  ['not requested', undefined, true],
  ['pending', { isLoaded: false, fetchStatus: 'pending' }, true],
  ['failed', { isLoaded: true, fetchStatus: 'rejected' }, false],
  ['empty', noAds, false],
] as const)('the sponsored row of ads that are %s', (_, entry, isListed) => {
  const { kinds } = listOf([category('X', [1])], { sponsored: { X: entry } });
  expect(kinds.includes('sponsoredProductCards')).toBe(isListed);
});

test.each([
  [[[1], [1, 1, 1, 1]], 2],
  [[[1], [1, 1, 1, 1, 1, 1, 1]], 0],
  [[[1], []], 0],
])('a last category of %j ends with %i fillers', (stocks, fillers) => {
  const { kinds } = listOf([category('X', [1]), category('Y', ...stocks)]);
  expect(kinds.filter((kind) => kind === 'productCardFiller')).toHaveLength(fillers);
});

test('sold-out products can go last, and are counted over the whole category', () => {
  const { listData, categoriesMap } = listOf([category('X', [5, 0, 2, -1], [0])], {
    lastSkus: new Set(['p1']),
  });
  const stocks = listData.flatMap((item) => ('sku' in item ? item.quantity : []));
  expect(stocks).toEqual([5, 2, 0, 0]);
  expect(categoriesMap.X?.oosProductsCount).toBe(2);
});
