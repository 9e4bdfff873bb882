import { POINT_VALUE } from '../rules/orderTotals.ts';
import type { Voucher } from '../rules/vouchers.ts';
import type { Order } from './orders.ts';
import { type Person, profileIdOf } from './people.ts';
import { type Hub, hubOf } from './shop.ts';
import type { World } from './world.ts';

/** Derived from the id, so that it survives a change of name. */
export const referralCodeOf = (person: Person) =>
  `TV${profileIdOf(person).slice(-6).toUpperCase()}`;

function advocateOf({ people }: World, code: string | undefined): Person | undefined {
  const person = people.values().find((candidate) => referralCodeOf(candidate) === code);
  return person?.profile && person.accountStatus !== 'DISABLED' ? person : undefined;
}

/** The hub states its rewards as the app shows them, such as "R$ 30". */
const rewardAt = (hub: Hub, key: 'refereeReward' | 'advocateReward') =>
  Number(/\d+/.exec(hub.hubConfiguration[key] ?? '')?.[0] ?? 0);

/** An order has a bill from the start of its payment, and loses it when the payment fails. */
const hasOrdered = ({ orders }: World, personId: string | undefined) =>
  orders
    .values()
    .some((order) => order.personId === personId && order.bill && order.stage !== 'cancelled');

/** A referral code as a voucher, good for the first order of anyone but its owner. */
export function referralVoucher(
  world: World,
  hub: Hub,
  code: string,
  customerId?: string,
): Voucher | undefined {
  const advocate = advocateOf(world, code);
  if (!advocate || advocate.id === customerId) return undefined;
  return {
    code,
    amount: rewardAt(hub, 'refereeReward'),
    minimumSubtotal: hub.hubConfiguration.movReferralCode ?? 0,
    usesLeft: hasOrdered(world, customerId) ? 0 : 1,
  };
}

/** Gives points to the customer whose code a delivered order used, if any. */
export function rewardAdvocate(world: World, order: Order): void {
  const advocate = advocateOf(world, order.voucherCode);
  if (!advocate) return;
  const reward = rewardAt(hubOf(world, order.hubId), 'advocateReward');
  advocate.points += Math.round(reward / POINT_VALUE);
}
