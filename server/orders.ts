import { randomBytes } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { ServerContext } from './context.ts';
import { type Person, signedInPerson } from './people.ts';
import { type Quote, quote } from './quote.ts';
import type { CartUnit } from './rules/bundleRules.ts';
import { type OrderStage, nextStage, stageSeconds } from './rules/orderStages.ts';
import { type OrderTotals, type Tip, totalOrder } from './rules/orderTotals.ts';
import { type Hub, hubOf, productOf } from './shop.ts';
import type { Slot } from './slots.ts';
import type { World } from './world.ts';

export interface OrderAddress {
  firstName?: string;
  lastName?: string;
  apartmentNumber?: string;
  address1?: string;
  address2?: string;
  phone?: string;
  city?: string;
  zip?: string;
  province?: string;
  country?: string;
  countryCode?: string;
  company?: string;
  latitude?: string;
  longitude?: string;
}

export interface Payment {
  /** "card", "PIX", "0_Amount" and the like, as the order names it afterwards. */
  method: string;
  provider: string;
  cardDigits?: string;
  /** Set while the customer has something to do, such as scanning a code. */
  payBefore?: number;
  isAtDoor?: boolean;
}

/** What the customer is to pay, and for what. */
export interface Bill extends Quote, OrderTotals {
  earnedPoints: number;
}

export interface Order {
  id: string;
  personId: Person['id'];
  hubId: Hub['id'];
  appVersion: string;
  createdAt: number;
  shippingAddress: OrderAddress;
  /** One entry a unit, gifts left out. */
  units: CartUnit[];
  voucherCode?: string;
  tip: Tip;
  points: number;
  usesDeliveryToken: boolean;
  usesWallet: boolean;
  slot?: Pick<Slot, 'id' | 'begin' | 'end'>;
  taxDetails?: { entityType: string; idType: string; identificationData: string };
  attributes: { name: string; value: string }[];
  /** What the last look at the stock has found. */
  lastStatus: string;
  lastMessage: string;
  /** A voucher that had to go after the order was made. */
  lostVoucher?: string;
  stage: OrderStage;
  stageSince: number;
  /** Present once the payment has begun; the order is fixed from then on. */
  payment?: Payment;
  bill?: Bill;
}

export type Orders = Map<Order['id'], Order>;

const SECOND = 1000;

export function personOf(world: World, { personId }: Order): Person {
  const person = world.people.get(personId);
  if (!person) throw new Error(`Order without a customer: "${personId}"`);
  return person;
}

export function billOf(world: World, order: Order): Bill {
  if (order.bill) return order.bill;
  const hub = hubOf(world, order.hubId);
  const person = personOf(world, order);
  const quoted = quote(world, hub, order.units, order.voucherCode, person.id);
  const loyalty = order.units.map(({ sku }) => {
    const offer = productOf(world, hub.id, sku);
    return offer ? offer.amount * offer.multiplier : 0;
  });
  return {
    ...quoted,
    ...totalOrder({
      cart: quoted.cart,
      voucherDiscount: quoted.voucherDiscount,
      fees: hub.deliveryConfiguration,
      usesDeliveryToken: order.usesDeliveryToken,
      tip: order.tip,
      points: Math.min(order.points, person.points),
      walletCredit: order.usesWallet ? person.refundWallet : 0,
    }),
    earnedPoints: Math.floor(loyalty.reduce((sum, points) => sum + points, 0)),
  };
}

export type NewOrder = Pick<
  Order,
  'personId' | 'hubId' | 'appVersion' | 'shippingAddress' | 'units' | 'voucherCode'
>;

export function makeOrder(details: NewOrder): Order {
  const now = Date.now();
  return {
    ...details,
    id: randomBytes(12).toString('hex'),
    createdAt: now,
    tip: { amount: 0 },
    points: 0,
    usesDeliveryToken: false,
    usesWallet: false,
    attributes: [],
    lastStatus: '',
    lastMessage: '',
    stage: 'paymentPending',
    stageSince: now,
  };
}

/** The units that the hub can deliver now; the first ones asked for come first. */
function unitsInStock(world: World, order: Order): CartUnit[] {
  const counts = new Map<string, number>();
  return order.units.filter(({ sku }) => {
    const count = (counts.get(sku) ?? 0) + 1;
    counts.set(sku, count);
    return count <= (productOf(world, order.hubId, sku)?.quantity ?? 0);
  });
}

/**
 * Fits an order to what is on the shelf, and says in the order what happened. One that has lost
 * everything keeps its products, so that the customer can see them; gives false then.
 */
export function fitToStock(world: World, order: Order): boolean {
  const units = unitsInStock(world, order);
  const isChanged = units.length < order.units.length;
  order.lastStatus = isChanged ? 'INVENTORY_CHANGED' : '';
  order.lastMessage = isChanged ? 'Your order has been updated' : '';
  if (units.length) order.units = units;
  else order.lastMessage = "None of the items you've selected are currently available";
  if (billOf(world, order).refusal) {
    order.lostVoucher = order.voucherCode;
    order.voucherCode = undefined;
  }
  return units.length > 0;
}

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
  if (unitsInStock(world, order).length < order.units.length) {
    throw new GraphQLError('Some products have sold out: validate the order first');
  }
  const bill = billOf(world, order);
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

/** Ends an order badly: an unpaid one can be paid again, a paid one is refunded. */
export function breakOff(world: World, order: Order, time = Date.now()): void {
  const { bill, payment, stage } = order;
  if (!bill || !payment || !nextStage(stage, Boolean(payment.isAtDoor))) return;
  settle(world, order, bill, -1);
  if (stage === 'paymentPending') {
    order.payment = undefined;
    order.bill = undefined;
    enter(world, order, 'paymentFailed', time);
    return;
  }
  if (!payment.isAtDoor) personOf(world, order).refundWallet += bill.cashPayment;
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

/** An order of the customer who asks; those of others do not exist for them. */
export function findOwnOrder(context: ServerContext, orderId?: string | null): Order {
  const person = signedInPerson(context);
  const order = context.world.orders.get(orderId ?? '');
  if (order?.personId !== person.id) throw new GraphQLError(`You have no order "${orderId ?? ''}"`);
  return catchUp(context.world, order);
}

/** An order that can still change: no payment is under way or done. */
export function findOpenOrder(context: ServerContext, orderId?: string | null): Order {
  const order = findOwnOrder(context, orderId);
  if (order.payment) throw new GraphQLError('The order is placed and can no longer change');
  return order;
}
