import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { updateHubState } from '@/state/hub/hubSlice';
import { createStore } from '@/testing/createStore';
import { fillShelves, product } from '@/testing/products';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { WHOLE_SCREEN, useKeptPlaces } from './useKeptPlaces';

test('a card that stays without its product has the present price, no stock once it is gone, and goes with its store', async () => {
  const store = createStore({ hub: { hubId: 'first' } });
  const [tea, milk] = [product('tea'), product('milk')];
  fillShelves(store.dispatch, [tea, milk]);
  const { result, rerender } = await renderHookWithApp(
    (products) => useKeptPlaces(products, WHOLE_SCREEN),
    { store, initialProps: [tea, milk] },
  );
  const shown = () => result.current.map(({ sku, amount, quantity }) => [sku, amount, quantity]);

  rerender([milk]);
  expect(shown()).toEqual([
    ['tea', 10, 10],
    ['milk', 10, 10],
  ]);
  act(() => fillShelves(store.dispatch, [product('tea', { amount: 12, quantity: 3 }), milk]));
  expect(shown()[0]).toEqual(['tea', 12, 3]);
  act(() => fillShelves(store.dispatch, [milk]));
  expect(shown()[0]).toEqual(['tea', 10, 0]);

  act(() => void store.dispatch(updateHubState({ hubId: 'second' })));
  rerender([product('rice')]);
  expect(shown()).toEqual([['rice', 10, 10]]);
});

test('an order that arrives as the skeleton lifts replaces what was there before the skeleton', async () => {
  const [tea, milk, rice] = [product('tea'), product('milk'), product('rice')];
  const { result, rerender } = await renderHookWithApp(
    ({ products, isCovered }) => useKeptPlaces(products, WHOLE_SCREEN, () => isCovered),
    { store: createStore(), initialProps: { products: [tea, milk], isCovered: false } },
  );
  const show = (products: InventoryProduct[], isCovered: boolean) => {
    rerender({ products, isCovered });
    return result.current.map(({ sku }) => sku).join(' ');
  };
  expect(show([tea, milk], true)).toBe('tea milk');
  expect(show([milk, tea], false)).toBe('milk tea');
  expect(show([rice, tea, milk], false)).toBe('milk tea rice');
});
