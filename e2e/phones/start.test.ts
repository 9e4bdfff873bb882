import { expect } from 'vitest';
import { test } from './journey.ts';
import type { Phone } from './Phone.ts';
import { sleep } from './runtime/clock.ts';
import type { Fake } from './runtime/launch.ts';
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

const FOLDED = { width: 300, height: 700 };
const UNFOLDED = { width: 674, height: 841 };

function resize(phone: Phone, size: { width: number; height: number }) {
  const window = { ...size, scale: 3, fontScale: 1 };
  phone.device.emit('didUpdateDimensions', { window, screen: window });
}

const restartsOf = (phone: Phone) => phone.device.callsTo('expo.reloadAppAsync').length;

/** The same installation, which still has the link that launched it. */
const startAgain =
  ({ device }: Phone): Fake =>
  ({ options }) =>
    device.options.storage.forEach((value, key) => options.storage.set(key, value));

test('a phone that is folded starts the app again, and the launch link stays used', async ({
  openShop,
}) => {
  const path = 'categories/bakery';
  const phone = await openShop({ path });
  await phone.find('PADARIA');
  resize(phone, FOLDED);
  await phone.until(() => expect(restartsOf(phone)).toBe(1));

  const restarted = await openShop({ path, prepare: startAgain(phone) });
  await restarted.find({ role: 'tab', name: 'Início', selected: true });
  expect(restarted.texts()).not.toContain('PADARIA');
});

test('a launch link still opens when the phone is unfolded during the splash', async ({
  openShop,
}) => {
  const path = 'categories/bakery';
  const prepare: Fake = ({ views }) => views.behaviours.delete('LottieAnimationView');
  const phone = await openShop({ path, prepare });
  resize(phone, UNFOLDED);
  await phone.until(() => expect(restartsOf(phone)).toBe(1));

  const restarted = await openShop({ path, prepare: startAgain(phone) });
  await restarted.find('PADARIA');
});

test('a customer who unfolds the phone is not thrown out of the open page', async ({
  openShop,
}) => {
  const phone = await openShop({ path: 'cart' });
  await phone.find({ testID: 'back-button' });
  resize(phone, UNFOLDED);
  await sleep(1500);
  expect(restartsOf(phone)).toBe(0);
  await phone.tap({ testID: 'back-button' });
  await phone.until(() => expect(restartsOf(phone)).toBe(1));
});

test('a regular sees the whole splash, is signed in and follows links', async ({ openShop }) => {
  const phone = await openShop({ customer: 'Ana', path: 'cart', prepare: holdSplash });
  const { props } = await findSplash(phone);
  const { ip, op, fr } = JSON.parse(String(props.sourceJson));
  expect((op - ip) / fr / Number(props.speed)).toBeCloseTo(4);
  await endSplash(phone);

  await phone.find({ testID: 'shopping-cart-container' });
  await phone.until(() =>
    expect(phone.device.options.storage.get('storedUser')).toContain('phone'),
  );
  phone.openLink('tovu://categories/bakery');
  await phone.find('PADARIA');
});
