import type { Page } from 'playwright-core';
import type { RunningServer } from '../server/http/listen.ts';
import { storageWithCart } from './carts.ts';
import { test as journey } from './journey.ts';
import { type ShopOptions, control } from './shop.ts';

export const FRUIT = { 'Maçã Gala 1 kg': 2, 'Abacate Hass 3 un': 1 };

export const test = journey.extend<{ openCheckout: (options?: ShopOptions) => Promise<void> }>({
  openCheckout: async ({ openShop, phone, server }, provide) => {
    await control(server, 'reset');
    await control(server, 'set-doors', { doors: 'open' });
    // On a busy machine, drawing them for the first time makes the hub lookup time out.
    await phone.route('**/pictures/**', (route) => route.fulfill({ status: 204 }));
    await provide(async (options) => {
      const storage = { ...storageWithCart(server.world, FRUIT), ...options?.storage };
      await openShop({ customer: 'Ana', path: 'cart', ...options, storage });
      await continueFromCart(phone);
    });
  },
});

export const button = (phone: Page, name: string | RegExp) =>
  phone.getByRole('button', { name }).last();
const totalOn = (phone: Page) => phone.getByTestId('checkout-floating-total-right-text').last();
const amountIn = (text: string) => Number(text.replace(/\D/g, '')) / 100;

export const newOrders = ({ world }: RunningServer) =>
  [...world.orders.values()].filter(({ createdAt }) => createdAt >= world.startedAt);
export const placedOrders = (server: RunningServer) =>
  newOrders(server).filter(({ payment }) => payment);

/** Past the recommendations, which the cart offers first when they have loaded. */
export async function continueFromCart(phone: Page) {
  const recommendations = phone.getByTestId('cart-recommended-products-screen').last();
  const summary = phone.getByTestId('checkout-summary-section');
  await phone.getByTestId('continue-to-checkout').click();
  await recommendations.or(summary).waitFor();
  if (await recommendations.isVisible()) await recommendations.getByRole('button').click();
  await summary.waitFor();
}

export async function chooseMethod(phone: Page, name: RegExp) {
  await phone.getByTestId('select-payment-method').click();
  await phone.getByRole('radio', { name }).click();
}

export async function confirmSheet(phone: Page, buttonId: string) {
  await phone.getByTestId(buttonId).click();
  await phone.getByTestId(buttonId).waitFor({ state: 'detached' });
}

export const confirmMethod = (phone: Page) =>
  confirmSheet(phone, 'payment-method-screen-confirm-button');

export async function chooseCard(phone: Page) {
  await chooseMethod(phone, /4242/);
  await phone.getByLabel('CVV').first().fill('737');
  await confirmMethod(phone);
}

/** With a double tap on the button that pays. Returns the amount that the customer confirmed. */
export async function completeOrder(phone: Page): Promise<number> {
  await button(phone, /Ir para o pagamento|Peça agora/).click();
  await phone.getByText('Confirme os detalhes').waitFor();
  const total = amountIn(await totalOn(phone).innerText());
  await button(phone, 'Concluir pedido').dblclick();
  return total;
}
