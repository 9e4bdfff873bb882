import type { Locator, Request } from 'playwright-core';
import { expect } from 'vitest';
import { EXAMPLE_CPF } from '../server/seeds/testCards.ts';
import { billOf, personOf } from '../server/world/orders.ts';
import { FRUIT, skuOf } from './carts.ts';
import { chooseCard, test } from './checkout.ts';
import { newOrders, placedOrders } from './orders.ts';
import { control } from './shop.ts';
import {
  amountIn,
  button,
  chooseAddress,
  chooseMethod,
  chooseSlot,
  completeOrder,
  confirmMethod,
  confirmSheet,
  continueFromCart,
  fillCardForm,
  press,
  pullToRefresh,
  see,
} from './steps.ts';

const STOCK_POLL_MS = 300_000;

test.for([
  { os: 'android', name: /PIX/, method: /pix/i, hasSheet: false },
  { os: 'android', name: /Google Pay/, method: /google/i, hasSheet: true },
  { os: 'ios', name: /Apple Pay/, method: /apple/i, hasSheet: true },
  { os: 'ios', name: /Click to Pay/, method: /click/i, hasSheet: false },
] as const)(
  'on $os a customer pays once with $name',
  async ({ os, name, method, hasSheet }, { openCheckout, phone, server }) => {
    const payments: string[] = [];
    phone.on('request', (request) => {
      if (request.postData()?.includes('initiateTovuPayment')) payments.push(request.url());
    });
    await openCheckout({ os });
    await chooseMethod(phone, name);
    await confirmMethod(phone);
    const total = await completeOrder(phone);
    if (hasSheet) await phone.getByRole('button', { name: 'Pagar', exact: true }).click();
    await phone.getByTestId('order-screen').waitFor({ state: 'attached' });

    const [order] = placedOrders(server);
    expect(order?.payment?.method).toMatch(method);
    expect(order && billOf(server.world, order).cashPayment).toBe(total);
    expect(payments).toHaveLength(1);
  },
);

/** In the page's own time, because a busy machine would stretch the gap between two clicks. */
const pressTwice = (target: Locator, gapMs: number) =>
  target.evaluate(async (element, delayMs) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const click = () =>
      document
        .elementFromPoint(x + width / 2, y + height / 2)
        ?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    click();
    await new Promise((resolve) => setTimeout(resolve, delayMs));
    click();
  }, gapMs);

test.for(['android', 'ios'] as const)(
  'on %s, a slow double press on the way to the payment completes no order',
  async (os, { openCheckout, phone, server }) => {
    await openCheckout({ os });
    await chooseMethod(phone, /PIX/);
    await confirmMethod(phone);
    const proceed = button(phone, 'Ir para o pagamento');
    const { x, width } = (await proceed.boundingBox()) ?? {};
    await pressTwice(proceed, 550);
    const complete = button(phone, 'Concluir pedido');
    await complete.click({ trial: true });
    expect(await complete.boundingBox()).toMatchObject({ x, width });
    expect(placedOrders(server)).toEqual([]);
  },
);

test('a customer uses every benefit, tips, and pays the rest by card', async ({
  openCheckout,
  phone,
  server,
}) => {
  await openCheckout();
  await phone.getByTestId('promo-code-input').last().fill('TOVU10');
  await phone.getByTestId('promo-code-add-button').last().click();
  await phone.getByTestId('price-info-row-value-promocode').last().waitFor();
  await phone.getByRole('switch', { name: 'Usar entrega grátis' }).click();
  await phone.getByText('Entrega grátis', { exact: true }).last().waitFor();
  await phone.getByRole('switch', { name: 'Usar pontos' }).click();
  await phone.getByText('1.250 pontos usados').waitFor();
  await phone.getByTestId('tip-chip').nth(2).dblclick();
  await phone.getByText('Gorjeta do entregador').waitFor();
  await phone.getByRole('switch', { name: 'Usar carteira' }).click();
  await phone.getByTestId('checkout-summary-right-text-wallet').waitFor();
  await chooseCard(phone);

  // 38.47 less 10 % is 34.62; 12.50 in points and 18.50 of credit come off, a tip of 3.46 is added.
  expect(await completeOrder(phone)).toBe(7.08);
  await phone.getByTestId('order-screen').waitFor();
  const [order] = placedOrders(server);
  expect(order?.payment?.cardDigits).toBe('4242');
  expect(order && billOf(server.world, order)).toMatchObject({
    deliveryFee: 0,
    tip: 3.46,
    pointsUsed: 1250,
    walletPayment: 18.5,
    cashPayment: 7.08,
  });
});

