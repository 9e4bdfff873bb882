import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { RunningServer } from '../server/http/listen.ts';
import { billOf, personOf, waitingPixCodeOf } from '../server/world/orders.ts';
import { hubOf } from '../server/world/shop.ts';
import {
  BREAD,
  DELIVERY_LABELS,
  REORDER_SUBTOTAL,
  SUBTOTAL,
  SUBTOTAL_WITH_VOUCHER,
  YOGURT,
  expectNewcomerOrder,
  expectNewcomerRating,
} from './newcomer.ts';
import { moveOrderTo, onlyOrder, sentCode } from './orders.ts';
import { control, openShop } from './shop.ts';
import {
  addCard,
  amountIn,
  applyVoucher,
  button,
  chooseMethod,
  chooseSlot,
  completeOrder,
  completeProfile,
  confirmMethod,
  continueFromCart,
  enterCode,
  openTab,
  press,
  pullToRefresh,
  reportTemperature,
  requestCode,
  saveAddress,
  search,
  see,
} from './steps.ts';

type Step = (page: Page, server: RunningServer) => Promise<void>;

/**
 * A whole purchase, as named steps in order. It needs a server without orders and with open doors.
 * Steps share nothing but the page and the server, and each waits for its own outcome.
 */
export type Road = Record<string, Step>;

const amountAt = async (page: Page, testId: string) =>
  amountIn(await page.getByTestId(testId).filter({ visible: true }).last().innerText());
const cardOf = (page: Page, title: string) =>
  page.getByTestId('product-card').filter({ hasText: title, visible: true }).first();
const seeCartCount = (page: Page, units: number) => button(page, `Carrinho, ${units}`).waitFor();
const seeSubtotal = (page: Page, amount: number) =>
  expect.poll(() => amountAt(page, 'cart-footer-subtotal-label')).toBe(amount);

async function pay(page: Page, server: RunningServer) {
  const confirmed = await completeOrder(page);
  await page.getByTestId('order-screen').waitFor();
  expect(billOf(server.world, onlyOrder(server)).cashPayment).toBe(confirmed);
  await expect.poll(() => amountAt(page, 'order-total-id')).toBe(confirmed);
}

