import { type Order, billOf } from './orders.ts';
import { ordersOf } from './ownOrders.ts';
import { hubOf } from './shop.ts';
import type { World } from './world.ts';

/** What the customer chooses on the checkout, and whether an order has it. */
const isChosenIn = {
  slot: ({ slot }: Order) => Boolean(slot),
  notes: ({ attributes }: Order) => attributes.some(({ value }) => value.trim()),
  tip: ({ tip }: Order) => Object.values(tip).some((value) => value > 0),
  points: ({ points }: Order) => points > 0,
  wallet: ({ usesWallet }: Order) => usesWallet,
  deliveryToken: ({ usesDeliveryToken }: Order) => usesDeliveryToken,
  document: ({ taxDetails }: Order) => Boolean(taxDetails),
};
export type OrderChoice = keyof typeof isChosenIn;

const doorOf = ({ shippingAddress: { latitude, longitude, apartmentNumber } }: Order) =>
  [latitude, longitude, apartmentNumber].join();

/** The orders of the same purchase, newest first: the cart creates one for each visit to checkout. */
function earlierAttempts(world: World, order: Order): Order[] {
  const skus = new Set(order.units.map(({ sku }) => sku));
  const others = ordersOf(world, order.personId)
    .filter(({ hubId }) => hubId === order.hubId)
    .filter(({ installationId }) => installationId === order.installationId)
    .filter((other) => other !== order && other.createdAt <= order.createdAt)
    .toReversed();
  const end = others.findIndex(
    ({ payment, units }) => payment || !units.some(({ sku }) => skus.has(sku)),
  );
  return end < 0 ? others : others.slice(0, end);
}

/**
 * What the customer has chosen for an earlier attempt and this order lacks, although no request has
 * asked for that: the customer would get another order than they believe.
 */
export function findLostChoices(world: World, order: Order): OrderChoice[] {
  const attempts = earlierAttempts(world, order);
  const isNeeded = (choice: OrderChoice) => {
    if (choice === 'deliveryToken') return billOf(world, order).deliveryFee > 0;
    if (choice === 'document')
      return hubOf(world, order.hubId).hubConfiguration.enableIdentificationInfo;
    return true;
  };
  return (Object.keys(isChosenIn) as OrderChoice[]).filter((choice) => {
    if (order.requestedChoices.has(choice) || isChosenIn[choice](order)) return false;
    const last = attempts.find(({ requestedChoices }) => requestedChoices.has(choice));
    // The notes are for one door.
    const isKept = last && (choice !== 'notes' || doorOf(last) === doorOf(order));
    return isKept && isChosenIn[choice](last) && isNeeded(choice);
  });
}

export const ordersWithLostChoices = ({ orders }: World) =>
  [...orders.values()].filter(({ lostChoices }) => lostChoices.length > 0);