test.for([
  { benefit: 'Usar pontos', owns: { points: 9000 } },
  { benefit: 'Usar carteira', owns: { refundWallet: 90 } },
])('"$benefit" pays a whole order', async ({ benefit, owns }, { openCheckout, phone, server }) => {
  Object.assign([...server.world.people.values()][0] ?? {}, owns);
  await openCheckout();
  await phone.getByRole('switch', { name: benefit }).click();
  await phone.getByTestId('select-payment-method').waitFor({ state: 'detached' });
  expect(await completeOrder(phone)).toBe(0);
  await phone.getByTestId('order-screen').waitFor();
  expect(placedOrders(server)).toHaveLength(1);
});

test('a customer gives a CPF, a birth date, a slot and notes for a delivery of beer', async ({
  openCheckout,
  phone,
  server,
}) => {
  await control(server, 'set-hub-settings', { settings: { enableIdentificationInfo: true } });
  await openCheckout({ customer: 'Clara', cart: { ...FRUIT, 'Cerveja Puro Malte': 2 } });
  await button(phone, 'Ir para o pagamento').click();
  await phone.getByTestId('identification-section-error-text').waitFor();
  await phone.getByTestId('identification-section-text').click();
  await phone.getByTestId('identification-information-text-input').pressSequentially(EXAMPLE_CPF);
  await confirmSheet(phone, 'identification-information-confirm-button');

  await chooseSlot(phone);
  await phone.getByTestId('delivery-address-section-text').click();
  await phone.getByTestId('rider-notes-text-input').fill('Tocar duas vezes');
  await confirmSheet(phone, 'delivery-address-screen-confirm-button');
  await phone.getByTestId('custom-tip-chip').click();
  await phone.getByTestId('custom-tip-input').pressSequentially('3,5');
  // What a keyboard leaves of a small phone.
  await phone.setViewportSize({ width: 375, height: 300 });
  await button(phone, 'Fechar').click({ trial: true });
  await phone.setViewportSize({ width: 375, height: 812 });
  await confirmSheet(phone, 'custom-tip-confirm-button');

  await button(phone, 'Ir para o pagamento').click();
  await phone.getByTestId('birth-date-input').pressSequentially('14031991');
  await confirmSheet(phone, 'age-confirmation-button');
  await completeOrder(phone);
  await phone.getByTestId('order-screen').waitFor({ state: 'attached' });
  expect(placedOrders(server)).toMatchObject([
    {
      slot: { id: expect.any(String) },
      tip: { amount: 3.5 },
      taxDetails: { identificationData: '529.982.247-25' },
      attributes: expect.arrayContaining([{ name: 'riderNotes', value: 'Tocar duas vezes' }]),
    },
  ]);
});

test('when the store closes and then a slot fills up, the customer takes another slot', async ({
  openCheckout,
  phone,
  server,
}) => {
  await openCheckout();
  await control(server, 'set-doors', { doors: 'closed' });
  await completeOrder(phone);
  await phone.getByRole('radiogroup').getByRole('alert').waitFor();
  await phone.getByRole('radio', { name: /Em minutos/ }).waitFor({ state: 'detached' });
  await chooseSlot(phone);
  await control(server, 'fill-slot');
  await completeOrder(phone);
  await phone.getByText(/não está mais disponível/).waitFor();
  expect(placedOrders(server)).toEqual([]);

  await chooseSlot(phone);
  await completeOrder(phone);
  await phone.getByTestId('order-screen').waitFor({ state: 'attached' });
  const slotId = placedOrders(server)[0]?.slot?.id;
  expect(slotId).toBeDefined();
  expect(server.world.fullSlots).not.toContain(slotId);
});

