import { randomBytes } from 'node:crypto';
import { type CartUnit, unitLimit } from '../rules/bundleRules.ts';
import type { OrderStage } from '../rules/orderStages.ts';
import { type OrderTotals, type Tip, includedTax, totalOrder } from '../rules/orderTotals.ts';
import type { AddressInput, TaxDetails } from '../schema/types.generated.ts';
import { nowOf } from './clock.ts';
import type { Rating, SupportRequest } from './feedback.ts';
import type { OrderChoice } from './lostChoices.ts';
import { type Person, walletBalanceAt } from './people.ts';
import { type Quote, quote } from './quote.ts';
import { type Hub, type Offer, hubOf, productOf } from './shop.ts';
import type { Slot } from './slots.ts';
import type { World } from './world.ts';

export interface Payment {
  /** "card", "PIX", "0_Amount" and the like, as returned in `paymentMethod`. */
  method: string;
  provider: string;
  cardDigits?: string;
  /** Deadline of a payment that waits for the customer, such as a PIX code. */
  payBefore?: number;
  /** When the provider confirms a payment that the customer has made on its page. */
  confirmedAt?: number;
  /** The bank never responds: only a 3-D Secure result or the controls settle it. */
  staysPending?: boolean;
  isAtDoor?: boolean;
}

/** The priced cart with fees, discounts and totals. */
export interface Bill extends Quote, OrderTotals {
  earnedPoints: number;
  /** Included in the total. */
  tax: number;
}

/** What the customer pays: money, credit and points. */
export const paymentOf = ({ cashPayment, walletPayment, pointsUsed }: Bill) => ({
  cashPayment,
  walletPayment,
  pointsUsed,
});

type Price = Pick<Offer, 'amount' | 'compareAtPrice' | 'multiplier'>;

export interface Order {
  id: string;
  personId: Person['id'];
  hubId: Hub['id'];
  appVersion: string;
  /** The phone on which the order was created. */
  installationId?: string;
  createdAt: number;
  shippingAddress: AddressInput;
  /** One entry per unit, without gifts. */
  units: CartUnit[];
  /** By sku, for the units and possible gifts, as they were when the order was created. */
  prices: Map<string, Price>;
  voucherCode?: string;
  tip: Tip;
  points: number;
  usesDeliveryToken: boolean;
  usesWallet: boolean;
  slot?: Pick<Slot, 'id' | 'begin' | 'end'>;
  /** Until when the order keeps its place in `slot` without a payment. */
  slotHeldUntil?: number;
  taxDetails?: TaxDetails;
  attributes: { name: string; value: string }[];
  /** Those that a request has set, changed or removed, or tried to. */
  requestedChoices: Set<OrderChoice>;
  /** Set when the payment starts; see `findLostChoices`. */
  lostChoices: OrderChoice[];
  /** Result of the last stock check, set by `fitToStock`. */
  lastStatus: string;
  lastMessage: string;
  /** What the last validation said that the customer would pay. */
  validatedPayment?: ReturnType<typeof paymentOf>;
  /** The voucher that the last validation removed because it no longer applied. */
  lostVoucher?: string;
  stage: OrderStage;
  stageSince: number;
  cancelledIn?: OrderStage;
  /** The estimated arrival of an instant delivery, fixed when the order is paid. */
  arrivesAt?: number;
  /** Set when the payment starts; the order cannot change after that. */
  payment?: Payment;
  /** The last one that was declined, or that the customer has not made in time. */
  failedPayment?: Payment;
  bill?: Bill;
  /** What the bank has taken, or will once the customer pays: once for each request it accepted. */
  charges: number[];
  /** One unit of `missingSku` was not delivered. Only seeded orders have this. */
  refund?: { status: 'PARTIALLY_REFUNDED' | 'REFUND_IN_PROGRESS'; missingSku: string };
  rating?: Rating;
  supportRequests?: SupportRequest[];
}

export type Orders = Map<Order['id'], Order>;

export function personOf(world: World, { personId }: Order): Person {
  const person = world.people.get(personId);
  if (!person) throw new Error(`Order without a customer: "${personId}"`);
  return person;
}

/** The code of an order's PIX payment, also once it is paid or has expired. */
export function pixCodeOf({ id, payment, failedPayment }: Order) {
  const { method, payBefore } = payment ?? failedPayment ?? {};
  return method === 'PIX' ? { code: `tovu-pix-${id}`, payBefore } : undefined;
}

/** The code that pays an order, while the order waits for a PIX payment. */
export const waitingPixCodeOf = (order: Order): string | undefined =>
  order.stage === 'paymentPending' && order.payment ? pixCodeOf(order)?.code : undefined;

