import { expect } from 'vitest';
import { test } from './journey.ts';

test('a newcomer confirms an address on the map and opens the cart', async ({ openApp }) => {
  const phone = await openApp();
  await phone.tap('Usar minha localização');
  await phone.find({ component: 'RNMapsGooglePolygon' });
  await phone.tap({ testID: 'confirm-location' });
  await phone.type({ testID: 'address-complement' }, '12');
  await phone.tap({ testID: 'save-address-button' });
  await phone.tap({ testID: 'nav-tab-bar-item-CartScreen' });
  await phone.find({ testID: 'shopping-cart-container' });
  await phone.tap({ testID: 'back-button' });
  await phone.find({ role: 'tab', name: 'Início', selected: true });
});

test('a phone that is folded starts the app again, and the launch link stays used', async ({
  openShop,
}) => {
  const phone = await openShop({ path: 'categories/bakery' });
  await phone.find('PADARIA');
  const folded = { width: 300, height: 700, scale: 3, fontScale: 1 };
  phone.device.emit('didUpdateDimensions', { window: folded, screen: folded });
  await expect.poll(() => phone.device.callsTo('expo.reloadAppAsync')).toHaveLength(1);

  const { storage } = phone.device.options;
  const restarted = await openShop({
    path: 'categories/bakery',
    prepare: ({ options }) => storage.forEach((value, key) => options.storage.set(key, value)),
  });
  await restarted.find({ role: 'tab', name: 'Início', selected: true });
  expect(restarted.texts()).not.toContain('PADARIA');
});

test('a regular sees the whole splash, is signed in and follows links', async ({ openShop }) => {
  const phone = await openShop({ customer: 'Ana', path: 'cart' });
  const { props } = await phone.find({ component: 'LottieAnimationView' });
  const { ip, op, fr } = JSON.parse(String(props.sourceJson));
  expect((op - ip) / fr / Number(props.speed)).toBeCloseTo(4);

  await phone.find({ testID: 'shopping-cart-container' });
  await expect.poll(() => phone.device.options.storage.get('storedUser')).toContain('phone');
  phone.openLink('tovu://categories/bakery');
  await phone.find('PADARIA');
});
