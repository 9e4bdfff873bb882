import { expect } from 'vitest';
import { openSession } from '../server/testing/customers.ts';
import { placeOrder } from '../server/testing/orders.ts';
import { test } from './journey.ts';
import { button, press, reportTemperature, skipPictures } from './steps.ts';

test('a customer rates a delivery, reports a product, and orders it again from the history', async ({
  phone,
  server,
  browser,
  openShop,
}) => {
  const { world } = server;
  const order = placeOrder(world, openSession(world, 'Ana').person.id);
  order.stage = 'fulfilled';
  await skipPictures(phone);
  await openShop({ customer: 'Ana' });

  await reportTemperature(phone, 2, /./);
  await phone.getByRole('checkbox', { name: 'Outro motivo' }).click();
  await phone.getByRole('textbox', { name: 'Deixe um comentário' }).fill('Chegou quente');
  await press(phone, 'Enviar');
  await press(phone, 'Concluir');
  await expect.poll(() => order.rating).toEqual({ status: 'Rated', rating: 2 });

  await phone.getByRole('tab', { name: /Pedidos/ }).click();
  await phone
    .getByRole('button', { name: /^Entregue/ })
    .first()
    .click();
  await phone.getByText(`Pedido #${order.id.slice(-12)}`).waitFor();
  await phone.getByRole('img', { name: '2 estrelas' }).waitFor();
  await press(phone, 'Adicionar tudo ao carrinho');
  await button(phone, /^Remover uma unidade/).waitFor();

  const panel = await browser.newPage();
  await panel.goto(server.url);
  const report = await panel.locator('#reports li').innerText();
  expect(report).toMatch(/Ana.*★★\s+Temperature: 1 × .+\s+“Chegou quente”/);
});
