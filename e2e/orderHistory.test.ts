import { expect } from 'vitest';
import { openSession } from '../server/testing/customers.ts';
import { placeOrder } from '../server/testing/orders.ts';
import { test } from './journey.ts';

test('a customer rates a delivery, reports a product, and orders it again from the history', async ({
  phone,
  server,
  browser,
  openShop,
}) => {
  const { world } = server;
  const order = placeOrder(world, openSession(world, 'Ana').person.id);
  order.stage = 'fulfilled';
  const button = (name: string | RegExp) => phone.getByRole('button', { name, exact: true });
  const checkbox = (name: string) => phone.getByRole('checkbox', { name });
  // On a busy machine, requests would queue for seconds behind the pictures that the server draws.
  await phone.route('**/pictures/**', (route) => route.fulfill({ status: 204 }));
  await openShop({ customer: 'Ana' });

  await phone.getByRole('radio', { name: '2 estrelas' }).click();
  await checkbox('Problema com produtos').click();
  await checkbox('Temperatura').click();
  await button('Selecionar produtos').click();
  await phone.getByText('Indique quais produtos').waitFor();
  await phone.getByRole('checkbox').last().click();
  await button('Enviar').last().click();
  await phone.getByText('Indique quais produtos').waitFor({ state: 'detached' });
  await checkbox('Outro motivo').click();
  await phone.getByRole('textbox', { name: 'Deixe um comentário' }).fill('Chegou quente');
  await button('Enviar').click();
  await button('Concluir').click();
  await expect.poll(() => order.rating).toEqual({ status: 'Rated', rating: 2 });

  await phone.getByRole('tab', { name: /Pedidos/ }).click();
  await button(/^Entregue/)
    .first()
    .click();
  await phone.getByText(`Pedido #${order.id.slice(-12)}`).waitFor();
  await phone.getByRole('img', { name: '2 estrelas' }).waitFor();
  await button('Adicionar tudo ao carrinho').click();
  await button('Remover um').waitFor();

  const panel = await browser.newPage();
  await panel.goto(server.url);
  const report = await panel.locator('#reports li').innerText();
  expect(report).toMatch(/Ana.*★★\s+Temperature: 1 × .+\s+“Chegou quente”/);
});
