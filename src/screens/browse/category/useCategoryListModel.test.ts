import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { selectProductDynamicFields } from '@/catalog/productsSelectors';
import { setProductDynamicFields } from '@/catalog/productsSlice';
import { updateFeatureFlags } from '@/state/session/sessionSlice';
import { openShop } from '@/testing/openShop';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { useCategoryListModel } from './useCategoryListModel';

test.for([
  { place: 'in sight', isCovered: false, isMoved: false },
  { place: 'under the skeleton', isCovered: true, isMoved: true },
])('a product that sells out $place goes last: $isMoved', async ({ isCovered, isMoved }) => {
  const { store } = await openShop();
  store.dispatch(updateFeatureFlags({ showBackSoonCategory: { isEnabled: true } }));
  const { result } = await renderHookWithApp(
    () => useCategoryListModel({ current: 0 }, { current: 0 }, () => isCovered, 'bakery'),
    { store },
  );
  const cards = () => result.current.listData.flatMap((item) => ('sku' in item ? item : []));
  const before = cards().map(({ sku }) => sku);
  const [sku = ''] = before;
  const fields = selectProductDynamicFields(store.getState());
  const soldOut = { ...fields, [sku]: { sku, amount: 1, quantity: 0 } };
  act(() => void store.dispatch(setProductDynamicFields(soldOut)));

  await waitFor(() => expect(cards().find((card) => card.sku === sku)?.quantity).toBe(0));
  await waitFor(() => expect(cards()[0]?.sku !== sku).toBe(isMoved));
});
