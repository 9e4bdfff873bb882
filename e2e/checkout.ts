import type { Page } from 'playwright-core';
import { FRUIT } from './carts.ts';
import { test as journey } from './journey.ts';
import { type ShopOptions, control } from './shop.ts';
import { chooseMethod, confirmMethod, continueFromCart, skipPictures } from './steps.ts';

export const test = journey.extend<{ openCheckout: (options?: ShopOptions) => Promise<void> }>({
  openCheckout: async ({ openShop, phone, server }, provide) => {
    await control(server, 'reset');
    await control(server, 'set-doors', { doors: 'open' });
    await skipPictures(phone);
    await provide(async (options) => {
      await openShop({ customer: 'Ana', path: 'cart', cart: FRUIT, ...options });
      await continueFromCart(phone);
    });
  },
});

export async function chooseCard(phone: Page) {
  await chooseMethod(phone, /4242/);
  await phone.getByLabel('CVV').first().fill('737');
  await confirmMethod(phone);
}
