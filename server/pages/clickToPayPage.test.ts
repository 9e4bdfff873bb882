import { expect, it } from 'vitest';
import { createApp } from '../http/createApp.ts';
import { placeOrder } from '../testing/orders.ts';
import { sessionOf } from '../world/clickToPay.ts';
import { MINUTE_MS, SECOND_MS, nowOf } from '../world/clock.ts';
import { catchUpOrders } from '../world/orderLifecycle.ts';
import { createWorld } from '../world/world.ts';

function waitingOrder() {
  const world = createWorld();
  const order = placeOrder(world, [...world.people.values()][0]?.id ?? '');
  order.stage = 'paymentPending';
  order.payment = {
    method: 'Click to Pay',
    provider: 'adyen',
    payBefore: nowOf(world) + MINUTE_MS,
  };
  const { sessionId, sessionData } = sessionOf(order) ?? {};
  const address = `http://localhost/pages/click-to-pay?session-data=${sessionData}&session-id=${sessionId}`;
  const send = async (url: string, method = 'GET') =>
    createApp(world)(new Request(url, { method }));
  return { world, order, address, send };
}

it('has the order paid five seconds after its session, which then ends', async () => {
  const { world, order, address, send } = waitingOrder();
  expect((await send(address.replace('+', '%20'), 'POST')).status).toBe(410);
  expect((await send(address, 'POST')).ok).toBe(true);
  catchUpOrders(world);
  expect(order.stage).toBe('paymentPending');

  world.clockOffsetMs += 5 * SECOND_MS;
  expect((await send(address, 'POST')).status).toBe(410);
  expect(order.stage).toBe('placed');
});

it('escapes the e-mail', async () => {
  const { address, send } = waitingOrder();
  const page = await send(`${address}&email=${encodeURIComponent('"><b>')}`);
  expect(await page.text()).toContain('value="&#34;&#62;&#60;b&#62;"');
});
