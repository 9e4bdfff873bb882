import { expect, test } from 'vitest';
import type { AllCategoriesQuery } from '@/api/operations.generated';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { parseCatalogResponseToStateEntries } from './catalogResponse';

const listed = (sku: string, fields: object = {}) => ({
  cmsProduct: {
    sku,
    title: `Internal ${sku}`,
    packshot1_front_grid_small: { url: `https://pictures/${sku}` },
    ...fields,
  },
});
const subCategory = (id: string, ...products: unknown[]) => ({
  cmsSubCategory: { wemu_id: id, title: `Sub ${id}` },
  products,
});
const category = (id: string, subCategories: unknown[] | null, fields: object = {}) => ({
  cmsMainCategory: { wemu_id: id, title: `Category ${id}`, ...fields },
  subCategories,
});

const parse = (categories: unknown, assortment: AssortmentType = AssortmentType.Core) =>
  parseCatalogResponseToStateEntries(
    { availableCategories: { categories } } as AllCategoriesQuery,
    assortment,
  );

test.each([undefined, {}, { availableCategories: null }, { availableCategories: {} }])(
  'a response without categories, %j, is an empty catalogue',
  (response) => {
    expect(parseCatalogResponseToStateEntries(response as AllCategoriesQuery)).toEqual({
      catalog: {},
      categories: [],
      productDataMap: {},
      productsCategoriesMap: {},
    });
  },
);

test('a bad entry is dropped and the rest is kept', () => {
  const { catalog, categories, productDataMap } = parse([
    null,
    category('no list', null),
    { cmsMainCategory: null, subCategories: [] },
    category('1', [
      null,
      { cmsSubCategory: null, products: [listed('A')] },
      subCategory(
        '1.1',
        null,
        { cmsProduct: null },
        listed(''),
        listed('no title', { title: '', title2: 'Named for customers only' }),
        listed('no picture', { packshot1_front_grid_small: null }),
        listed('no address', {
          packshot1_front_grid_small: { url: { large: 'https://pictures' } },
        }),
        listed('A', { title2: 'Apple' }),
      ),
    ]),
    category('2', [subCategory('2.1', listed('no picture', { packshot1_front_grid_small: {} }))], {
      title: null,
      list_image_three: { url: 'https://pictures/2?v=1' },
    }),
  ]);
  expect(categories).toEqual([
    { id: '1', title: 'Category 1', imageUrl: '' },
    { id: '2', title: undefined, imageUrl: 'https://pictures/2?v=1&format=webp' },
  ]);
  expect(catalog).toMatchObject({
    1: { subCategory: [{ id: '1.1', products: ['A'] }] },
    2: { subCategory: [] },
  });
  expect(Object.keys(productDataMap)).toEqual(['A']);
  expect(productDataMap.A).toMatchObject({ name: 'Apple', brand: '', tags: undefined });
  expect(productDataMap.A?.imageUrl).toMatch(
    /^https:\/\/pictures\/A\?format=webp&width=\d+&height=\d+$/,
  );
});

test('a product knows every place where it is listed, repeats included', () => {
  const { catalog, productsCategoriesMap } = parse([
    category('1', [subCategory('1.1', listed('A'), listed('A'))]),
    category('2', [subCategory('2.1', listed('B'), listed('A'))]),
  ]);
  expect(catalog[1]?.subCategory[0]?.products).toEqual(['A', 'A']);
  expect(productsCategoriesMap.A).toEqual({
    categories: [
      { id: '1', title: 'Category 1' },
      { id: '1', title: 'Category 1' },
      { id: '2', title: 'Category 2' },
    ],
    subCategories: [
      { id: '1.1', title: 'Sub 1.1' },
      { id: '1.1', title: 'Sub 1.1' },
      { id: '2.1', title: 'Sub 2.1' },
    ],
  });
});

test('only the plus assortment drops the mark of refrigerated products', () => {
  const response = [
    category('1', [subCategory('1.1', listed('A', { tags: ['Refrigerated', null, 'Vegan'] }))]),
  ];
  expect(parse(response).productDataMap.A?.tags).toEqual(['Refrigerated', 'Vegan']);
  expect(parse(response, AssortmentType.Plus).productDataMap.A?.tags).toEqual(['Vegan']);
});
