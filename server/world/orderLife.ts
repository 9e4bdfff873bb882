import { GraphQLError } from 'graphql';
import { type OrderStage, nextStage, stageSeconds } from '../rules/orderStages.ts';
import { isHubOpen } from './openingHours.ts';
import { type Bill, type Order, type Payment, billOf, personOf, unitsInStock } from './orders.ts';
import { hubOf, productOf } from './shop.ts';
import { cutOffOf } from './slots.ts';
import type { World } from './world.ts';

const SECOND = 1000;

/** Moves stock, points, tokens, wallet credit and voucher uses: 1 takes them, -1 gives them back. */
function settle(world: World, order: Order, bill: Bill, direction: 1 | -1): void {
  const person = personOf(world, order);
  const units = order.units.map(({ sku }) => ({ sku, quantity: 1 }));
  for (const { sku, quantity } of [...units, ...bill.cart.gifts]) {
    const offer = productOf(world, order.hubId, sku);
    if (offer) offer.quantity -= quantity * direction;
  }
  person.points -= bill.pointsUsed * direction;
  person.refundWallet -= bill.walletPayment * direction;
  if (order.usesDeliveryToken) person.deliveryTokens -= direction;
  const voucher = order.voucherCode && world.vouchers.get(order.voucherCode);
  if (voucher) voucher.usesLeft -= direction;
}

/** From here on the order is the hub's: its bill stands and its products are off the shelf. */
export function startPayment(world: World, order: Order, payment: Payment): void {
  if (!order.slot && !isHubOpen(hubOf(world, order.hubId))) {
    throw new GraphQLError('The store is closed: choose a delivery slot');
  }
  if (order.slot && Date.now() >= cutOffOf(order.slot)) {
    throw new GraphQLError('It is too late for the delivery slot: choose another');
  }
  if (unitsInStock(world, order).length < order.units.length) {
    throw new GraphQLError('Some products have sold out: validate the order first');
  }
  const bill = billOf(world, order);
  const { points, deliveryTokens } = personOf(world, order);
  const hasToken = !order.usesDeliveryToken || deliveryTokens > 0;
  if (bill.refusal || order.points > points || !hasToken) {
    throw new GraphQLError('Another order has used up a discount: validate the order first');
  }
  settle(world, order, bill, 1);
  Object.assign(order, { bill, payment, stage: 'paymentPending', stageSince: Date.now() });
}

function enter(world: World, order: Order, stage: OrderStage, time: number): void {
  order.stage = stage;
  order.stageSince = time;
  if (stage === 'delivered') personOf(world, order).points += order.bill?.earnedPoints ?? 0;
}

/** Moves an order one step on, as its payment, the hub or the rider would. */
export function moveOn(world: World, order: Order, time = Date.now()): void {
  const next = order.payment && nextStage(order.stage, Boolean(order.payment.isAtDoor));
  if (next) enter(world, order, next, time);
}

/** Until it is delivered, anything can happen to an order. */
export const canBreakOff = ({ payment, stage }: Order) =>
  Boolean(payment) &&
  ['paymentPending', 'placed', 'preparing', 'inDelivery', 'arrived'].includes(stage);

/** Ends an order badly: an unpaid one can be paid again, a paid one is refunded. */
export function breakOff(world: World, order: Order, time = Date.now()): void {
  const { bill, payment, stage } = order;
  if (!bill || !canBreakOff(order)) return;
  settle(world, order, bill, -1);
  if (stage === 'paymentPending') {
    order.payment = undefined;
    order.bill = undefined;
    enter(world, order, 'paymentFailed', time);
    return;
  }
  if (!payment?.isAtDoor) personOf(world, order).refundWallet += bill.cashPayment;
  enter(world, order, 'cancelled', time);
}

/** When an order moves on by itself; never while it waits for the customer. */
function endOfStage({ stage, stageSince, payment, slot }: Order): number {
  const seconds = stageSeconds[stage];
  if (!payment || !seconds || (stage === 'paymentPending' && payment.payBefore)) return Infinity;
  const end = stageSince + seconds * SECOND;
  return stage === 'placed' && slot ? Math.max(end, slot.begin) : end;
}

/** Lets time pass for an order; called before anybody looks at it. */
export function catchUp(world: World, order: Order, now = Date.now()): Order {
  const { payBefore = Infinity } = order.payment ?? {};
  if (order.stage === 'paymentPending' && now >= payBefore) breakOff(world, order, payBefore);
  for (let end = endOfStage(order); end <= now; end = endOfStage(order)) moveOn(world, order, end);
  return order;
}