test('a declined payment leads back to the cart, and the next attempt works', async ({
  openCheckout,
  phone,
  server,
}) => {
  await control(server, 'set-payments', { isAccepted: false });
  await openCheckout({ os: 'ios' });
  await chooseCard(phone);
  await completeOrder(phone);
  await button(phone, 'Tentar novamente').click();

  await control(server, 'set-payments', { isAccepted: true });
  await continueFromCart(phone);
  // The card is remembered and its code is not: the button scrolls to the empty field.
  await phone.getByLabel('CVV').waitFor();
  await phone.getByTestId('checkout-summary-right-text-total').scrollIntoViewIfNeeded();
  await button(phone, 'Ir para o pagamento').click();
  const fieldTop = async () => (await phone.getByLabel('CVV').boundingBox())?.y;
  await expect.poll(fieldTop).toBeGreaterThan(100);
  await phone.getByLabel('CVV').fill('737');
  await completeOrder(phone);
  await phone.getByTestId('order-screen').waitFor();
  expect(newOrders(server).map(({ stage }) => stage)).toEqual(['paymentFailed', 'placed']);
});

test('a card that is slow to be saved does not pay an order that was confirmed with PIX', async ({
  openCheckout,
  phone,
  server,
}) => {
  await openCheckout();
  await phone.getByTestId('select-payment-method').click();
  await fillCardForm(phone, '5555 4444 3333 1111', 'Ana Ribeiro');
  const isSentFor = (text: string) => (request: Request) =>
    Boolean(request.postData()?.includes(text));
  const confirmation = phone.waitForRequest(isSentFor('ValidateOrder'));
  await phone.route('**/graphql', async (route) => {
    if (!isSentFor('adyenCard')(route.request())) return route.fallback();
    const response = await route.fetch();
    await confirmation;
    return route.fulfill({ response });
  });
  // The card arrives before the payment begins.
  await control(server, 'add-fault', { kind: 'delay', operation: 'ValidateOrder' });
  await phone.getByTestId('add-card-confirm-button').click();
  await press(phone, 'Voltar');
  await phone.getByRole('radio', { name: /PIX/ }).click();
  await confirmMethod(phone);
  await completeOrder(phone);
  await phone.getByTestId('order-screen').waitFor();
  expect(placedOrders(server).map(({ payment }) => payment?.method)).toEqual(['PIX']);
});

test('a customer whose payment takes long is told so, and sees the order without paying again', async ({
  openCheckout,
  phone,
  server,
}) => {
  await openCheckout();
  await chooseCard(phone);
  await control(server, 'add-fault', {
    kind: 'graphql-error',
    operation: 'PaymentStatus',
    count: 1000,
  });
  await completeOrder(phone);
  const dialog = phone.getByText('Seu último pagamento ainda está pendente');
  await dialog.waitFor({ timeout: 30_000 });
  await control(server, 'clear-faults');
  await phone.getByTestId('order-screen').waitFor();
  expect(newOrders(server)).toHaveLength(1);
  expect(placedOrders(server)[0]?.charges).toHaveLength(1);
});

