/*
 * Checks how catalogue responses become the products that screens read. The tests fill a new
 * store, either with a catalogue and a price response through `refresh` or with `fillShelves`, and
 * then read it back. Selectors get the state as an argument, while `getProducts` and
 * `getProductFromInventory` fetch it themselves. Identity, assortments, incomplete products and
 * the category tree are covered in turn.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { AllCategoriesQuery, DynamicProductFieldsQuery } from '@/api/operations.generated';
import { setupStore } from '@/app/store';
import { updateCurrentAssortment } from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { fillShelves, product } from '@/testing/products';
import { processInventoryResponse, processProductsDynamicFieldsResponse } from './catalogRefresh';
import { getProductFromInventory, getProducts } from './inventory';
import {
  selectInventory,
  selectIsInventoryLoaded,
  selectIsProductUnavailable,
  selectProduct,
  selectProductsBySkus,
  selectSkusByCategoryId,
} from './inventorySelectors';
import { setProductsCategoriesMap } from './productsSlice';

let store: ReturnType<typeof setupStore>;

beforeEach(() => {
  store = setupStore();
});

/**
 * Every sku lands in the one category `fruit` and its sub-category `fresh`, whatever it is called.
 * The cast lets the response omit the other fields.
 */
const catalogue = (...skus: string[]) =>
  ({
    availableCategories: {
      categories: [
        {
          cmsMainCategory: { wemu_id: 'fruit', title: 'Fruit' },
          subCategories: [
            {
              cmsSubCategory: { wemu_id: 'fresh', title: 'Fresh' },
              products: skus.map((sku) => ({
                cmsProduct: {
                  sku,
                  title: sku,
                  packshot1_front_grid_small: { url: `https://pictures/${sku}` },
                  tags: ['Vegan'],
                },
              })),
            },
          ],
        },
      ],
    },
  }) as AllCategoriesQuery;

/**
 * The quantity is the same for all, so two refreshes with the same skus can differ only in price.
 */
const prices = (amounts: Record<string, number>) =>
  ({
    availableCategories: {
      products: Object.entries(amounts).map(([sku, amount]) => ({
        sku,
        price: { amount },
        inventory: { quantity: 5 },
      })),
    },
  }) as DynamicProductFieldsQuery;

/**
 * Both responses are needed, as a product is found only when its static fields, dynamic fields and
 * categories are all there. The keys of `amounts` are the whole assortment.
 */
function refresh(amounts: Record<string, number>, assortmentType: AssortmentType) {
  const skus = Object.keys(amounts);
  store.dispatch(processInventoryResponse({ data: catalogue(...skus), assortmentType }));
  store.dispatch(processProductsDynamicFieldsResponse({ data: prices(amounts), assortmentType }));
}

test('a refresh keeps the identity of unchanged products', () => {
  refresh({ apple: 1, pear: 2 }, AssortmentType.Core);
  const before = store.getState();
  const products = selectProductsBySkus(before, ['apple', 'pear']);

  refresh({ apple: 1, pear: 2 }, AssortmentType.Core);
  // `toBe` compares identity, so this fails even if the refresh puts an equal copy anywhere in the
  // state.
  expect(store.getState()).toBe(before);

  refresh({ apple: 1, pear: 3 }, AssortmentType.Core);
  // Only the price of pear went from 2 to 3, so apple must still be the very object selected
  // before.
  expect(selectProduct(store.getState(), 'apple')).toBe(products[0]);
  expect(selectProduct(store.getState(), 'pear')).toMatchObject({ amount: 3 });

  // A sku that the new responses no longer name must disappear and not linger from the previous
  // refresh.
  refresh({ apple: 1 }, AssortmentType.Core);
  expect(selectProduct(store.getState(), 'pear')).toBeUndefined();
});

