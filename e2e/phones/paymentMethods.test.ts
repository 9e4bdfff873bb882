import { expect } from 'vitest';
import { test } from './journey.ts';
import type { Phone } from './Phone.ts';
import { failRecommendations, openStaffMenu, saveCard } from './steps.ts';

const WEB_VIEW = { component: 'RNCWebView' };
const FINISH = { testID: 'finish-order-in-app-button' };

test('a customer adds a card, chooses it and deletes it', async ({ openShop, server }) => {
  await failRecommendations(server);
  const cart = { 'Maçã Gala 1 kg': 3 };
  const phone = await openShop({ customer: 'Bruno', path: 'cart', cart });
  const bruno = [...server.world.people.values()].find((p) => p.profile?.firstName === 'Bruno');
  await phone.tap({ testID: 'continue-to-checkout' });
  await phone.tap({ testID: 'select-payment-method' });
  await phone.tap('Adicionar forma de pagamento');
  await saveCard(phone, '4111111111111111', 'Bruno Teixeira');

  await phone.tap({ role: 'radio', name: '*1111' });
  await phone.find({ role: 'radio', name: '*1111', checked: true });
  expect(bruno?.paymentMethods).toHaveLength(1);

  await phone.tap({ testID: 'payment-card-option' });
  await phone.tap({ testID: 'delete-payment-card-button' });
  await phone.tap({ testID: 'right-modal-btn' });
  await phone.find('Cartão excluído com sucesso!');
  await phone.waitUntilGone({ role: 'radio', name: '*1111' });
  expect(bruno?.paymentMethods).toEqual([]);
});

/** Waits for a web view whose address contains `path`, and plays its page. */
async function pageAt(phone: Phone, path: string) {
  const addressOf = async () =>
    ((await phone.find(WEB_VIEW)).props.newSource as { uri: string }).uri;
  await phone.until(async () => expect(await addressOf()).toContain(path));
  const [view, url] = await Promise.all([phone.find(WEB_VIEW), addressOf()]);
  return (event: string, payload: object) =>
    phone.device.views.send(view, event, { url, ...payload });
}

async function openClickToPay(phone: Phone) {
  await openStaffMenu(phone);
  await phone.tap('Push Click-to-Pay');
  return pageAt(phone, '/click-to-pay?session-data=');
}

test('Click to Pay leads to a sign-up and back, and ignores a foreign page', async ({
  openShop,
  server,
}) => {
  const phone = await openShop({ customer: 'Ana' });
  const sendFromPayment = await openClickToPay(phone);
  sendFromPayment('topMessage', { url: 'https://elsewhere.test/', data: '{"status":"success"}' });
  sendFromPayment('topMessage', { data: '{"status":"sign_up","brand":"Mastercard"}' });

  const sendFromSignUp = await pageAt(phone, '/mastercard/click-to-pay');
  expect(phone.findAll(FINISH)).toEqual([]);
  sendFromSignUp('topLoadingFinish', { url: `${server.url}/pages/mastercard/profile/home` });
  await phone.tap(FINISH);
  await phone.waitUntilGone(WEB_VIEW);
});

test('a Click to Pay page that fails to load says so, and prints no address', async ({
  openShop,
}) => {
  const phone = await openShop({ customer: 'Ana' });
  const send = await openClickToPay(phone);
  send('topLoadingError', { code: -2, description: 'net::ERR_NAME_NOT_RESOLVED' });
  await phone.find('Algo deu errado. Tente novamente.');
});
