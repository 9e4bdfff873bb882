import { expect } from 'vitest';
import { storageWithCart } from '../carts.ts';
import { control } from '../shop.ts';
import { test } from './journey.ts';
import { confirmMethod } from './steps.ts';

test('a customer tips, pays by card and sees the order', async ({ openShop, server }) => {
  await control(server, 'set-doors', { doors: 'open' });
  // Without recommendations, the cart leads straight to the checkout.
  const fault = { kind: 'graphql-error', operation: 'GetAlgorithmPredictions', count: 20 };
  await control(server, 'add-fault', fault);
  const phone = await openShop({
    customer: 'Ana',
    path: 'cart',
    storage: storageWithCart(server.world, { 'Maçã Gala 1 kg': 3 }),
  });
  await phone.tap('Continuar');
  await phone.tap({ testID: 'select-payment-method' });
  await phone.tap({ role: 'radio', name: /4242/ });
  await phone.type({ name: /^CVV, .*4242$/ }, '737');
  await confirmMethod(phone);
  await phone.tap(/^R\$\s2,10$/);
  await phone.find('Gorjeta do entregador');
  await phone.tap('Ir para o pagamento');
  await phone.type({ name: 'Número do apartamento' }, '71');
  await phone.tap('Concluir pedido');
  await phone.find({ testID: 'order-screen' });

  expect([...server.world.orders.values()].at(-1)).toMatchObject({
    tip: { percent: 5 },
    payment: { cardDigits: '4242' },
    attributes: expect.arrayContaining([{ name: 'apartmentsNumber', value: '71' }]),
  });
});
