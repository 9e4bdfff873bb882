import { GraphQLError } from 'graphql';
import type { ServerContext } from '../resolvers/context.ts';
import { SECOND_MS, nowOf } from './clock.ts';
import type { Order } from './orders.ts';
import { type Person, signedInPerson } from './people.ts';
import type { World } from './world.ts';

export const ordersOf = (world: World, personId: Person['id']): Order[] =>
  [...world.orders.values()].filter((order) => order.personId === personId);

/** A cancelled order stays active this long, so that the app's poll shows the cancellation. */
const CANCELLED_STAYS_ACTIVE_MS = 90 * SECOND_MS;

export const isInHistory = (world: World, { stage, stageSince }: Order): boolean =>
  stage === 'fulfilled' ||
  (stage === 'cancelled' && nowOf(world) - stageSince >= CANCELLED_STAYS_ACTIVE_MS);

/** Whether a customer has ever paid for an order. */
export const hasOrdered = (world: World, personId: Person['id']): boolean =>
  ordersOf(world, personId).some(({ payment, stage }) => payment && stage !== 'paymentPending');

/** An order of the signed-in customer; another customer's gives the same error as an unknown id. */
export function findOwnOrder(context: ServerContext, orderId?: string | null): Order {
  const person = signedInPerson(context);
  const order = context.world.orders.get(orderId ?? '');
  if (order?.personId !== person.id) throw new GraphQLError(`You have no order "${orderId ?? ''}"`);
  return order;
}

/** An order that can still change: no payment is under way or done. */
export function findOpenOrder(context: ServerContext, orderId?: string | null): Order {
  const order = findOwnOrder(context, orderId);
  if (order.payment) throw new GraphQLError('The order is placed and can no longer change');
  return order;
}

/** Like `findOwnOrder`, for the steps of checkout, which may be repeated on a placed order. */
export function findUncancelledOrder(context: ServerContext, orderId?: string | null): Order {
  const order = findOwnOrder(context, orderId);
  if (order.stage === 'cancelled') throw new GraphQLError('The order has been cancelled');
  return order;
}