test('each assortment has a catalogue of its own, and screens see the current one', () => {
  const info = vi.spyOn(LOG, 'info').mockReturnValue();
  refresh({ apple: 1 }, AssortmentType.Core);
  // Drops the lines logged by the Core refresh, so that what follows counts the Plus refresh
  // alone.
  info.mockClear();
  refresh({ wine: 9 }, AssortmentType.Plus);
  const lines = info.mock.calls.flat().filter((line) => String(line).startsWith('Refreshing'));
  expect(lines).toEqual([
    'Refreshing categories PLUS',
    'Refreshing product static fields PLUS',
    'Refreshing sku -> categories & subcategories PLUS',
    'Refreshing full catalog (except dynamic fields) PLUS',
  ]);
  // Core is still current here, so wine, which was filled under Plus, is not found.
  expect(getProducts(['wine', 'apple']).map(({ sku }) => sku)).toEqual(['apple']);

  store.dispatch(updateCurrentAssortment({ assortmentType: AssortmentType.Plus }));
  expect(getProductFromInventory('wine')).toMatchObject({
    id: 'wine',
    amount: 9,
    locationAttributes: {
      categories: [{ id: 'fruit', title: 'Fruit' }],
      subCategories: [{ id: 'fresh', title: 'Fresh' }],
    },
  });
  expect(selectSkusByCategoryId(store.getState(), 'fruit')).toEqual(['wine']);
  expect(selectSkusByCategoryId(store.getState(), 'unknown')).toEqual([]);
});

test('a malformed response empties the catalogue until the next good one', () => {
  refresh({ apple: 1 }, AssortmentType.Core);
  expect(selectIsInventoryLoaded(store.getState())).toBe(true);
  // The response lacks `availableCategories`. One empty map among the three is enough for the
  // inventory to count as not loaded.
  store.dispatch(processInventoryResponse({ data: {} as never, assortmentType: 'CORE' }));
  expect(selectIsInventoryLoaded(store.getState())).toBe(false);
  expect(getProductFromInventory('apple')).toBeUndefined();
});

test('a product needs all its parts, and one about to expire needs stock', () => {
  const expiring = { tags: ['Soon to Expire'] };
  fillShelves(store.dispatch, [
    product('sold out', { quantity: 0 }),
    product('last one', { ...expiring, quantity: 1 }),
    product('expired', { ...expiring, quantity: 0 }),
  ]);
  // The repeated sku shows that duplicates are kept and the order followed; the unknown and the
  // expired one leave no gap.
  const skus = ['sold out', 'unknown', 'expired', 'last one', 'sold out'];
  expect(getProducts(skus).map(({ sku }) => sku)).toEqual(['sold out', 'last one', 'sold out']);

  // Empties only the categories. `selectProduct` needs them and finds nothing, while
  // `selectIsProductUnavailable` looks only at static and dynamic fields and still reports the
  // sold-out product as available.
  store.dispatch(setProductsCategoriesMap({}));
  const state = store.getState();
  expect(selectProduct(state, 'sold out')).toBeUndefined();
  expect(skus.map((sku) => selectIsProductUnavailable(state, sku))).toEqual([
    false,
    true,
    true,
    false,
    false,
  ]);
});

test('given locations replace the categories of the products', () => {
  fillShelves(store.dispatch, [product('apple'), product('pear')]);
  // Only apple has a place. Once locations are given, pear gets undefined and does not fall back
  // to its categories.
  const place = { sku: 'apple', topSortRank: 1 };
  const places = getProducts(['pear', 'apple'], [place]).map((found) => found.locationAttributes);
  expect(places).toEqual([undefined, place]);
});

test('the catalogue tree shows what has a price', () => {
  const assortmentType = AssortmentType.Core;
  const data = catalogue('apple', 'pear');
  store.dispatch(processInventoryResponse({ data, assortmentType }));
  store.dispatch(
    processProductsDynamicFieldsResponse({ data: prices({ pear: 2 }), assortmentType }),
  );
  // `toMatchObject` also compares array lengths, so apple, which has no price, would fail the test
  // if it were listed.
  expect(selectInventory(store.getState())[0]?.subCategory[0]?.products).toMatchObject([
    { sku: 'pear', name: 'pear', amount: 2 },
  ]);
});
