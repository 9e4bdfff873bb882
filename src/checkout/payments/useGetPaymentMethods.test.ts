import { expect, test } from 'vitest';
import { openShop } from '@/testing/openShop';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { selectCheckoutSavedCards } from '../state/checkoutSelectors';
import { useGetPaymentMethods } from './useGetPaymentMethods';

test('saved cards load on sign-in, and not for a guest', async () => {
  const { store, variablesOf } = await openShop({ customer: 'Ana' });
  const { rerender } = await renderHookWithApp(useGetPaymentMethods, {
    store,
    initialProps: false,
  });
  rerender(true);
  await expect.poll(() => selectCheckoutSavedCards(store.getState())).toHaveLength(2);
  expect(variablesOf('getPaymentMethods')).toHaveLength(1);
});
