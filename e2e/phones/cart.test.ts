import { expect } from 'vitest';
import { newOrders } from '../orders.ts';
import { control } from '../shop.ts';
import { test } from './journey.ts';
import { applyVoucher, enterCode } from './steps.ts';

test('a customer imports a list, applies a coupon and orders', async ({ server, openShop }) => {
  await control(server, 'set-doors', { doors: 'closed' });
  const phone = await openShop({ path: 'cart', customer: 'Ana' });
  await phone.find(/A loja está fechada agora/);
  await phone.tap({ testID: 'close-button' });
  await phone.waitUntilGone(/A loja está fechada agora/);

  await control(server, 'set-doors', { doors: 'open' });
  await phone.tap('Adicionar lista montada no site');
  await enterCode(phone, '404404');
  await phone.tap('Confirmar');
  await phone.find(/Alguns itens saíram do seu carrinho/);

  await applyVoucher(phone, 'METADE');
  await phone.tap('Info');
  await phone.find('30% OFF');
  await phone.tap('Entendi');
  await phone.waitUntilGone('30% OFF');

  await phone.tap('Continuar');
  await phone.tap('Ir para o pagamento');
  await phone.find({ testID: 'checkout-summary-section' });
  expect(newOrders(server)).toMatchObject([{ voucherCode: 'METADE' }]);
});
