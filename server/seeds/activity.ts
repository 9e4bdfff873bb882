import type { Voucher } from '../rules/vouchers.ts';
import type { Activity } from '../world/activity.ts';
import { DAY_MS, nowOf } from '../world/clock.ts';
import { billOf, makeOrder } from '../world/orders.ts';
import type { Person } from '../world/people.ts';
import type { Shop } from '../world/shop.ts';
import type { World } from '../world/world.ts';
import { seedPeople } from './people.ts';
import { seedToggles } from './toggles.ts';

function seedVouchers(now: number, recipientId: Person['id'] | undefined): Activity['vouchers'] {
  const vouchers: Voucher[] = [
    { code: 'TOVU10', percent: 10, usesLeft: 1000 },
    { code: 'MENOS20', amount: 20, minimumSubtotal: 80, usesLeft: 1000 },
    { code: 'METADE', percent: 50, maximumShare: 0.3, usesLeft: 1000 },
    { code: 'PARAANA', percent: 25, recipientId, usesLeft: 3 },
    { code: 'VERAO', percent: 25, endsAt: now - 30 * DAY_MS, usesLeft: 1000 },
    { code: 'NATAL', percent: 25, startsAt: now + 30 * DAY_MS, usesLeft: 1000 },
    { code: 'ESGOTADO', percent: 25, usesLeft: 0 },
  ];
  return new Map(vouchers.map((voucher) => [voucher.code, voucher]));
}

/** A deterministic sample of skus from across the catalogue. */
function sampleSkus(shop: Shop, hubId: string, size: number) {
  const skus = [...(shop.offers.get(hubId)?.keys() ?? [])];
  const step = Math.max(1, Math.floor(skus.length / size));
  return skus.filter((_sku, index) => index % step === 0).slice(0, size);
}

function addPastOrder(world: World, person: Person, hubId: string, daysAgo: number, size: number) {
  const [home] = person.addresses;
  const { profile } = person;
  const units = sampleSkus(world, hubId, size).map((sku) => ({ sku }));
  const time = nowOf(world) - daysAgo * DAY_MS;
  const order = makeOrder(world, {
    personId: person.id,
    hubId,
    appVersion: '1.0.0',
    shippingAddress: {
      firstName: profile?.firstName,
      lastName: profile?.lastName,
      phone: person.phoneNumber,
      address1: home?.formattedAddress,
      apartmentNumber: home?.aptNumber,
      latitude: String(home?.lat),
      longitude: String(home?.lng),
    },
    units,
  });
  Object.assign(order, {
    id: `66f1b0c2d3e4f5061728${String(daysAgo).padStart(4, '0')}`,
    createdAt: time,
    stageSince: time,
    stage: 'fulfilled',
    payment: { method: 'Visa', provider: 'adyen', cardDigits: '4242' },
    bill: billOf(world, order),
  });
  world.orders.set(order.id, order);
}

export function seedActivity(base: Omit<World, keyof Activity>): Activity {
  const people = seedPeople();
  const [ana, , sofia] = people.values();
  const methodIds = people
    .values()
    .flatMap((person) => person.paymentMethods.map(({ id }) => Number(id)));
  const activity: Activity = {
    people,
    signInCodes: new Map(),
    verificationCodes: new Map(),
    retrievesCodes: false,
    sessions: new Map(),
    textMessages: [],
    vouchers: seedVouchers(nowOf(base), ana?.id),
    orders: new Map(),
    lastPaymentMethodId: Math.max(...methodIds),
    removedPaymentMethods: new Map(),
    usedWalletTokens: new Set(),
    fullSlots: new Set(),
    toggles: seedToggles(),
    acceptsPayments: true,
    isOnline: true,
    faults: [],
    seenOperations: new Set(),
  };
  const world = { ...base, ...activity };
  if (ana) {
    addPastOrder(world, ana, 'hub-br-sao-paulo', 24, 7);
    addPastOrder(world, ana, 'hub-br-sao-paulo', 9, 12);
    addPastOrder(world, ana, 'hub-br-sao-paulo', 3, 5);
  }
  if (sofia) addPastOrder(world, sofia, 'hub-mx-ciudad-de-mexico', 6, 8);
  return activity;
}