test('what a customer has chosen outlasts a look at the cart, a restart and a declined payment', async ({
  openCheckout,
  phone,
  server,
}) => {
  await openCheckout({ os: 'ios' });
  await chooseMethod(phone, /PIX/);
  await confirmMethod(phone);
  await chooseSlot(phone);
  await phone.getByRole('switch', { name: 'Usar carteira' }).click();
  await phone.getByTestId('checkout-summary-right-text-wallet').waitFor();
  await phone.getByTestId('tip-chip').nth(2).click();
  await see(phone, 'Gorjeta do entregador');
  await press(phone, 'Ir para o pagamento');
  const notes = phone.getByPlaceholder('Observações para o entregador');
  await notes.fill('Tocar duas vezes ');
  const total = await phone
    .getByTestId('checkout-floating-total-right-text')
    .last()
    .innerText()
    .then(amountIn);
  await press(phone, 'Fechar');

  await press(phone, 'Voltar');
  await continueFromCart(phone);
  await phone.reload();
  await phone.getByTestId('nav-tab-bar-item-CartScreen').getByRole('button').click();
  await continueFromCart(phone);
  await control(server, 'set-payments', { isAccepted: false });
  expect(await completeOrder(phone)).toBe(total);
  await press(phone, 'Tentar novamente');
  await control(server, 'set-payments', { isAccepted: true });
  await continueFromCart(phone);
  expect(await completeOrder(phone)).toBe(total);
  await phone.getByTestId('order-screen').waitFor({ state: 'attached' });
  expect(placedOrders(server)).toMatchObject([
    {
      slot: { id: expect.any(String) },
      attributes: expect.arrayContaining([{ name: 'riderNotes', value: 'Tocar duas vezes ' }]),
    },
  ]);
});

test('a lost slot is not replaced by a delivery at once before the customer has asked for it', async ({
  openCheckout,
  phone,
  server,
}) => {
  await openCheckout();
  await chooseSlot(phone);
  await control(server, 'fill-slot');
  await completeOrder(phone);
  await see(phone, /não está mais disponível/);
  await press(phone, 'Ir para o pagamento');
  await phone.getByRole('radiogroup').getByRole('alert').waitFor();
  const atOnce = phone.getByRole('radio', { name: /Em minutos/ });
  expect(await atOnce.getAttribute('aria-checked')).toBe('false');

  await atOnce.click();
  await press(phone, 'Ir para o pagamento');
  await see(phone, /^Em minutos • \d+ min$/);
  await press(phone, 'Concluir pedido');
  await phone.getByTestId('order-screen').waitFor({ state: 'attached' });
  expect(placedOrders(server)).toMatchObject([{ slot: undefined }]);
});

test('a customer whose PIX code expires finds the products and the tip again', async ({
  openCheckout,
  phone,
  server,
}) => {
  await openCheckout({ os: 'ios' });
  await chooseMethod(phone, /PIX/);
  await confirmMethod(phone);
  await phone.getByTestId('tip-chip').nth(2).click();
  await see(phone, 'Gorjeta do entregador');
  const total = await completeOrder(phone);
  await see(phone, 'Pagamento pendente');
  await control(server, 'advance-clock', { minutes: 11 });
  await pullToRefresh(phone);
  await press(phone, 'Tentar novamente');
  await continueFromCart(phone);
  expect(await completeOrder(phone)).toBe(total);
  await see(phone, 'Pagamento pendente');
  expect(newOrders(server).map(({ stage }) => stage)).toEqual(['paymentFailed', 'paymentPending']);
});

test('credit that was spent elsewhere is not charged to the card before the customer agrees', async ({
  openCheckout,
  phone,
  server,
}) => {
  await openCheckout();
  await chooseMethod(phone, /PIX/);
  await confirmMethod(phone);
  await phone.getByRole('switch', { name: 'Usar carteira' }).click();
  const [order] = newOrders(server);
  await expect.poll(() => order?.usesWallet).toBe(true);
  if (order) personOf(server.world, order).refundWallet = 0;
  const first = await completeOrder(phone);
  await see(phone, /Nada foi cobrado/);
  expect(placedOrders(server)).toEqual([]);
  const second = await completeOrder(phone);
  await phone.getByTestId('order-screen').waitFor();
  expect(second).toBeGreaterThan(first);
  expect(order?.charges).toEqual([second]);
});