export const newcomerRoad: Road = {
  async openApp(page, server) {
    await page.goto(`${server.url}/app`);
    await page.getByTestId('search-bar-input').waitFor();
  },

  async enterAddress(page) {
    await saveAddress(page);
    await page.getByTestId('address-widget-text').getByText('Rua Augusta').waitFor();
  },

  async answerPrompts(page) {
    // What home asks comes in an order that depends on timing, and the choice of assortment returns at
    // every third evaluation. One that is covered by the rating sheet waits until that has closed.
    const uncovered = page.locator(':not([inert] *)');
    const answerWith = (name: string) =>
      page.addLocatorHandler(button(page, name).and(uncovered), (answer) => answer.click());
    await answerWith('Permitir');
    await answerWith('Continuar com o Tovu');
    await press(page, 'Permitir notificações');
    await press(page, 'Entendi!');
    await answerWith('Entendi!');
  },

  async browse(page) {
    await openTab(page, /Categorias/);
    await press(page, 'Padaria');
    const add = cardOf(page, BREAD)
      .locator('..')
      .getByRole('button', { name: /^Adicionar/ });
    await add.click();
    await add.click();
    await seeCartCount(page, 2);
  },

  async search(page) {
    await openTab(page, /Busca/);
    await search(page, 'iogurte grego');
    await cardOf(page, YOGURT).waitFor();
  },

  async takeBundle(page) {
    await cardOf(page, YOGURT).click();
    await page.getByTestId('bundle-add-button').click();
    await see(page, 'Oferta ativa');
    await press(page, 'Fechar');
    await seeCartCount(page, 6);
  },

  async openCart(page) {
    await press(page, 'Carrinho, 6');
    await seeSubtotal(page, SUBTOTAL);
  },

  async signUpForVoucher(page, server) {
    await page.getByTestId('sign-in-button').click();
    await requestCode(page, '11987654321');
    await enterCode(page, sentCode(server));
    await completeProfile(page);
    await page.getByTestId('promo-code-input').waitFor();
  },

  async applyVoucher(page) {
    await applyVoucher(page, 'TOVU10');
    await seeSubtotal(page, SUBTOTAL_WITH_VOUCHER);
  },

  async openCheckout(page) {
    await continueFromCart(page);
  },

  async tip(page) {
    await page.getByTestId('tip-chip').nth(2).click();
    await see(page, 'Gorjeta do entregador');
  },

  async choosePix(page) {
    await chooseMethod(page, /PIX/);
    await confirmMethod(page);
  },

  async order(page, server) {
    await pay(page, server);
    await see(page, 'Pagamento pendente');
    expectNewcomerOrder(server);
  },

  async payPix(page, server) {
    await press(page, 'Pagar com PIX');
    const { cashPayment } = billOf(server.world, onlyOrder(server));
    const asked = page.getByTestId('order-screen').getByText(/^R\$/);
    await expect
      .poll(async () => (await asked.allInnerTexts()).map(amountIn))
      .toEqual([cashPayment]);
    await press(page, 'Copiar código PIX');
    await control(server, 'pay-pix', { code: waitingPixCodeOf(onlyOrder(server)) });
    // Without a touch: the screen's next poll, up to 20 s away, must notice the payment.
    const state = page.getByTestId('order-screen').getByText('Pedido realizado');
    await state.waitFor({ timeout: 60_000 });
  },

  async followToDoor(page, server) {
    for (const [stage, label] of DELIVERY_LABELS) {
      await moveOrderTo(server, onlyOrder(server), stage);
      await pullToRefresh(page);
      await see(page, label);
    }
  },

  async returnLater(page, server) {
    await moveOrderTo(server, onlyOrder(server), 'fulfilled');
    await page.goto(`${server.url}/app`);
    await page.getByRole('radio', { name: '3 estrelas' }).waitFor();
  },

  async rateWithIssue(page, server) {
    await reportTemperature(page, 3, YOGURT);
    await press(page, 'Enviar');
    await press(page, 'Concluir');
    await expect.poll(() => onlyOrder(server).rating).toBeDefined();
    expectNewcomerRating(server);
  },

  async openHistory(page, server) {
    await openTab(page, /Pedidos/);
    await press(page, /^Entregue/);
    await page.getByRole('img', { name: '3 estrelas' }).waitFor();
    const { total } = billOf(server.world, onlyOrder(server));
    expect(await amountAt(page, 'order-total-id')).toBe(total);
  },

  async orderAgain(page) {
    await press(page, 'Adicionar tudo ao carrinho');
    await press(page, 'Carrinho, 2');
    await seeSubtotal(page, REORDER_SUBTOTAL);
  },
};

export const regularRoad: Road = {
  async openApp(page, server) {
    await openShop(page, server, { customer: 'Ana', os: 'ios' });
  },

  async switchToPlus(page) {
    await page.getByTestId('address-widget').click();
    await press(page, 'Economizar no SuperTovu');
    await button(page, 'Agendado').waitFor();
  },

  async takeBundle(page) {
    await openTab(page, /Busca/);
    await search(page, 'leite integral');
    await cardOf(page, 'Leite Integral').click();
    await page.getByTestId('bundle-add-button').click();
    await see(page, 'Oferta ativa');
    await press(page, 'Fechar');
  },

  async openCheckout(page) {
    await press(page, /^Carrinho, /);
    await continueFromCart(page);
  },

  chooseSlot,

  async addCard(page) {
    await page.getByTestId('select-payment-method').click();
    await addCard(page, '4111111111111111', 'Ana Ribeiro');
    await page.getByRole('radio', { name: /1111/ }).click();
    await confirmMethod(page);
  },

  async order(page, server) {
    await pay(page, server);
    await see(page, 'Pedido agendado');
    const { world } = server;
    const order = onlyOrder(server);
    expect(hubOf(world, order.hubId).assortment).toBe('plus');
    expect(order).toMatchObject({
      stage: 'placed',
      slot: { id: expect.any(String) },
      payment: { cardDigits: '1111' },
    });
    const cards = personOf(world, order).paymentMethods.map(({ lastFour }) => lastFour);
    expect(cards.toSorted()).toEqual(['1111', '4242', '5100']);
  },
};
