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
