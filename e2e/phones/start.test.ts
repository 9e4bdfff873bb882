import { expect } from 'vitest';
import { test } from './journey.ts';
import { endSplash, findSplash, holdSplash } from './steps.ts';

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

test('a regular sees the whole splash, is signed in and follows links', async ({ openShop }) => {
  const phone = await openShop({ customer: 'Ana', path: 'cart', prepare: holdSplash });
  const { props } = await findSplash(phone);
  const { ip, op, fr } = JSON.parse(String(props.sourceJson));
  expect((op - ip) / fr / Number(props.speed)).toBeCloseTo(4);
  await endSplash(phone);

  await phone.find({ testID: 'shopping-cart-container' });
  await expect.poll(() => phone.device.options.storage.get('storedUser')).toContain('phone');
  phone.openLink('tovu://categories/bakery');
  await phone.find('PADARIA');
});
