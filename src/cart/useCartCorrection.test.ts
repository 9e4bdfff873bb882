import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { selectProductDynamicFields } from '@/catalog/productsSelectors';
import { setProductDynamicFields } from '@/catalog/productsSlice';
import { selectUntoldCartCorrection } from '@/state/session/sessionSelectors';
import { incrementIsHubUpdated } from '@/state/session/sessionSlice';
import { openShop } from '@/testing/openShop';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { wait } from '@/testing/wait';
import { setCart } from './cartSlice';
import { useCartCorrection } from './useCartCorrection';

test('a cart that a new hub empties is told of, although the names of its products never arrive', async () => {
  const { store, intercept } = await openShop();
  const { dispatch, getState } = store;
  intercept('getProductTitlesBySku', () => new Promise(() => {}));
  const products = selectProductDynamicFields(getState());
  const [gone = ''] = Object.keys(products);
  const { [gone]: _gone, ...others } = products;
  vi.useFakeTimers();
  dispatch(setCart({ [gone]: [{}] }));
  await renderHookWithApp(useCartCorrection, { store });
  // Until the opening of the shop no longer counts as a change of hub.
  await wait(10_000);
  act(() => {
    dispatch(incrementIsHubUpdated());
    dispatch(setProductDynamicFields(others));
  });
  await wait(20_000);
  expect(selectUntoldCartCorrection(getState())).toMatchObject({ hasEmptiedCart: true });
  vi.useRealTimers();
});
