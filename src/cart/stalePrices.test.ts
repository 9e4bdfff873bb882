import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { selectProduct } from '@/catalog/inventorySelectors';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { openCart } from '@/testing/openCheckout';
import { setVoucherOnCart } from './cartActions';
import { selectCartTotalValue } from './cartTotalSelectors';

const { Core, Plus } = AssortmentType;
type Shop = Awaited<ReturnType<typeof openCart>>;

const applyVoucher = ({ store }: Shop) =>
  store.dispatch(setVoucherOnCart({ voucher: 'TOVU10' })).unwrap();

test.each<[step: string, AssortmentType, take: (shop: Shop) => Promise<unknown>]>([
  ['applies a voucher', Core, applyVoucher],
  ['applies a voucher', Plus, applyVoucher],
  ['continues to the checkout', Core, ({ createOrder }) => createOrder()],
])(
  'a customer who %s in %s after a change of price sees the new one',
  async (_step, assortment, take) => {
    const shop = await openCart({ assortment });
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
  },
);
