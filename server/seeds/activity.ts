/*
 * Builds the part of a world that changes in use, such as people, vouchers, orders and settings,
 * on top of a base with the rest. People come first, because a voucher's recipient and the last
 * payment method id are taken from them. Past orders come last, since adding them needs the base
 * and the activity together.
 */
import type { Voucher } from '../rules/vouchers.ts';
import type { Activity } from '../world/activity.ts';
import { DAY_MS, nowOf } from '../world/clock.ts';
import type { Person } from '../world/people.ts';
import type { World } from '../world/world.ts';
import { addPastOrders } from './pastOrders.ts';
import { seedPeople } from './people.ts';
import { seedToggles } from './toggles.ts';

function seedVouchers(now: number, recipientId: Person['id'] | undefined): Activity['vouchers'] {
  // The dates are relative to `now`, so VERAO has expired and NATAL has yet to start whenever the
  // world is made.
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

export function seedActivity(base: Omit<World, keyof Activity>): Activity {
  const people = seedPeople();
  // A map keeps insertion order, so this is the first person seeded.
  const [ana] = people.values();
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
  // The spread makes a new object but shares the maps, so orders put into its map also appear in
  // the activity returned.
  addPastOrders({ ...base, ...activity });
  return activity;
}
