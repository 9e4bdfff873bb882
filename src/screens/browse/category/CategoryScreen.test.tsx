import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { setCategories, setProductDynamicFields } from '@/catalog/productsSlice';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { CategoryScreenWrapper } from './CategoryScreen';

test('a category that a refresh takes away has its header until another is shown', async () => {
  const { store } = await openShop();
  await renderWithApp(<CategoryScreenWrapper />, { store, params: { categoryId: 'bakery' } });
  fireEvent.scroll(await screen.findByTestId('category-products-list'));
  const { categories } = store.getState().products;
  act(() => void store.dispatch(setCategories(categories.filter(({ id }) => id !== 'bakery'))));
  screen.getByRole('button', { name: 'Padaria' });
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Padaria' })).toBeNull());
  screen.getByRole('button', { name: 'Back' });
});

test('a category that is opened before the prices are there is the one that is shown', async () => {
  const { store } = await openShop();
  const { productDynamicFields } = store.getState().products;
  store.dispatch(setProductDynamicFields({}));
  await renderWithApp(<CategoryScreenWrapper />, { store, params: { categoryId: 'bakery' } });
  await screen.findByRole('button', { name: 'Padaria' });
  act(() => void store.dispatch(setProductDynamicFields(productDynamicFields)));
  const tab = await screen.findByRole('tab', { selected: true });
  expect(tab.textContent).toBe('Pães Frescos');
});
