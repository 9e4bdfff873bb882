import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';
import type { RunningServer } from '../server/http/listen.ts';
import { stageSeconds } from '../server/rules/orderStages.ts';
import { openSession } from '../server/testing/customers.ts';
import { placeOrder } from '../server/testing/orders.ts';
import { chooseCard, test } from './checkout.ts';
import { moveOrderTo, placedOrders } from './orders.ts';
import { control } from './shop.ts';
import { button, chooseMethod, completeOrder, confirmMethod, skipPictures } from './steps.ts';

const POLL_INTERVAL_MS = 20_000;

// However slow the machine is, a paid order moves only when a journey moves it.
for (const stage of ['placed', 'preparing', 'inDelivery', 'arrived', 'delivered'] as const)
  stageSeconds[stage] = 3600;

test.beforeEach(async ({ phone }) => {
  await skipPictures(phone);
  await phone.clock.install();
});

/** Skips from poll to poll until `target` shows. */
async function pollUntil(phone: Page, target: Locator) {
  await expect
    .poll(async () => (await target.isVisible()) || phone.clock.fastForward(POLL_INTERVAL_MS), {
      interval: 1000,
      timeout: 40_000,
    })
    .toBe(true);
}

const onOrderScreen = (phone: Page, text: string | RegExp) =>
  phone.getByTestId('order-screen').getByText(text, { exact: true });
/** Orders in progress stand above the seeded history. */
const topCard = (phone: Page, hasText: string | RegExp) =>
  phone.getByTestId('order-preview-card').first().filter({ hasText });
const ordersTab = (phone: Page, name: RegExp) => phone.getByRole('tab', { name });

async function moveOrder(server: RunningServer, stages = 1) {
  const orderId = placedOrders(server)[0]?.id;
  for (let stage = 0; stage < stages; stage += 1) await control(server, 'move-order', { orderId });
}

async function backToHome(phone: Page) {
  await phone.getByTestId('order-screen').getByRole('button', { name: 'Voltar' }).click();
  await phone.getByTestId('address-widget').waitFor();
}

test('an order paid by card is followed to the door, and then asks for its rating', async ({
  openCheckout,
  phone,
  server,
}) => {
  await openCheckout({ storage: { 'phone.permission.notifications': 'denied' } });
  await chooseCard(phone);
  await completeOrder(phone);
  await phone.getByTestId('close-order-notification-reminder').click();
  await pollUntil(phone, onOrderScreen(phone, 'Pedido realizado'));
  await onOrderScreen(phone, /^Previsão de entrega: \d?\d:\d\d$/).waitFor();

  await backToHome(phone);
  await ordersTab(phone, /1 em andamento/).click();
  await topCard(phone, 'Pedido realizado').waitFor();
  await moveOrder(server, 2);
  await pollUntil(phone, topCard(phone, 'A caminho'));

  await topCard(phone, 'A caminho').click();
  await onOrderScreen(phone, 'A caminho').waitFor();
  await moveOrder(server, 2);
  await pollUntil(phone, onOrderScreen(phone, 'Pedido entregue'));
  await phone.getByTestId('order-earned-points').waitFor();

  await moveOrder(server);
  await pollUntil(phone, phone.getByRole('radio', { name: '5 estrelas' }));
  await button(phone, 'Fechar').click();
  await onOrderScreen(phone, /^Maçã Gala/).waitFor();
  await button(phone, 'Voltar').click();
  await ordersTab(phone, /^Pedidos$/).waitFor();
  await topCard(phone, /^Entregue/).waitFor();
});

test('a PIX code is paid from the page beside the phone, and the store cancels the order', async ({
  openCheckout,
  browser,
  phone,
  server,
}) => {
  await openCheckout({ os: 'ios' });
  await chooseMethod(phone, /PIX/);
  await confirmMethod(phone);
  const total = await completeOrder(phone);
  await onOrderScreen(phone, 'Pagamento pendente').waitFor();

  await backToHome(phone);
  await ordersTab(phone, /1 em andamento/).click();
  await topCard(phone, 'Pagamento pendente').click();
  await button(phone, 'Pagar com PIX').click();
  await onOrderScreen(phone, new RegExp(total.toFixed(2).replace('.', ','))).waitFor();
  await phone.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await button(phone, 'Copiar código PIX').click();
  await phone.getByText('Copiado!').waitFor();
  expect(await phone.evaluate(() => navigator.clipboard.readText())).toBe(
    `tovu-pix-${placedOrders(server)[0]?.id}`,
  );

  const panel = await browser.newPage();
  await panel.goto(server.url);
  await button(panel, 'Pay the PIX code').click();
  await pollUntil(phone, onOrderScreen(phone, 'Pedido realizado'));
  await panel.locator('#orders').getByRole('button', { name: 'Cancel' }).click();
  await pollUntil(phone, onOrderScreen(phone, 'Cancelado'));
  await panel.close();
  expect(await onOrderScreen(phone, /^Previsão/).count()).toBe(0);

  await button(phone, 'Voltar').click();
  await pollUntil(phone, topCard(phone, 'Cancelado'));
});

