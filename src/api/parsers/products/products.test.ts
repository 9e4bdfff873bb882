import { expect, test, vi } from 'vitest';
import { LOG } from '@/state/log/logger';
import { product } from '@/testing/products';
import type {
  AdditionalProductDetailFieldsFragment,
  DynamicProductFieldsQuery,
  SearchProductsQuery,
} from '../../operations.generated';
import { extractProductsFromHub } from './campaignProducts';
import { parseAndValidatePriceAndQuantityData } from './pricesAndStock';
import { parseAndValidateAdditionalProductDetails } from './productDetails';
import { shouldHideProduct } from './productRules';
import { formatSize } from './productSize';
import { mapSearchResultsWithTopsortAttributes } from './searchResults';

test('a price of 0 and an unknown stock are kept; a product without a price or stock record is not', () => {
  const products = [
    null,
    { sku: '', price: { amount: 1 }, inventory: {} },
    { sku: 'no stock record', price: { amount: 1 }, inventory: null },
    { sku: 'no price', price: { amount: null }, inventory: {} },
    { sku: 'unreadable price', price: { amount: 'n/a' }, inventory: {} },
    { sku: 'free', price: { amount: 0 }, inventory: { quantity: null, maxQuantity: 3 } },
  ];
  const response = { availableCategories: { products } } as DynamicProductFieldsQuery;
  expect(parseAndValidatePriceAndQuantityData(response)).toEqual([
    { sku: 'free', amount: 0, quantity: null, maxQuantitySold: 3 },
  ]);
  expect(parseAndValidatePriceAndQuantityData({ availableCategories: null })).toEqual([]);
});

test.each([
  [
    { ui_content_1: 5, ui_content_1_uom: 'und', ui_content_2: 400, ui_content_2_uom: 'g' },
    '5 und | 400 g',
  ],
  [{ ui_content_1: 0, ui_content_2: 400, ui_content_2_uom: 'g' }, '400 g'],
  [{ ui_content_1: 0.5, ui_content_1_uom: 'L' }, '0.5 L'],
  [{}, ''],
  [undefined, ''],
])('size of %j', (content, size) => {
  expect(formatSize(content)).toBe(size);
});

test.each([
  ['Fresh', '<p>Fresh</p>'],
  ['<p>Fresh</p>', '<p>Fresh</p>'],
  ['<p>Fresh</p>\n<p>Daily</p>', '<p><p>Fresh</p>\n<p>Daily</p></p>'],
  ['<p><br></p>', undefined],
  [null, undefined],
])('description %j', (long_description, longDescription) => {
  const details = { long_description } as AdditionalProductDetailFieldsFragment;
  expect(parseAndValidateAdditionalProductDetails(details)?.longDescription).toBe(longDescription);
});

test('pictures come front first and in webp form, without gaps', () => {
  const details = {
    packshot4_left: 'https://pictures/left?v=2',
    innerpack1: null,
    packshot1_front_grid: { url: 'https://pictures/front' },
  } as AdditionalProductDetailFieldsFragment;
  expect(parseAndValidateAdditionalProductDetails(details)).toMatchObject({
    bigImageUrl: 'https://pictures/front',
    imageUrls: ['https://pictures/front?format=webp', 'https://pictures/left?v=2&format=webp'],
  });
});

test.each([
  [['Soon to Expire'], 0, true],
  [['Soon to Expire'], 1, false],
  [['Soon to Expire'], undefined, false],
  [['Vegan'], 0, false],
])('tagged %j with %s in stock: hidden %s', (tags, quantity, hidden) => {
  expect(shouldHideProduct({ tags }, { quantity })).toBe(hidden);
});

const places = { categories: [{ id: 'c', title: 'Fruit' }], subCategories: [] };
const shelf = [
  product('apple', { locationAttributes: places }),
  product('pear'),
  product('gone', { quantity: 0 }),
];
const lookup = (sku: string) => shelf.find((entry) => entry.sku === sku);

test('a search shows ads first, and sold-out products only when they are not sponsored', () => {
  vi.spyOn(LOG, 'warn').mockReturnValue();
  const search = (ads: object[]) =>
    mapSearchResultsWithTopsortAttributes(
      {
        searchProducts: {
          products: [{ sku: 'gone' }, null, { sku: 'unknown' }, { sku: 'pear' }, { sku: 'apple' }],
          topSortInfo: { auctionId: 'auction', products: ads },
        },
      } as SearchProductsQuery,
      lookup,
    );
  const found = search([
    { sku: 'apple', topSortRank: 1, resolvedBidId: 'bid' },
    { sku: 'gone', topSortRank: null },
  ]);
  expect(found.map(({ sku }) => sku)).toEqual(['apple', 'gone', 'pear']);
  expect(found[0]?.locationAttributes).toEqual({
    topSortRank: 1,
    resolvedBidId: 'bid',
    auctionId: 'auction',
    ...places,
  });
  expect(search([{ sku: 'gone', topSortRank: 1 }]).map(({ sku }) => sku)).toEqual([
    'pear',
    'apple',
  ]);
});

test.each([
  ['a plain campaign', false, undefined, ['gone', 'apple']],
  ['one that hides what is sold out', true, undefined, ['apple']],
  ['one from an auction', false, 'auction', ['apple']],
])('products of %s', (_case, hideOutOfStock, auctionId, skus) => {
  const entries = [{ sku: 'gone' }, { sku: 'unknown' }, { sku: 'apple', count: 2 }];
  const found = extractProductsFromHub(entries, lookup, hideOutOfStock, auctionId);
  expect(found.map(({ sku }) => sku)).toEqual(skus);
  expect(found.at(-1)).toMatchObject({ count: 2, locationAttributes: places });
});
