import { expect } from 'vitest';
import { storageWithCart } from '../carts.ts';
import { control } from '../shop.ts';
import { test } from './journey.ts';

test('a customer tips, pays by card and sees the order', async ({ openShop, server }) => {
  await control(server, 'set-doors', { doors: 'open' });
  const phone = await openShop({
    customer: 'Ana',
    path: 'cart',
    storage: {
      ...storageWithCart(server.world, { 'Maçã Gala 1 kg': 3 }),
      selectedPaymentMethodKey: { type: 'card', id: '5001' },
    },
  });
  await phone.find('Esqueceu alguma coisa?');
  await phone.tap('Continuar');
  await phone.tap('Ir para o pagamento');
  await phone.type({ name: 'CVV' }, '737');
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
