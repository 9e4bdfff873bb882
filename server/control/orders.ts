import { nextStage } from '../rules/orderStages.ts';
import { abortOrder, advanceOrder, canAbort } from '../world/orderLifecycle.ts';
import { type Order, billOf, personOf, waitingPixCodeOf } from '../world/orders.ts';
import { hubOf } from '../world/shop.ts';
import type { World } from '../world/world.ts';
import { type Commands, InvalidInput, text } from './input.ts';

function orderNamed(world: World, id: unknown): Order {
  const order = world.orders.get(text(id));
  if (!order) throw new InvalidInput(`There is no order "${text(id)}"`);
  return order;
}

const slotsInCheckout = (world: World) =>
  [...world.orders.values()].flatMap(({ slot, payment, slotHeldUntil }) =>
    slot && slotHeldUntil && !payment ? [slot.id] : [],
  );

export const orderCommands: Commands = {
  'fill-slot': (world) => {
    const slotIds = slotsInCheckout(world);
    if (slotIds.length === 0) throw new InvalidInput('No order in checkout has a delivery slot');
    for (const id of slotIds) world.fullSlots.add(id);
  },
  'move-order': (world, { orderId }) => advanceOrder(world, orderNamed(world, orderId)),
  'pay-pix': (world, { code }) => {
    const order = [...world.orders.values()].find((one) => waitingPixCodeOf(one) === text(code));
    if (!order) throw new InvalidInput('This PIX code is unknown, paid or expired');
    advanceOrder(world, order);
  },
  'break-order': (world, { orderId }) => abortOrder(world, orderNamed(world, orderId)),
};

function describeOrder(world: World, order: Order) {
  const { currencyCode: currency } = hubOf(world, order.hubId);
  const money = new Intl.NumberFormat('en', { style: 'currency', currency });
  return {
    id: order.id,
    customer: personOf(world, order).profile?.firstName ?? '',
    total: money.format(billOf(world, order).total),
    stage: order.stage,
    pixCode: waitingPixCodeOf(order),
    canAbort: canAbort(order),
    nextStage: order.payment && nextStage(order.stage, Boolean(order.payment.isAtDoor)),
  };
}

/** Newest first, without the seeded history and without orders whose payment never started. */
export const describeOrders = (world: World) => ({
  canFillSlot: slotsInCheckout(world).some((id) => !world.fullSlots.has(id)),
  orders: [...world.orders.values()]
    .filter(({ createdAt }) => createdAt >= world.startedAt)
    .filter(({ stage, payment }) => payment || stage === 'paymentFailed')
    .toReversed()
    .map((order) => describeOrder(world, order)),
});
