import { isDeepStrictEqual } from 'node:util';
import { GraphQLError } from 'graphql';
import { isMinor } from '../rules/identity.ts';
import { type OrderStage, nextStage, stageSeconds } from '../rules/orderStages.ts';
import { MINUTE_MS, SECOND_MS, nowOf } from './clock.ts';
import { findLostChoices } from './lostChoices.ts';
import { isHubOpen } from './openingHours.ts';
import {
  type Bill,
  type Order,
  type Payment,
  billOf,
  paymentOf,
  personOf,
  unitsInStock,
} from './orders.ts';
import { hasWalletAt } from './people.ts';
import { rewardAdvocate } from './referrals.ts';
import { hubOf, productOf } from './shop.ts';
import { findSlotFor } from './slots.ts';
import type { World } from './world.ts';

/** Deducts (`direction` 1) or restores (-1) stock, points, tokens, wallet credit and voucher uses. */
function applyDeductions(world: World, order: Order, bill: Bill, direction: 1 | -1): void {
  const person = personOf(world, order);
  const units = order.units.map(({ sku }) => ({ sku, quantity: 1 }));
  for (const { sku, quantity } of [...units, ...bill.cart.gifts]) {
    const offer = productOf(world, order.hubId, sku);
    if (offer) offer.quantity -= quantity * direction;
  }
  person.points -= bill.pointsUsed * direction;
  person.refundWallet -= bill.walletPayment * direction;
  // The delivery may have become free after the choice, as when a voucher was removed.
  if (order.usesDeliveryToken && bill.fullDeliveryFee > 0) person.deliveryTokens -= direction;
  const voucher = order.voucherCode && world.vouchers.get(order.voucherCode);
  if (voucher) voucher.usesLeft -= direction;
}

function checkDelivery(world: World, order: Order): void {
  const hub = hubOf(world, order.hubId);
  if (order.slot) {
    if (findSlotFor(world, order, order.slot.id)) return;
    throw new GraphQLError('The delivery slot is full or too soon: choose another');
  }
  if (hub.assortment === 'plus') {
    throw new GraphQLError('This store only makes scheduled deliveries: choose a delivery slot');
  }
  if (!isHubOpen(hub, nowOf(world))) {
    throw new GraphQLError('The store is closed: choose a delivery slot');
  }
}

function checkAge(world: World, order: Order): void {
  const hasAlcohol = order.units.some(({ sku }) => world.products.get(sku)?.alcohol);
  if (hasAlcohol && isMinor(personOf(world, order).profile?.birthdate ?? '', nowOf(world))) {
    throw new GraphQLError('Alcohol is not sold to customers under 18');
  }
}

/** Freezes the order's bill and reserves its stock and discounts. */
export function startPayment(world: World, order: Order, payment: Payment): void {
  checkDelivery(world, order);
  checkAge(world, order);
  if (unitsInStock(world, order).length < order.units.length) {
    throw new GraphQLError('Some products have sold out: validate the order first');
  }
  const bill = billOf(world, order);
  const { points, deliveryTokens } = personOf(world, order);
  const hasToken = !order.usesDeliveryToken || deliveryTokens > 0;
  if (bill.refusal || order.points > points || !hasToken) {
    throw new GraphQLError('Another order has used up a discount: validate the order first');
  }
  // The fee has changed since, or another order has used up the wallet's credit.
  const { validatedPayment } = order;
  if (validatedPayment && !isDeepStrictEqual(validatedPayment, paymentOf(bill))) {
    throw new GraphQLError('The amount to pay has changed: validate the order first');
  }
  order.lostChoices = findLostChoices(world, order);
  applyDeductions(world, order, bill, 1);
  Object.assign(order, { bill, payment, stage: 'paymentPending', stageSince: nowOf(world) });
}

/** No bank knows which requests are for the same order, so it accepts the second one as well. */
export function charge({ bill, charges }: Order): void {
  if (bill?.cashPayment) charges.push(bill.cashPayment);
}

export const ordersChargedTwice = ({ orders }: World): Order['id'][] =>
  [...orders.values()].filter(({ charges }) => charges.length > 1).map(({ id }) => id);

function enter(world: World, order: Order, stage: OrderStage, time: number): void {
  order.stage = stage;
  order.stageSince = time;
  if (stage === 'placed') order.arrivesAt = time + hubOf(world, order.hubId).eta.mins * MINUTE_MS;
  if (stage === 'delivered') {
    personOf(world, order).points += order.bill?.earnedPoints ?? 0;
    rewardAdvocate(world, order);
  }
}

/** Advances an order to its next stage; does nothing before its payment has started. */
export function advanceOrder(world: World, order: Order, time = nowOf(world)): void {
  const next = order.payment && nextStage(order.stage, Boolean(order.payment.isAtDoor));
  if (next) enter(world, order, next, time);
}

/** An order can be aborted from the start of its payment until it is delivered. */
export const canAbort = ({ payment, stage }: Order) =>
  Boolean(payment) &&
  ['paymentPending', 'placed', 'preparing', 'inDelivery', 'arrived'].includes(stage);

/** Fails a pending payment, which can be retried, or cancels and refunds a paid order. */
export function abortOrder(world: World, order: Order, time = nowOf(world)): void {
  const { bill, payment, stage } = order;
  if (!bill || !canAbort(order)) return;
  applyDeductions(world, order, bill, -1);
  order.charges = [];
  if (stage === 'paymentPending') {
    order.failedPayment = payment;
    order.payment = undefined;
    order.bill = undefined;
    order.slotHeldUntil = undefined;
    enter(world, order, 'paymentFailed', time);
    return;
  }
  const person = personOf(world, order);
  // A payment in another currency goes back to its payment method, which is not modelled.
  if (!payment?.isAtDoor && hasWalletAt(person, hubOf(world, order.hubId))) {
    person.refundWallet += bill.cashPayment;
  }
  order.cancelledIn = stage;
  enter(world, order, 'cancelled', time);
}

/** When the current stage ends; `Infinity` while the order waits for the customer. */
function endOfStage({ stage, stageSince, payment, slot }: Order): number {
  const seconds = stageSeconds[stage];
  if (!payment || !seconds) return Infinity;
  if (stage === 'paymentPending' && payment.confirmedAt) return payment.confirmedAt;
  if (stage === 'paymentPending' && (payment.payBefore || payment.staysPending)) return Infinity;
  const end = stageSince + seconds * SECOND_MS;
  return stage === 'placed' && slot ? Math.max(end, slot.begin) : end;
}

/** Applies the payment timeouts and stage changes that are due. Runs before each request. */
export function catchUpOrders(world: World): void {
  const now = nowOf(world);
  for (const order of world.orders.values()) {
    const { payBefore = Infinity, confirmedAt } = order.payment ?? {};
    if (order.stage === 'paymentPending' && !confirmedAt && now >= payBefore)
      abortOrder(world, order, payBefore);
    for (let end = endOfStage(order); end <= now; end = endOfStage(order))
      advanceOrder(world, order, end);
  }
}
