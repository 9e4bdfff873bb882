import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { OrderProducts } from '../order/summary/OrderProducts';
import { OrderTotalContainer } from './OrderTotalContainer';

const orderTotal = {
  subtotalPrice: '50',
  voucherDiscount: '-5',
  pointsDiscount: '-2',
  pointsDiscountUnits: '200',
  deliveryFee: '9',
  totalTax: '1',
  riderTip: '3',
  refundWalletUsedAmount: '15',
  cashPaymentAmount: '40',
  totalPrice: '55',
};

test.each([
  [false, 'Rider Tip3'],
  [true, 'Taxes included1Rider Tip3Payment DetailsTotal payable40Wallet-15'],
])('taxes and wallet follow their flags: %s', async (isEnabled, rows) => {
  const flag = { isEnabled };
  const featureFlags = { displayTaxValue: flag, RefundWallet_EnablePaymentsFromWallet: flag };
  const { store } = await openShop({ state: { session: { featureFlags } } });
  await renderWithApp(<OrderTotalContainer orderTotal={orderTotal} />, { store });
  await screen.findByText('Rider Tip');
  expect(screen.getByText('Summary Details').parentElement?.textContent).toBe(
    `Summary DetailsSubtotal50Promocode-5Points200 points used-2Delivery & Service Fee9${rows}Total:55`,
  );
});

test.each(['1', '1.250'])('%s used is said in the right number', async (pointsDiscountUnits) => {
  const { store } = await openShop();
  const total = { ...orderTotal, pointsDiscountUnits };
  await renderWithApp(<OrderTotalContainer orderTotal={total} />, { store });
  screen.getByText(pointsDiscountUnits === '1' ? '1 point used' : '1.250 points used');
});

test.each([
  { price: 10, amount: 10, isFree: false, struck: undefined },
  { price: 10, amount: 8, isFree: false, struck: '8,00', said: /^2x .*10,00, now .*8,00$/ },
  { price: 10, amount: undefined, isFree: false, struck: undefined },
  { price: 0, amount: 8, isFree: true, struck: undefined },
])('a line paid at $price that costs $amount now', async ({ isFree, struck, said, ...prices }) => {
  const { store } = await openShop();
  const line = { id: 'a', sku: 'a', name: 'Milk', size: '', imageUrl: '', purchasedCount: 2 };
  await renderWithApp(<OrderProducts products={[{ ...line, ...prices }]} currencyCode="BRL" />, {
    store,
  });
  expect(screen.queryByText('FREE') !== null).toBe(isFree);
  expect(screen.queryByTestId('order-product-price')?.textContent.slice(-4)).toBe(struck);
  expect(screen.queryAllByRole('img', { name: said ?? /now/ })).toHaveLength(said ? 1 : 0);
});
