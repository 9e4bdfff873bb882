import { act, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import type { ProductLaneHandle } from '@/screens/product';
import { connectServer } from '@/testing/connectServer';
import { createStore } from '@/testing/createStore';
import { openShop } from '@/testing/openShop';
import { fillShelves, product } from '@/testing/products';
import { renderWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { PreviouslyPurchasedSwimlaneContainer } from './PreviouslyPurchasedSwimlaneContainer';

const shelves = [product('milk', { quantity: 0 }), product('eggs'), product('rice')];

async function showLane(myProducts: unknown[], minimum?: number) {
  const { world, intercept, operations } = connectServer();
  intercept('previouslyPurchased', async () => Response.json({ data: { myProducts } }));
  const store = createStore();
  await signIn(world, store, 'Ana');
  const lane = createRef<ProductLaneHandle>();
  const onLoadCompleted = vi.fn<() => void>();
  await renderWithApp(
    <PreviouslyPurchasedSwimlaneContainer
      ref={lane}
      hiddenWidgetItemNumberConstraint={minimum}
      onLoadCompleted={onLoadCompleted}
    />,
    { store },
  );
  // The request waits for the catalogue.
  expect(operations.map(({ name }) => name)).not.toContain('previouslyPurchased');
  act(() => fillShelves(store.dispatch, shelves));
  await waitFor(() => expect(onLoadCompleted).toHaveBeenCalled());
  return { store, skus: () => lane.current?.getData().map(({ sku }) => sku) };
}

test('drops bad and unknown entries, puts sold-out products last, and keeps that order', async () => {
  const entries = ['milk', 'eggs', null, 'gone', 'rice', 'eggs'].map((sku) => ({ sku }));
  const { store, skus } = await showLane([null, ...entries]);
  expect(skus()).toEqual(['eggs', 'rice', 'eggs', 'milk']);

  act(() => fillShelves(store.dispatch, [...shelves, product('eggs', { quantity: 0 })]));
  expect(skus()).toEqual(['eggs', 'rice', 'eggs', 'milk']);
});

test.for([
  { minimum: 3, isShown: false },
  { minimum: 2, isShown: true },
])('two products with a minimum of $minimum', async ({ minimum, isShown }) => {
  await showLane([{ sku: 'eggs' }, { sku: 'rice' }], minimum);
  expect(Boolean(screen.queryByText('Buy Again!'))).toBe(isShown);
});

test("a regular's earlier orders fill the lane, with a sold-out product at its end", async () => {
  const { store } = await openShop({ customer: 'Ana' });
  const onLoadCompleted = vi.fn<(products: InventoryProduct[]) => void>();
  await renderWithApp(<PreviouslyPurchasedSwimlaneContainer onLoadCompleted={onLoadCompleted} />, {
    store,
  });
  await waitFor(() => expect(onLoadCompleted).toHaveBeenCalled());
  const stock = onLoadCompleted.mock.lastCall?.[0].map(({ quantity }) => quantity) ?? [];
  expect(stock.filter(Boolean).length).toBeGreaterThanOrEqual(3);
  expect(stock.at(-1)).toBe(0);
});
