import { expect } from 'vitest';
import { test } from './journey.ts';

test('a customer opens a product and follows a recommendation', async ({ openShop }) => {
  const phone = await openShop({ path: 'categories/dairy' });
  await phone.tap({ testID: 'product-card' });
  await phone.find({ testID: 'product-loyalty-points' });
  await phone.tap({ testID: 'product-card-similar-products' });
  await phone.tap({ testID: 'back-button' });
  await phone.waitUntilGone({ testID: 'back-button' });
  await phone.tap({ testID: 'close-button' });
  await phone.waitUntilGone({ testID: 'pdp-product-name' });
});

test('a screen reader takes a card as one element, and says its offer and new quantity', async ({
  openShop,
}) => {
  const phone = await openShop();
  expect((await phone.find({ testID: 'product-card' })).props.accessible).toBe(true);
  const offer = { testID: 'product-search-price', name: /^De R\$ [\d,]+ por R\$ [\d,]+$/ };
  expect((await phone.find(offer)).props.accessible).toBeFalsy();
  await phone.tap({ testID: 'add-to-cart-button' });
  const quantity = expect.stringMatching(/\w, quantidade: 1$/);
  await phone.until(() => expect(phone.announced()).toEqual([quantity]));
});

test('a card dims while it is pressed, and then comes back', async ({ openShop }) => {
  const phone = await openShop({ path: 'categories/dairy' });
  const hasOpacity = (opacity: number) =>
    phone.until(async () =>
      expect((await phone.find({ testID: 'product-card' })).props.opacity ?? 1).toBe(opacity),
    );
  await hasOpacity(1);
  const whileHeld = () => hasOpacity(0.5);
  await phone.tap({ testID: 'product-card' }, { whileHeld });
  await phone.tap({ testID: 'close-button' });
  await hasOpacity(1);
});
