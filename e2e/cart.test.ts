import { expect } from 'vitest';
import { test } from './journey.ts';
import { sentCode } from './orders.ts';
import { control } from './shop.ts';
import { applyVoucher, enterCode, press, requestCode } from './steps.ts';

const cents = (text: string) => Number(text.replace(/\D/g, ''));

test('a guest imports a list by link, signs in on the way, and the order resumes', async ({
  server,
  phone: page,
  openShop,
}) => {
  await control(server, 'set-doors', { doors: 'open' });
  const ordersBefore = server.world.orders.size;
  await openShop({ path: 'cart-otp' });
  await enterCode(page, '246810');
  await press(page, 'Confirmar');
  await page.getByText('Entre ou crie uma conta para usar um cupom.').waitFor();
  await page.getByText('Esqueceu alguma coisa?').waitFor();
  const subtotal = await page.getByTestId('cart-footer-subtotal-label').last().innerText();

  await press(page, 'Continuar');
  await press(page, 'Ir para o pagamento');
  await requestCode(page, '11912345678');
  await enterCode(page, sentCode(server));

  await expect.poll(() => server.world.orders.size).toBe(ordersBefore + 1);
  await page.getByTestId('shopping-cart-container').waitFor({ state: 'hidden' });
  const order = [...server.world.orders.values()].at(-1);
  const prices = order?.units.map(({ sku }) => order.prices.get(sku)?.amount ?? 0) ?? [];
  expect(Math.round(100 * prices.reduce((sum, price) => sum + price, 0))).toBe(cents(subtotal));
});

test('a cart with every kind of deal and a coupon adds up, and the fee bars follow it', async ({
  server,
  phone: page,
  openShop,
}) => {
  await openShop({ path: 'cart', customer: 'Ana' });
  await press(page, 'Adicionar lista montada no site');
  await enterCode(page, '777777');
  await press(page, 'Confirmar');
  const list = page.getByTestId('cart-products-list');
  await expect.poll(() => list.getByText('Oferta ativa').count()).toBe(5);
  const footer = page.getByTestId('cart-footer-wrapper');
  const subtotal = async () =>
    cents(await footer.getByTestId('cart-footer-subtotal-label').innerText());
  const pricedByPhone = await subtotal();
  await footer.getByText('A entrega desta compra é grátis!').waitFor();

  const voucher = { code: 'QUASETUDO', amount: pricedByPhone / 100 - 10, usesLeft: 1 };
  server.world.vouchers.set(voucher.code, voucher);
  await applyVoucher(page, voucher.code);
  const summary = page.getByTestId('cart-summary');
  await summary.getByRole('button', { expanded: false }).click();
  const amounts = (await summary.innerText()).match(/\d+,\d\d/g)?.map(cents) ?? [];
  const [fullPrice = 0, discounts = 0, inProducts = 0, byVoucher = 0, toPay] = amounts;
  expect(fullPrice - inProducts).toBe(pricedByPhone);
  expect(inProducts + byVoucher).toBe(discounts);
  expect([fullPrice - discounts, toPay, await subtotal()]).toEqual([1000, 1000, 1000]);
  await footer.getByText(/Adicione R\$\s50,00 e pague R\$\s4,90 de entrega/).waitFor();
});