/** A product with its current stock, at the price that the order has locked in. */
export function offerInOrder(world: World, order: Order, sku: string): Offer | undefined {
  const offer = productOf(world, order.hubId, sku);
  return offer && { ...offer, ...order.prices.get(sku) };
}

export function billOf(world: World, order: Order): Bill {
  if (order.bill) return order.bill;
  const hub = hubOf(world, order.hubId);
  const person = personOf(world, order);
  const offerOf = (sku: string) => offerInOrder(world, order, sku);
  const quoted = quote(world, hub, order.units, order.voucherCode, person.id, offerOf);
  const loyalty = order.units.map(({ sku }) => {
    const offer = offerOf(sku);
    return offer ? offer.amount * offer.multiplier : 0;
  });
  const totals = totalOrder({
    cart: quoted.cart,
    voucherDiscount: quoted.voucherDiscount,
    fees: hub.deliveryConfiguration,
    usesDeliveryToken: order.usesDeliveryToken && person.deliveryTokens > 0,
    tip: order.tip,
    points: Math.min(order.points, person.points),
    walletCredit: order.usesWallet ? walletBalanceAt(person, hub) : 0,
  });
  return {
    ...quoted,
    ...totals,
    tax: includedTax(totals, hub.taxRate),
    earnedPoints: Math.floor(loyalty.reduce((sum, points) => sum + points, 0)),
  };
}

type NewOrder = Pick<
  Order,
  | 'personId'
  | 'hubId'
  | 'appVersion'
  | 'installationId'
  | 'shippingAddress'
  | 'units'
  | 'voucherCode'
>;

function currentPrices(world: World, { hubId, units }: NewOrder): Order['prices'] {
  const bundles = world.bundles.filter((bundle) => bundle.hubId === hubId);
  const prices: Order['prices'] = new Map();
  for (const { sku } of [...units, ...bundles.flatMap(({ rewardItems }) => rewardItems)]) {
    const offer = productOf(world, hubId, sku);
    if (!offer) continue;
    const { amount, compareAtPrice, multiplier } = offer;
    prices.set(sku, { amount, compareAtPrice, multiplier });
  }
  return prices;
}

export function makeOrder(world: World, details: NewOrder): Order {
  const now = nowOf(world);
  return {
    ...details,
    id: randomBytes(12).toString('hex'),
    createdAt: now,
    prices: currentPrices(world, details),
    tip: { amount: 0 },
    points: 0,
    usesDeliveryToken: false,
    usesWallet: false,
    attributes: [],
    requestedChoices: new Set(),
    lostChoices: [],
    lastStatus: '',
    lastMessage: '',
    charges: [],
    stage: 'paymentPending',
    stageSince: now,
  };
}

/** The units that are in stock; when stock is short, the earliest ones are kept. */
export function unitsInStock(world: World, order: Order): CartUnit[] {
  const counts = new Map<string, number>();
  return order.units.filter(({ sku }) => {
    const count = (counts.get(sku) ?? 0) + 1;
    counts.set(sku, count);
    const offer = productOf(world, order.hubId, sku);
    return offer && count <= unitLimit(offer);
  });
}

function titlesOfRemoved(world: World, units: CartUnit[], kept: CartUnit[]): string[] {
  const skus = new Set(units.filter((unit) => !kept.includes(unit)).map(({ sku }) => sku));
  return [...skus].map((sku) => world.products.get(sku)?.title ?? sku);
}

/** The app searches the message for these texts, and shows the titles after the colon. */
function describeChange(inStock: CartUnit[], reduced: string[]): string {
  if (!inStock.length) return "None of the items you've selected are currently available";
  return reduced.length ? `Your order has been updated: ${reduced.join(', ')}` : '';
}

/**
 * Removes sold-out units and discounts that the customer no longer has, and sets `lastStatus`.
 * Returns false when nothing is in stock; the units are then kept, so that the app can show them.
 */
export function fitToStock(world: World, order: Order): boolean {
  const units = unitsInStock(world, order);
  const reduced = titlesOfRemoved(world, order.units, units);
  if (units.length) order.units = units;
  const { points, deliveryTokens } = personOf(world, order);
  order.points = Math.min(order.points, points);
  order.usesDeliveryToken &&= deliveryTokens > 0;
  order.lostVoucher = undefined;
  if (billOf(world, order).refusal) {
    order.lostVoucher = order.voucherCode;
    order.voucherCode = undefined;
  }
  order.lastMessage = describeChange(units, reduced);
  order.lastStatus = order.lastMessage ? 'INVENTORY_CHANGED' : '';
  return units.length > 0;
}
