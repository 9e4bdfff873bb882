import { expect } from 'vitest';
import { onlyOrder, placedOrders } from '../orders.ts';
import { control } from '../shop.ts';
import { test as journey } from './journey.ts';
import type { Phone } from './Phone.ts';
import { sleep } from './runtime/clock.ts';
import type { Fake } from './runtime/launch.ts';
import type { Query } from './runtime/queries.ts';
import { confirmMethod, failRecommendations } from './steps.ts';

interface CheckoutContext {
  openCheckout: (options?: { prepare?: Fake; settings?: Record<string, string> }) => Promise<Phone>;
}

const test = journey.extend<CheckoutContext>({
  openCheckout: async ({ openShop, server }, provide) => {
    await control(server, 'set-doors', { doors: 'open' });
    await failRecommendations(server);
    await provide(async (options) => {
      const cart = { 'Maçã Gala 1 kg': 3 };
      const phone = await openShop({ customer: 'Ana', path: 'cart', cart, ...options });
      await phone.tap('Continuar');
      await phone.find({ testID: 'select-payment-method' });
      return phone;
    });
  },
});

async function choose(phone: Phone, method: RegExp) {
  await phone.tap({ testID: 'select-payment-method' });
  await phone.tap({ role: 'radio', name: method });
}

async function chooseCard(phone: Phone) {
  await choose(phone, /4242/);
  await phone.type({ name: /^CVV, .*4242$/ }, '737');
  await confirmMethod(phone);
}

async function confirmDetails(phone: Phone) {
  await phone.tap('Ir para o pagamento');
  await phone.type({ name: 'Complemento' }, '71');
}

test('a customer tips, pays by card and sees the order', async ({ openCheckout, server }) => {
  const phone = await openCheckout();
  await chooseCard(phone);
  await phone.tap(/^R\$\s2,10$/);
  await phone.find('Gorjeta do entregador');
  await confirmDetails(phone);
  await phone.tap('Concluir pedido');
  await phone.find({ testID: 'order-screen' });

  expect([...server.world.orders.values()].at(-1)).toMatchObject({
    tip: { percent: 5 },
    payment: { cardDigits: '4242' },
    attributes: expect.arrayContaining([{ name: 'apartmentsNumber', value: '71' }]),
  });
});

test('a slow double press on the button before completes no order', async ({
  openCheckout,
  server,
}) => {
  const phone = await openCheckout();
  const pressTwice = async (query: Query) => {
    await phone.tap(query);
    await phone.touch(await phone.find('Concluir pedido'));
    await sleep(1000);
    await phone.find('Concluir pedido');
    expect(placedOrders(server)).toEqual([]);
  };
  await choose(phone, /PIX/);
  await confirmMethod(phone);
  await pressTwice('Ir para o pagamento');
  await phone.tap('PIX');
  await pressTwice({ testID: 'payment-method-screen-confirm-button' });

  await phone.tap('Concluir pedido');
  await phone.find({ testID: 'order-screen' });
  expect(placedOrders(server)).toHaveLength(1);
});

test('a card is charged once, even if the response to its payment is lost', async ({
  openCheckout,
  server,
}) => {
  const phone = await openCheckout();
  await chooseCard(phone);
  await confirmDetails(phone);
  await control(server, 'add-fault', { kind: 'drop-after', operation: 'initiateTovuPayment' });
  await phone.tap('Concluir pedido');
  await phone.find({ testID: 'order-screen' });
  expect(onlyOrder(server).charges).toHaveLength(1);
});

test('a store that closes during checkout says so', async ({
  expectedErrors,
  openCheckout,
  server,
}) => {
  expectedErrors.push(/Checkout Validation Failed/);
  await control(server, 'set-delivery-mode', { mode: 'INSTANT' });
  const phone = await openCheckout();
  await choose(phone, /PIX/);
  await confirmMethod(phone);
  await confirmDetails(phone);
  await control(server, 'set-doors', { doors: 'closed' });
  await phone.tap('Concluir pedido');
  await phone.find('A loja está fechada');
  await phone.tap({ role: 'button', name: 'Ok' });
  await phone.waitUntilGone('A loja está fechada');
  expect(placedOrders(server)).toEqual([]);
});

test('a wallet that does not answer can be left, and pays at the next attempt', async ({
  expectedErrors,
  openCheckout,
  server,
}) => {
  expectedErrors.push(/No answer from/);
  const openings: ((() => void) | undefined)[] = [];
  const prepare: Fake = (device) => {
    const name = device.isIos ? 'AdyenApplePay' : 'AdyenGooglePay';
    device.addNativeModule(name, {
      isAvailable: async () => true,
      open: () => openings.push(device.presentNatively(name)),
      hide: () => openings.at(-1)?.(),
    });
  };
  const phone = await openCheckout({ prepare, settings: { ADYEN_CLIENT_KEY: 'test_key' } });
  await choose(phone, /Apple Pay|Google Pay/);
  await confirmMethod(phone);
  await confirmDetails(phone);
  await phone.tap('Concluir pedido');
  await phone.until(() => expect(openings).toHaveLength(1));
  await phone.tap({ testID: 'back-button' });
  await phone.find(/^Não foi possível concluir o pagamento/);
  expect(placedOrders(server)).toEqual([]);

  await phone.tap('Ir para o pagamento');
  await phone.tap('Concluir pedido');
  await phone.until(() => expect(openings).toHaveLength(2));
  const token = btoa('{"signature":"of the wallet"}');
  const paymentMethod = { applePayToken: token, googlePayToken: token };
  phone.device.emit('didSubmitCallback', { paymentData: { paymentMethod } });
  await phone.find({ testID: 'order-screen' });
  expect(onlyOrder(server).payment?.method).toMatch(/apple|google/i);
});
