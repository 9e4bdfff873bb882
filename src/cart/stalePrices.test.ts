import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { selectProduct } from '@/catalog/inventorySelectors';
import { openCart } from '@/testing/openCheckout';
import { setVoucherOnCart } from './cartActions';
import { selectCartTotalValue } from './cartTotalSelectors';

type Shop = Awaited<ReturnType<typeof openCart>>;

test.each<[step: string, take: (shop: Shop) => Promise<unknown>]>([
  [
    'applies a voucher',
    ({ store }) => store.dispatch(setVoucherOnCart({ voucher: 'TOVU10' })).unwrap(),
  ],
  ['continues to the checkout', ({ createOrder }) => createOrder()],
])('a customer who %s after a change of price sees the new one', async (_step, take) => {
  const shop = await openCart();
  const { control, products, store, variablesOf } = shop;
  const [product] = products;
  const sku = product?.sku ?? '';
  const total = () => selectCartTotalValue(store.getState());
  await take(shop);
  expect(variablesOf('dynamicProductFields')).toHaveLength(1);

  const before = total();
  control('set-discount', { sku, percent: 50 });
  await take(shop);
  await waitFor(() => expect(selectProduct(store.getState(), sku)?.amount).toBe(product?.amount));
  expect(total()).toBeLessThan(before);
  expect(variablesOf('dynamicProductFields')).toHaveLength(2);
});
