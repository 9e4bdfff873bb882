/*
 * Changes the server's world behind the app's back while a customer buys. An entry gets the
 * customer and an order, and either sends a control command or edits the world's records directly.
 * What the customer expects is left as it was, so the app has to bring the news. Random picks come
 * from the customer's own dice, so the same seed repeats the same incidents.
 */
import { runCommand } from '../../server/control/createControlHandler.ts';
import { abortOrder } from '../../server/world/orderLifecycle.ts';
import type { Order } from '../../server/world/orders.ts';
import { personOf } from '../../server/world/orders.ts';
import type { Customer } from './Customer.ts';

type Incident = (customer: Customer, order: Order) => void;

const control = ({ server }: Customer, command: string, input: object = {}) =>
  runCommand(server.world, command, { ...input });

/**
 * Rounds down to whole numbers: 1250 points become 625, and a wallet of 18.5 becomes 9.
 */
const half = (amount: number) => Math.floor(amount / 2);

/** What changes at the store, the bank or on the account while somebody buys. */
export const incidents: Record<string, Incident> = {
  'A product is almost sold out': (customer, { units }) =>
    control(customer, 'set-stock', {
      sku: customer.dice.pick(units).sku,
      quantity: customer.dice.between(0, 2),
    }),
  'A product gets another price': (customer, { units }) =>
    control(customer, 'set-discount', {
      sku: customer.dice.pick(units).sku,
      percent: customer.dice.pick([0, 20, 50]),
    }),
  'The delivery gets another price': ({ server, dice }) => {
    // Thrown once, before the loop, so that each hub gets the same price.
    const value = dice.pick([6.9, 9.9, 12.9, 35]);
    for (const hub of server.world.hubs.values()) hub.deliveryConfiguration.value = value;
  },
  'Others take the last place of the slot': ({ server }, { slot }) => {
    // An order without a slot leaves the world as it is.
    if (slot) server.world.fullSlots.add(slot.id);
  },
  'The store closes': (customer) => control(customer, 'set-doors', { doors: 'closed' }),
  'The store opens': (customer) => control(customer, 'set-doors', { doors: 'open' }),
  'Points are spent elsewhere': ({ server }, order) => {
    const person = personOf(server.world, order);
    person.points = half(person.points);
  },
  'Credit is spent elsewhere': ({ server }, order) => {
    const person = personOf(server.world, order);
    person.refundWallet = half(person.refundWallet);
  },
  'Free deliveries are spent elsewhere': ({ server }, order) => {
    personOf(server.world, order).deliveryTokens = 0;
  },
  'The coupon is used up': ({ server }, { voucherCode = '' }) => {
    const voucher = server.world.vouchers.get(voucherCode);
    if (voucher) voucher.usesLeft = 0;
  },
  'The bank declines a payment that was pending': ({ server }, order) => {
    // In any other stage nothing happens, although the caller has already logged the incident.
    if (order.stage === 'paymentPending') abortOrder(server.world, order);
  },
  'The account gets another address on another phone': ({ server, dice }, order) => {
    const { addresses } = personOf(server.world, order);
    // Without addresses this throws `NothingToChoose`, which `buy` treats as giving up. The
    // comparison below is by identity, and the pick may be the address that was active already.
    const chosen = dice.pick(addresses);
    for (const address of addresses) address.isActive = address === chosen;
  },
  'The bank declines the next payments': (customer) =>
    control(customer, 'set-payments', { isAccepted: false }),
  'The bank accepts payments': (customer) =>
    control(customer, 'set-payments', { isAccepted: true }),
};
