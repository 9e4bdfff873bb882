import { MINUTE_MS, nowOf } from '../world/clock.ts';
import { advanceOrder } from '../world/orderLifecycle.ts';
import { type Order, billOf, makeOrder } from '../world/orders.ts';
import type { World } from '../world/world.ts';

/** A `shippingAddress` argument inside the area of each city's hubs, as GraphQL source. */
export const shippingAddresses = {
  BR: '{ address1: "Rua Oscar Freire, 900", latitude: "-23.5629", longitude: "-46.669" }',
  MX: '{ address1: "Calle Orizaba 87", latitude: "19.418", longitude: "-99.16" }',
};

/**
 * An order of one product at the São Paulo hub, paid by card and waiting to be picked; with
 * `waitsFor`, an order that has ten minutes left to be paid in that way.
 */
export function placeOrder(world: World, personId: string, waitsFor?: 'PIX' | 'clicktopay'): Order {
  const hubId = 'hub-br-sao-paulo';
  const offers = [...(world.offers.get(hubId) ?? [])];
  const [sku = ''] = offers.find(([, { quantity }]) => quantity > 0) ?? [];
  const order = makeOrder(world, {
    personId,
    hubId,
    appVersion: '1.0.0',
    shippingAddress: { address1: 'Rua Oscar Freire, 900' },
    units: [{ sku }],
  });
  world.orders.set(order.id, order);
  order.payment = waitsFor
    ? {
        method: waitsFor,
        provider: waitsFor === 'PIX' ? 'starkbank' : 'adyen',
        payBefore: nowOf(world) + 10 * MINUTE_MS,
      }
    : { method: 'Visa', provider: 'adyen', cardDigits: '4242' };
  order.bill = billOf(world, order);
  if (!waitsFor) advanceOrder(world, order);
  return order;
}
