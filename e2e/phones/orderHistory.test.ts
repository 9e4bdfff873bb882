import { expect } from 'vitest';
import { openSession } from '../../server/testing/customers.ts';
import { placeOrder } from '../../server/testing/orders.ts';
import { control } from '../shop.ts';
import { test } from './journey.ts';

test('a delivered order is rated and reported, and found in the history', async ({
  os,
  server,
  openShop,
}) => {
  const { world } = server;
  const order = placeOrder(world, openSession(world, 'Ana').person.id);
  order.stage = 'fulfilled';
  const phone = await openShop({ customer: 'Ana' });

  await phone.find({ role: 'radio', name: '3 estrelas' });
  // An iPhone lists the orders of the last response until the next one arrives.
  if (os === 'ios') {
    const slow = { kind: 'delay', operation: 'OrderHistories', delayMs: 5000, count: 9 };
    await control(server, 'add-fault', slow);
  }
  await phone.tap({ role: 'radio', name: '3 estrelas' });
  await phone.tap({ role: 'checkbox', name: /^Problema com a entrega/ });
  await phone.tap({ role: 'checkbox', name: 'Atraso' });
  await phone.tap({ role: 'button', name: 'Enviar' });
  await phone.tap({ role: 'button', name: 'Concluir' });
  await phone.waitUntilGone('Agradecemos sua avaliação!');
  expect(order.supportRequests).toHaveLength(1);
  await phone.until(() => expect(order.rating).toEqual({ status: 'Rated', rating: 3 }));

  await phone.tap({ role: 'tab', name: /Pedidos/ });
  await phone.tap({ role: 'button', name: /^Entregue/ });
  await phone.find({ role: 'img', name: '3 estrelas' });
  await phone.tap({ role: 'button', name: 'Adicionar tudo ao carrinho' });
  await phone.find({ testID: /^btn-minus/ });
});

test('a phone whose clock is wrong says how long a PIX code really holds', async ({
  server,
  openShop,
}) => {
  placeOrder(server.world, openSession(server.world, 'Ana').person.id, 'PIX');
  const phone = await openShop({
    customer: 'Ana',
    path: 'orders',
    prepare: ({ options }) => void (options.clockErrorMs = 7 * 60_000),
  });
  await phone.tap('Pagamento pendente');
  await phone.tap({ testID: 'pay-via-pix' });
  await phone.find(/^Você ainda tem 10 min/);
});
