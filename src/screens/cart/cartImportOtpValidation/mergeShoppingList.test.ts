import { expect, test } from 'vitest';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { mergeShoppingListProductsAndCartItems } from './mergeShoppingList';

test.each([
  { stock: 9, inCart: 0, list: [2.5], added: 0, isIncomplete: false },
  { stock: 5, inCart: 3, list: [4], added: 1, isIncomplete: false },
  { stock: 5, inCart: 5, list: [2], added: 0, isIncomplete: true },
  { stock: 0, inCart: 0, list: [1], added: 0, isIncomplete: true },
  { stock: 3, inCart: 0, list: [4], added: 3, isIncomplete: true },
  { stock: 9, cap: 2, inCart: 0, list: [4], added: 2, isIncomplete: true },
  { stock: 9, inCart: 1, list: [4, 1], added: 0, isIncomplete: false },
])('%o', ({ stock, cap, inCart, list, added, isIncomplete }) => {
  const merge = mergeShoppingListProductsAndCartItems(
    list.map((quantity) => ({ sku: 'milk', quantity })),
    inCart ? { milk: Array.from({ length: inCart }, () => ({})) } : {},
    () => ({ quantity: stock, maxQuantitySold: cap }) as InventoryProduct,
  );
  expect(merge.bulkItems.milk?.length ?? 0).toBe(added);
  expect(merge.isIncomplete).toBe(isIncomplete);
});
