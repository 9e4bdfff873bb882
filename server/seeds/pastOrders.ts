import { DAY_MS, MINUTE_MS, nowOf } from '../world/clock.ts';
import type { Rating } from '../world/feedback.ts';
import { type Order, billOf, makeOrder } from '../world/orders.ts';
import type { Person } from '../world/people.ts';
import type { Offer, Product } from '../world/shop.ts';
import type { World } from '../world/world.ts';

const HOUR_MS = 60 * MINUTE_MS;

interface PastOrder {
  daysAgo: number;
  /** How many different products it held. */
  size: number;
  rating?: Rating;
  /** With a refund, the first product was ordered three times and delivered twice. */
  refundStatus?: NonNullable<Order['refund']>['status'];
  isCancelled?: boolean;
  isScheduled?: boolean;
  hasDiscontinuedProduct?: boolean;
  hasSoldOutProduct?: boolean;
}

const stars = (rating: number): Rating => ({ status: 'Rated', rating });

/** Each customer's newest order is rated, so that signing in opens no rating sheet. */
const histories: Record<string, { hubId: string; orders: PastOrder[] }> = {
  Ana: {
    hubId: 'hub-br-sao-paulo',
    orders: [
      { daysAgo: 45, size: 3, hasDiscontinuedProduct: true },
      { daysAgo: 33, size: 4, rating: stars(4), isScheduled: true },
      { daysAgo: 24, size: 7, rating: stars(3), refundStatus: 'PARTIALLY_REFUNDED' },
      { daysAgo: 15, size: 2, isCancelled: true },
      { daysAgo: 9, size: 12, rating: { status: 'Dismissed' }, refundStatus: 'REFUND_IN_PROGRESS' },
      { daysAgo: 3, size: 4, rating: stars(5), hasSoldOutProduct: true },
    ],
  },
  Sofía: { hubId: 'hub-mx-ciudad-de-mexico', orders: [{ daysAgo: 6, size: 8, rating: stars(5) }] },
};

/** Known to the content system, but in no hub's assortment. */
const discontinued: Product = {
  sku: 'panettone',
  title: 'Panetone de Frutas Cristalizadas',
  title2: 'Panetone de Frutas Cristalizadas',
  brand: '',
  brandDivision: '',
  brandOwner: '',
  size: { amount: 500, unit: 'g' },
  tags: [],
  subCategoryIds: [],
  description: '',
  alcohol: null,
  picture: { shape: 'loose', emoji: 'bread', colour: '#e8b04b' },
};

/** The world as it was while the hub still sold the discontinued product. */
function withDiscontinuedOffer(world: World, hubId: string): World {
  const { sku } = discontinued;
  world.products.set(sku, discontinued);
  const offer: Offer = {
    sku,
    product: discontinued,
    amount: 24.9,
    compareAtPrice: null,
    quantity: 1,
    maxQuantity: 0,
    multiplier: 1,
  };
  return { ...world, offers: new Map([[hubId, new Map(world.offers.get(hubId)).set(sku, offer)]]) };
}

/** A deterministic sample of skus in stock from across the catalogue, different for each order. */
function sampleSkus(world: World, hubId: string, { size, daysAgo }: PastOrder) {
  const offers = [...(world.offers.get(hubId)?.values() ?? [])];
  const skus = offers.filter(({ quantity }) => quantity > 0).map(({ sku }) => sku);
  const step = Math.max(1, Math.floor(skus.length / size));
  return skus.filter((_sku, index) => index % step === daysAgo % step).slice(0, size);
}

function makePastOrder(world: World, person: Person, hubId: string, past: PastOrder): Order {
  const [home] = person.addresses;
  const skus = sampleSkus(world, hubId, past);
  const [missingSku = ''] = skus;
  if (past.refundStatus) skus.push(missingSku, missingSku);
  const soldOut = world.offers
    .get(hubId)
    ?.values()
    .find(({ quantity }) => quantity === 0);
  if (past.hasSoldOutProduct && soldOut) skus.push(soldOut.sku);
  if (past.hasDiscontinuedProduct) skus.push(discontinued.sku);
  const worldThen = past.hasDiscontinuedProduct ? withDiscontinuedOffer(world, hubId) : world;
  const order = makeOrder(worldThen, {
    personId: person.id,
    hubId,
    appVersion: '1.0.0',
    shippingAddress: {
      firstName: person.profile?.firstName,
      lastName: person.profile?.lastName,
      phone: person.phoneNumber,
      address1: home?.formattedAddress,
      apartmentNumber: home?.aptNumber,
      latitude: String(home?.lat),
      longitude: String(home?.lng),
    },
    units: skus.map((sku) => ({ sku })),
  });
  const time = nowOf(world) - past.daysAgo * DAY_MS;
  const begin = (Math.ceil(time / HOUR_MS) + 3) * HOUR_MS;
  return {
    ...order,
    id: `66f1b0c2d3e4f5061728${String(past.daysAgo).padStart(4, '0')}`,
    createdAt: time,
    stageSince: time,
    stage: past.isCancelled ? 'cancelled' : 'fulfilled',
    payment: { method: 'Visa', provider: 'adyen', cardDigits: '4242' },
    bill: billOf(worldThen, order),
    slot: past.isScheduled ? { id: 'past-slot', begin, end: begin + HOUR_MS } : undefined,
    rating: past.rating,
    refund: past.refundStatus && { status: past.refundStatus, missingSku },
  };
}

export function addPastOrders(world: World): void {
  for (const person of world.people.values()) {
    const { hubId = '', orders = [] } = histories[person.profile?.firstName ?? ''] ?? {};
    for (const past of orders) {
      const order = makePastOrder(world, person, hubId, past);
      world.orders.set(order.id, order);
    }
  }
}