test('a customer who loses the app while paying is shown the PIX code at the next start', async ({
  openCheckout,
  phone,
  server,
}) => {
  await openCheckout();
  await chooseMethod(phone, /PIX/);
  await confirmMethod(phone);
  await control(server, 'add-fault', { kind: 'delay', operation: 'initiateTovuPayment' });
  const request = phone.waitForRequest((sent) =>
    Boolean(sent.postData()?.includes('initiateTovuPayment')),
  );
  await completeOrder(phone);
  await request;
  await phone.keyboard.press('Escape');
  await press(phone, 'Voltar');
  await see(phone, 'Finalizar pedido');

  await phone.reload();
  await button(phone, 'Pagar com PIX').waitFor();
  expect(placedOrders(server)).toHaveLength(1);
  await press(phone, 'Voltar');
  await phone.getByTestId('nav-tab-bar-item-CartScreen').getByRole('button').click();
  await phone.getByTestId('continue-to-checkout').and(phone.locator('[aria-disabled]')).waitFor();
});

test('a store that closes during checkout takes no payment, and leads home', async ({
  openCheckout,
  phone,
  server,
}) => {
  await control(server, 'set-delivery-mode', { mode: 'INSTANT' });
  await openCheckout();
  await control(server, 'set-doors', { doors: 'closed' });
  await completeOrder(phone);
  await phone.getByText('A loja está fechada', { exact: true }).waitFor();
  await button(phone, /^Ok$/).click();
  await phone.getByTestId('address-widget').waitFor();
  expect(placedOrders(server)).toEqual([]);
});

test('a customer is told that a product has sold out, and pays for the rest', async ({
  openCheckout,
  phone,
  server,
}) => {
  await openCheckout();
  await control(server, 'set-stock', {
    sku: skuOf(server.world, 'Abacate Hass 3 un'),
    quantity: 0,
  });
  const firstTotal = await completeOrder(phone);
  await phone.getByTestId('hub-change-modal').getByText('Abacate Hass').waitFor();
  expect(placedOrders(server)).toEqual([]);
  await button(phone, /^Ok$/).click();

  expect(await completeOrder(phone)).toBeCloseTo(firstTotal - 10.49);
  await phone.getByTestId('order-screen').waitFor();
});

test('what sells out on the way is named in the cart, and a corrected address keeps what was chosen', async ({
  openShop,
  phone,
  server,
}) => {
  await control(server, 'reset');
  await control(server, 'set-doors', { doors: 'open' });
  await phone.clock.install();
  await openShop({ customer: 'Ana', cart: FRUIT });
  await button(phone, 'Carrinho, 3').waitFor();
  // Until the start no longer counts as a change of hub.
  await phone.clock.runFor(10_000);
  const sku = skuOf(server.world, 'Abacate Hass 3 un');
  await control(server, 'set-stock', { sku, quantity: 0 });
  await phone.clock.fastForward(STOCK_POLL_MS);
  await button(phone, 'Carrinho, 2').waitFor();
  expect(await phone.getByText('Carrinho atualizado!').count()).toBe(0);
  await phone.reload();
  await press(phone, 'Carrinho, 2');
  await phone.getByTestId('hub-change-modal').getByText('Abacate Hass').waitFor();
  await press(phone, 'Ok');

  await continueFromCart(phone);
  await chooseMethod(phone, /PIX/);
  await confirmMethod(phone);
  await chooseSlot(phone);
  await phone.getByTestId('tip-chip').nth(2).click();
  await see(phone, 'Gorjeta do entregador');
  await press(phone, 'Ir para o pagamento');
  await phone.getByPlaceholder('Observações para o entregador').fill('Na portaria');
  await press(phone, 'Fechar');
  await press(phone, 'Voltar');
  await press(phone, 'Voltar');
  await chooseAddress(phone, 'Rua Oscar Freire, 100', /^Rua Oscar Freire, 100/);
  await press(phone, 'Carrinho, 2');
  await continueFromCart(phone);
  await completeOrder(phone);
  await phone.getByTestId('order-screen').waitFor();
  expect(placedOrders(server)).toMatchObject([
    { slot: { id: expect.any(String) }, tip: { percent: 10 } },
  ]);
  expect(JSON.stringify(placedOrders(server)[0]?.attributes)).not.toContain('Na portaria');
});