test('a Click to Pay payment is confirmed, and the tab tells of the cancelled delivery', async ({
  openCheckout,
  phone,
  server,
}) => {
  await openCheckout();
  await chooseMethod(phone, /Click to Pay/);
  await confirmMethod(phone);
  await completeOrder(phone);
  const pay = phone.frameLocator('iframe').getByRole('button', { name: /^Pay / });
  await pay.waitFor();
  // A click in a frame does not wait until the sheet around it has opened.
  await expect.poll(() => phone.getByTestId('transition-guard').count()).toBe(0);
  await pay.click();
  await phone.getByText('Processando o pagamento...').waitFor();
  await onOrderScreen(phone, 'Pedido realizado').waitFor();
  await backToHome(phone);
  await ordersTab(phone, /1 em andamento/).waitFor();

  await moveOrder(server, 2);
  await control(server, 'break-order', { orderId: placedOrders(server)[0]?.id });
  await pollUntil(phone, ordersTab(phone, /entrega cancelada/));
  await ordersTab(phone, /entrega cancelada/).click();
  await topCard(phone, 'Cancelado').click();
  await onOrderScreen(phone, 'Cancelado').waitFor();
  await onOrderScreen(phone, /^Maçã Gala/).waitFor();
});

test('an order is followed through a lift, where the phone has no connection', async ({
  openShop,
  phone,
  server,
  expectedErrors,
}) => {
  expectedErrors.push(/Failed to load resource/);
  await control(server, 'reset');
  const order = placeOrder(server.world, openSession(server.world, 'Ana').person.id);
  await moveOrderTo(server, order, 'inDelivery');
  await openShop({ customer: 'Ana', path: 'orders' });
  await topCard(phone, 'A caminho').waitFor();
  await phone.getByText('Entregue').first().waitFor();
  // The sheet that asks for a rating has a card, too.
  const cards = phone.getByTestId('all-orders-screen').getByTestId('order-preview-card');
  const cardCount = await cards.count();
  const place = await topCard(phone, 'A caminho').boundingBox();

  await control(server, 'set-network', { isOnline: false });
  await topCard(phone, 'A caminho').click();
  await onOrderScreen(phone, 'A caminho').waitFor();
  await pollUntil(phone, onOrderScreen(phone, /^Não conseguimos atualizar/));
  await onOrderScreen(phone, 'A caminho').waitFor();
  await moveOrderTo(server, order, 'delivered');
  await button(phone, 'Voltar').click();
  await topCard(phone, 'A caminho').waitFor();
  await phone
    .getByTestId('all-orders-screen')
    .getByText(/^Não conseguimos atualizar/)
    .waitFor();
  await expect.poll(() => topCard(phone, 'A caminho').boundingBox()).toEqual(place);

  await control(server, 'set-network', { isOnline: true });
  await pollUntil(phone, topCard(phone, 'Pedido entregue'));
  await moveOrderTo(server, order, 'fulfilled');
  // The list behind this sheet asks for nothing until it is in front again.
  await pollUntil(phone, phone.getByRole('radio', { name: '5 estrelas' }));
  await button(phone, 'Fechar').click();
  await topCard(phone, /^Entregue/).waitFor();
  await expect.poll(() => cards.count()).toBe(cardCount);
});

test('a link that starts the app on the Orders tab shows the order in progress', async ({
  openShop,
  phone,
  server,
}) => {
  await control(server, 'reset');
  placeOrder(server.world, openSession(server.world, 'Ana').person.id);
  await openShop({ customer: 'Ana', os: 'android', path: 'orders' });
  await topCard(phone, 'Pedido realizado').waitFor();
});
