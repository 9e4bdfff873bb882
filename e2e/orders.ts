import type { RunningServer } from '../server/http/listen.ts';
import type { OrderStage } from '../server/rules/orderStages.ts';
import type { Order } from '../server/world/orders.ts';
import { control } from './shop.ts';

/** The orders without the seeded history. */
export const newOrders = ({ world }: RunningServer) =>
  [...world.orders.values()].filter(({ createdAt }) => createdAt >= world.startedAt);

/** The new orders whose payment has started. */
export const placedOrders = (server: RunningServer) =>
  newOrders(server).filter(({ payment }) => payment);

/** Throws unless the customer was charged for exactly one order. */
export function onlyOrder(server: RunningServer): Order {
  const [order, ...others] = placedOrders(server);
  if (!order || others.length) throw new Error(`${placedOrders(server).length} orders were placed`);
  return order;
}

export async function moveOrderTo(server: RunningServer, order: Order, stage: OrderStage) {
  while (order.stage !== stage) {
    const before = order.stage;
    await control(server, 'move-order', { orderId: order.id });
    if (order.stage === before) throw new Error(`The order ended as "${before}"`);
  }
}

export const sentCode = ({ world }: RunningServer) => world.textMessages.at(-1)?.code ?? '';
