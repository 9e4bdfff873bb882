import { toOrderRecord } from '../../server/resolvers/orders/orderRecords.ts';
import { ordersChargedTwice } from '../../server/world/orderLifecycle.ts';
import { type Order, billOf } from '../../server/world/orders.ts';
import type { World } from '../../server/world/world.ts';
import { type CheckoutContents, arrivalOf } from './checkoutContents.ts';

// What must always hold, whoever buys, where, and on whatever network. A new rule is one more line.

/** Nobody waits for longer without a way on. */
export const LONGEST_WAIT_MS = 60_000;

/**
 * What changes on the checkout only if the customer changes it, or if a notice tells them. Each has a
 * name, and the texts of the app of which such a notice contains one.
 */
export const ownChoices = {
  delivery: {
    name: 'the delivery time',
    news: [
      'delivery time',
      'Oops! The time slot you chose is no longer available. Please select another option to schedule your order.',
    ],
  },
  address: { name: 'the address', news: ['Delivery to {address}'] },
  apartment: { name: 'the flat', news: ['Delivery to {address}'] },
  notes: { name: 'the notes for the rider', news: ['Delivery to {address}'] },
  method: {
    name: 'the payment method',
    news: ['The payment method you chose is no longer available. Please choose another one.'],
  },
  document: { name: 'the document', news: ['identity document'] },
  products: { name: 'the products', news: ['Cart Updated!'] },
  coupon: {
    name: 'the coupon',
    news: [
      'Coupon',
      'Your promo code is no longer applicable.',
      // In place of the other, if the response that named the coupon was lost.
      "Your total or delivery time has changed. You haven't been charged: please check and confirm again.",
    ],
  },
  tipOption: { name: 'the tip', news: ['tip'] },
  usesPoints: { name: 'the points', news: ['points'] },
  usesWallet: { name: 'the wallet credit', news: ['wallet credit'] },
  usesFreeDelivery: { name: 'the free delivery', news: ['free delivery'] },
} satisfies Partial<Record<keyof CheckoutContents, { name: string; news: string[] }>>;

/** Says that the last press has failed, whatever it chose. */
export const FAILURE = 'Something went wrong, please try again.';

export type OwnChoice = keyof typeof ownChoices;

/** What nobody has chosen yet is off: it isn't left over from another purchase or assortment. */
export const untouched: Partial<CheckoutContents> = {
  tipOption: 0,
  usesPoints: false,
  usesWallet: false,
  usesFreeDelivery: false,
};

type Pair = [onScreen: unknown, ordered: unknown];

const cents = (amount: number) => Math.round(amount * 100);
const attributeOf = ({ attributes }: Order, wanted: string) =>
  attributes.find(({ name }) => name === wanted)?.value ?? '';

/** What a paid order has, as it stood on the screen at the last press. */
const promises: Record<string, (seen: CheckoutContents, order: Order, world: World) => Pair> = {
  total: (seen, order, world) => [seen.total, cents(billOf(world, order).cashPayment)],
  'payment method': (seen, { payment }) => [seen.method, payment && methodOf(payment)],
  'delivery time': (seen, { slot }) => [seen.arrival, arrivalOf(slot)],
  address: (seen, { shippingAddress: { address1 } }) => [
    seen.address?.slice(0, address1?.length),
    address1,
  ],
  flat: (seen, order) => [seen.apartment, attributeOf(order, 'apartmentsNumber')],
  notes: (seen, order) => [seen.notes, attributeOf(order, 'riderNotes')],
  products: (seen, order, world) => [seen.products, productsOf(world, order)],
  tip: (seen, order, world) => [seen.tip, cents(billOf(world, order).tip)],
  // One that has been used up since has saved nothing, or the total would differ.
  coupon: ({ coupon }, { voucherCode = '', lostVoucher }) => [
    coupon,
    coupon === lostVoucher ? coupon : voucherCode,
  ],
  points: (seen, order, world) => [seen.points, billOf(world, order).pointsUsed],
  'wallet credit': (seen, order, world) => [seen.wallet, cents(billOf(world, order).walletPayment)],
  'free delivery': ({ usesFreeDelivery = false }, order, world) => [
    usesFreeDelivery,
    // A delivery that costs nothing anyway takes no token.
    order.usesDeliveryToken || (usesFreeDelivery && !billOf(world, order).deliveryFee),
  ],
  document: ({ document }, { taxDetails }) => [
    document,
    taxDetails?.identificationData?.replaceAll(/\D/g, '') || undefined,
  ],
};

const METHOD_NAMES: Partial<Record<string, string>> = {
  googlepay: 'Google Pay',
  applepay: 'Apple Pay',
  // Credit or a voucher has paid for everything.
  '0_Amount': undefined,
};

function methodOf({ isAtDoor, cardDigits, method }: NonNullable<Order['payment']>) {
  if (isAtDoor) return 'at the door';
  return cardDigits ?? (method in METHOD_NAMES ? METHOD_NAMES[method] : method);
}

const productsOf = (world: World, order: Order) =>
  (toOrderRecord(world, order).products ?? [])
    .map((line) => `${line?.quantity} ${line?.name}`)
    .sort()
    .join(', ');

/** One sentence for each promise that the order breaks. */
export function brokenPromises(seen: CheckoutContents, order: Order, world: World): string[] {
  return Object.entries(promises).flatMap(([name, compare]) => {
    const [onScreen, ordered] = compare(seen, order, world);
    return onScreen === ordered
      ? []
      : `Another ${name} than on the screen: ${String(onScreen)} there, ${String(ordered)} ordered`;
  });
}

/** A request that pays an order. */
export interface Payment {
  orderId: Order['id'];
  /** The screen at the press that led to it. */
  seen: CheckoutContents;
  /** Earlier ones of which the customer didn't know yet what had become of them. */
  unknown: Payment[];
  /** The customer has seen the order, or was warned that the payment is pending. */
  isKnown?: boolean;
  /** The app has said that the order was never paid. */
  isCalledUnpaid?: boolean;
}

const isCarriedOut = (order?: Order) =>
  Boolean(order?.payment && (order.charges.length || order.payment.isAtDoor)) &&
  // Nobody has paid this PIX code yet.
  !(order?.payment?.payBefore && order.stage === 'paymentPending');

/** What can only be said once the bank has done everything, and the customer has opened the app again. */
export const finalRules: Record<string, (world: World, payments: Payment[]) => unknown[]> = {
  'An order was charged more than once': ordersChargedTwice,
  "An order is paid, and the customer doesn't know it": ({ orders }, payments) =>
    payments
      .filter(({ isKnown }) => !isKnown)
      .map(({ orderId }) => orders.get(orderId))
      // A payment may stay pending for ever.
      .filter((order) => isCarriedOut(order) && order?.stage !== 'paymentPending')
      .map((order) => order?.id),
  'An order was charged after the app had called it unpaid': ({ orders }, payments) =>
    payments
      .filter(({ orderId, isCalledUnpaid }) => isCalledUnpaid && isCarriedOut(orders.get(orderId)))
      .map(({ orderId }) => orderId),
  'The customer paid again without a warning that a payment was pending': ({ orders }, payments) =>
    payments
      .filter(({ orderId }) => isCarriedOut(orders.get(orderId)))
      .filter(({ orderId, unknown }) =>
        unknown.some((one) => one.orderId !== orderId && isCarriedOut(orders.get(one.orderId))),
      )
      .map(({ orderId }) => orderId),
};
