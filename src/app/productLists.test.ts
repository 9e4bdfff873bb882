import { expect, test } from 'vitest';
import { extractProductsFromHub } from '@/api/parsers/products/campaignProducts';
import { mapSearchResultsWithTopsortAttributes } from '@/api/parsers/products/searchResults';
import { selectCartItems } from '@/cart/cartDisplayItems';
import { setCart } from '@/cart/cartSlice';
import { getProducts } from '@/catalog/inventory';
import { selectInventory, selectInventoryLookupFn } from '@/catalog/inventorySelectors';
import { setCatalog, setCategories } from '@/catalog/productsSlice';
import { fetchSponsoredProducts } from '@/catalog/sponsored/fetchSponsoredProducts';
import { selectSponsoredProductsByCategoryId } from '@/catalog/sponsored/sponsoredProductsSelectors';
import { calculateListData } from '@/screens/browse/category/model/calculateListData';
import { toPastOrderLines } from '@/screens/orders/pastOrder/pastOrderLines';
import type { RootState } from '@/state/rootState';
import { createStore } from '@/testing/createStore';
import { fillShelves, product } from '@/testing/products';

const milk = product('milk', { pricePerLitre: 12 } as object);
const ad = { sku: 'milk', topSortRank: 1, auctionId: 'a1' };

const lists: Record<string, (state: RootState) => unknown[]> = {
  recommendations: () => getProducts(['milk'], [ad]),
  ads: (state) => selectSponsoredProductsByCategoryId(state, 'dairy'),
  'campaigns and recipes': (state) =>
    extractProductsFromHub([{ ...ad, count: 2 }], selectInventoryLookupFn(state), false, 'a1'),
  search: (state) =>
    mapSearchResultsWithTopsortAttributes(
      { searchProducts: { products: [{ sku: 'milk' }], topSortInfo: null, queryId: '' } },
      selectInventoryLookupFn(state),
    ),
  categories: (state) =>
    calculateListData(selectInventory(state), 3, undefined, {}, false, false, false).listData,
  cart: (state) => selectCartItems(state).flat(),
  'past orders': (state) =>
    toPastOrderLines([{ sku: 'milk', unitPrice: 9, deliveredQuantity: 1 }], {
      lookUp: selectInventoryLookupFn(state),
      currencyCode: 'BRL',
      missingName: '',
    }),
};

test.for(Object.keys(lists))(
  '%s show every field of a product, in a record that stays when another product changes',
  (name) => {
    const { dispatch, getState } = createStore();
    fillShelves(dispatch, [milk, product('eggs')]);
    const dairy = { id: 'dairy', title: 'Dairy', imageUrl: '' };
    dispatch(setCategories([dairy]));
    dispatch(
      setCatalog({
        dairy: { ...dairy, subCategory: [{ id: 'fresh', products: ['milk', 'eggs'] }] },
      }),
    );
    dispatch(fetchSponsoredProducts.fulfilled([milk], 'first', { categoryId: 'dairy' }));
    dispatch(setCart({ milk: [{}] }));
    const find = () =>
      lists[name]?.(getState()).find((item) => (item as { sku?: string }).sku === 'milk');

    const before = find();
    expect(before).toMatchObject({ pricePerLitre: 12 });
    fillShelves(dispatch, [milk, product('eggs', { amount: 5 })]);
    expect(find()).toBe(before);
    fillShelves(dispatch, [{ ...milk, quantity: 3 }, product('eggs')]);
    expect(find()).toMatchObject({ quantity: 3 });
  },
);
